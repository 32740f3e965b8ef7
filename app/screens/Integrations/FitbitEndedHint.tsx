import { Hint } from '@/components/lists/Hint';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { signInAtFitbit } from './FitbitSignInHint';

/**
 * Tells on Today that the sign-in at Fitbit has ended and no more data arrives.
 */
export const FitbitEndedHint = () => (
  <Hint
    tone="attention"
    text={translations.fitbit_sign_in_text}
    action={{ text: translations.fitbit_sign_in, onPress: () => void signInAtFitbit() }}
    onClose={() => GlobalStore.noteFitbitEnd(false)}
  />
);
