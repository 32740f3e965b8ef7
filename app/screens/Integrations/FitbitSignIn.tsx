import { observer } from 'mobx-react';
import { Hint } from '@/components/lists/Hint';
import { showToast } from '@/components/sheets/Toast';
import translations from '@/i18n/translations';
import { askAtFitbit } from '@/services/fitbit/signIn';
import { forbiddenKinds } from '@/services/healthReadings';
import GlobalStore from '@/store/GlobalStore';
import { refusedText } from './sources';

/** Leads to Fitbit's page. True when the person has agreed there. */
export async function signInAtFitbit(): Promise<boolean> {
  if (!GlobalStore.isConnected) {
    showToast(translations.connect_to_the_internet, { kind: 'error' });
    return false;
  }
  const answer = await GlobalStore.connectFitbit(askAtFitbit());
  if (answer === 'on') showToast(translations.fitbit_connected);
  if (answer === 'failed') showToast(translations.fitbit_failed, { kind: 'error' });
  return answer === 'on';
}

/** For whoever is signed in at Fitbit on another phone, or not any more, or has taken some of their yes back there. */
export const FitbitSignIn = observer(function FitbitSignIn() {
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
