import translations from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { reportError } from '@/services/analytics';
import { session } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { navigationRef } from './navigation';
import { questions } from './questions';

/** Signs out and opens the login screen, from anywhere in the app. */
export const signOut = (options?: { keepsLanguage: boolean }) =>
  GlobalStore.performLogout({ navigation: { reset: (next) => navigationRef.reset(next) } }, options);

let isAsked = false;
let isSignOutWaiting = false;

/**
 * Called when the service refuses the login. Signs out if the user has changed the password, otherwise asks
 * to sign in again.
 */
export async function handleEndedLogin(): Promise<void> {
  if (GlobalStore.user_id === '') return;
  if (session.isPasswordRefused) return signOutAfterPasswordChange();
  await askToSignIn();
}

/**
 * Called when the service refuses the password, because the user has changed it. Signs out now, or when
 * the app returns to the foreground: the phone may be lost or stolen, so nobody should read the journal
 * after a new password. In the background, reminders continue, as the user may have changed the password
 * on a computer.
 */
function signOutAfterPasswordChange(): void {
  if (isSignOutWaiting) return;
  isSignOutWaiting = true;
  appState.whenInForeground(() => void signOutIfPasswordRefused().catch(reportError));
}

/** Signs out and says that the password was changed, unless the user has signed in again meanwhile. */
async function signOutIfPasswordRefused(): Promise<void> {
  isSignOutWaiting = false;
  if (!session.isPasswordRefused || GlobalStore.user_id === '') return;
  await signOut({ keepsLanguage: true });
  await questions.tell(translations.password_changed, translations.session_expired);
}

/**
 * Asks whether to sign in again, and signs out if the user agrees. If they decline, new entries wait on
 * the phone, and the app doesn't ask again until it restarts. Does nothing during a check-in.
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
