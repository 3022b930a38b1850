import { environment } from '../../../environments/environment';
import { LiveSessionCommentModel } from '../../models/live-session.model';
import { AuthenticationService } from '../authentication.service';

/** A line that the member writes in the chat of a live session. */
export function liveComment(authentication: AuthenticationService, text: string): LiveSessionCommentModel {
  const { accountID, memberName, currentUserValue } = authentication;
  return {
    question: '',
    answer: '',
    comment: text,
    message: text,
    username: memberName,
    user_id: accountID,
    // eslint-disable-next-line @typescript-eslint/prefer-nullish-coalescing -- without a picture it is an empty text
    userPicture: currentUserValue?.memberInfo?.profileImage || environment.defaultAvatar,
  };
}
