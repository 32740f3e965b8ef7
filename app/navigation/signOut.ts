import translations from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { reportError } from '@/services/analytics';
import { session } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { navigationRef } from './navigation';
import { questions } from './questions';

/** For what stands above all screens. */
export const signOut = (how?: { keepsLanguage: boolean }) =>
  GlobalStore.performLogout({ navigation: { reset: (next) => navigationRef.reset(next) } }, how);

let isAsked = false;
let isLeaving = false;

/** The service no longer takes the login. */
export async function endedLogin(): Promise<void> {
  if (GlobalStore.user_id === '') return;
  if (session.isPasswordRefused) return closeJournal();
  await askToSignIn();
}

/**
 * Whoever chose a new password may have lost this phone: nobody reads on here. In the background the reminders go on: the
 * person may have changed it on a computer, and still needs them.
 */
function closeJournal(): void {
  if (isLeaving) return;
  isLeaving = true;
  appState.whenInForeground(() => void leave().catch(reportError));
}

async function leave(): Promise<void> {
  isLeaving = false;
  // They may have signed in anew meanwhile.
  if (!session.isPasswordRefused || GlobalStore.user_id === '') return;
  await signOut({ keepsLanguage: true });
  await questions.tell(translations.password_changed, translations.session_expired);
}

/** Asked once a start: who says no goes on, and what they log waits here. */
async function askToSignIn(): Promise<void> {
  // A check-in that isn't posted yet would go with the sign-out.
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
