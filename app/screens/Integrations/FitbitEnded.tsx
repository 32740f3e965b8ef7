import { Hint } from '@/components/lists/Hint';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { signInAtFitbit } from './FitbitSignIn';

/** On Today, once: since then nothing of the band comes in any more. */
export const FitbitEnded = () => (
  <Hint
    tone="attention"
    text={translations.fitbit_sign_in_text}
    action={{ text: translations.fitbit_sign_in, onPress: () => void signInAtFitbit() }}
    onClose={() => GlobalStore.noteFitbitEnd(false)}
  />
);
