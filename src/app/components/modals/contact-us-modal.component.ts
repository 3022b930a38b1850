import { Dialogs } from '../../services/dialogs';

/** "Contact Us": a question to the people behind the app. */
export function contactUs(dialogs: Dialogs): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([dialogs])));
}
