import { environment } from '../../../environments/environment';
import { LiveSessionModel } from '../../models/live-session.model';

/** The still picture of a session. All quiz shows have the same. */
export function sessionPicture({ session_type_id, preview_image }: LiveSessionModel) {
  return session_type_id === 3 ? environment.gameShowBanner : preview_image;
}

/** What stands on it; nothing when the back end tells no known mode. */
export function sessionBadge({ mode, test_mode }: LiveSessionModel) {
  return { Live: test_mode ? 'Live - Test Mode' : 'Live Now', Recorded: 'Recorded' }[mode];
}
