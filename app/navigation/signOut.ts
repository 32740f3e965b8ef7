import translations from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { reportError } from '@/services/analytics';
import { session } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { navigationRef } from './navigation';
import { questions } from './questions';

/** Signs out and opens the login screen, from anywhere in the app. */
export const signOut = (how?: { keepsLanguage: boolean }) =>
  GlobalStore.performLogout({ navigation: { reset: (next) => navigationRef.reset(next) } }, how);

let isAsked = false;
let isLeaving = false;

/**
 * Called when the service refuses the login. Signs out if the user has changed the password, otherwise asks
 * to sign in again.
 */
export async function handleEndedLogin(): Promise<void> {
  if (GlobalStore.user_id === '') return;
  if (session.isPasswordRefused) return signOutInForeground();
  await askToSignIn();
}

/**
 * Signs out when the app is in the foreground. The phone may be lost or stolen, so nobody should read the
 * journal after a new password. In the background, reminders continue: the user may have changed the password
 * on a computer.
 */
function signOutInForeground(): void {
  if (isLeaving) return;
  isLeaving = true;
  appState.whenInForeground(() => void signOutIfRefused().catch(reportError));
}

/** Signs out and says why, unless the user has signed in again meanwhile. */
async function signOutIfRefused(): Promise<void> {
  isLeaving = false;
  if (!session.isPasswordRefused || GlobalStore.user_id === '') return;
  await signOut({ keepsLanguage: true });
  await questions.tell(translations.password_changed, translations.session_expired);
}

/**
 * Asks to sign in again, once per start, but not during a check-in. If the user declines, new entries
 * wait on the phone.
 */
async function askToSignIn(): Promise<void> {
  // Signing out would lose an unsaved check-in.
  if (isAsked || GlobalStore.checkIn.hasEntries) return;
  isAsked = true;
  const isWanted = await questions.ask(translations.sign_in_again, {
    title: translations.session_expired,
    yes: translations.signin,
    no: translations.not_now,
  });
  isAsked = !isWanted && GlobalStore.hasRecords();
  if (isWanted) await signOut({ keepsLanguage: true });
}
