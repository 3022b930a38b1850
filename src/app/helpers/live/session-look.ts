import { environment } from '../../../environments/environment';
import { LiveSessionModel } from '../../models/live-session.model';

/** The still picture of a session. All quiz shows have the same. */
export function sessionPicture({ session_type_id, preview_image }: LiveSessionModel) {
  return session_type_id === 3 ? environment.gameShowBanner : preview_image;
}

/** The text on the session's picture. Undefined if the back end sends a mode that the app doesn't know. */
export function sessionBadge({ mode, test_mode }: LiveSessionModel) {
  return { Live: test_mode ? 'Live - Test Mode' : 'Live Now', Recorded: 'Recorded' }[mode];
}
