import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import { showToast } from '@/components/sheets/Toast';
import translations from '@/i18n/translations';
import { openFitbitSignIn } from '@/services/fitbit/signIn';
import { forbiddenKinds } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { refusedText } from './sources';

/**
 * Opens Fitbit's page to sign in. If the user agrees there, switches Fitbit on. Shows the outcome in a toast.
 * Returns true if Fitbit is on.
 */
export async function signInAtFitbit(): Promise<boolean> {
  if (!GlobalStore.isConnected) {
    showToast(translations.connect_to_the_internet, { kind: 'error' });
    return false;
  }
  const answer = await GlobalStore.connectFitbit(openFitbitSignIn());
  if (answer === 'on') showToast(translations.fitbit_connected);
  if (answer === 'failed') showToast(translations.fitbit_failed, { kind: 'error' });
  return answer === 'on';
}

/**
 * Asks the user to sign in at Fitbit on this phone, or to allow data there that the app can't read any
 * more.
 */
export const FitbitSignInHint = observer(function FitbitSignInHint() {
  const forbidden = forbiddenKinds(GlobalStore);
  if (GlobalStore.fitbit_token && forbidden.length === 0) return null;
  return (
    <Hint
      tone="attention"
      text={forbidden.length > 0 ? refusedText(forbidden, 'fitbit') : translations.fitbit_sign_in_text}
      action={{ text: translations.fitbit_sign_in, onPress: () => void signInAtFitbit() }}
    />
  );
});
