import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { navigationRef } from './navigation';
import { questions } from './questions';

/** For what stands above all screens. */
export const signOut = () =>
  GlobalStore.performLogout({ navigation: { reset: (next) => navigationRef.reset(next) } });

let isAsked = false;

/** The service no longer takes the login. Asked once a start: who says no goes on, and what they log waits here. */
export async function askToSignIn(): Promise<void> {
  // A check-in that isn't posted yet would go with the sign-out.
  if (isAsked || GlobalStore.user_id === '' || GlobalStore.checkIn.hasEntries) return;
  isAsked = true;
  const isWanted = await questions.ask(translations.sign_in_again, {
    title: translations.session_expired,
    yes: translations.signin,
    no: translations.not_now,
  });
  isAsked = !isWanted && GlobalStore.hasRecords();
  if (isWanted) await signOut();
}
