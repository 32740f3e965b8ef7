import { observer } from 'mobx-react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Question } from '@/components/sheets/Question';
import translations, { fill } from '@/i18n/translations';
import type { EmailDraft } from './EmailDraft';

interface EmailSuggestionProps {
  email: EmailDraft;
  /** Called when the user has answered which address is right, after they tried to continue. */
  onAnswer: () => unknown;
}

/**
 * Shows "Did you mean …?" below the field. If the user tries to continue without an answer, asks in a sheet.
 */
export const EmailSuggestion = observer(({ email, onAnswer }: EmailSuggestionProps) => {
  const { suggestion = '' } = email;
  const didYouMean = (address: string) => fill(translations.did_you_mean, { email: address });
  const answer = (act: () => void) => () => {
    act();
    void onAnswer();
  };
  return (
    <>
      {suggestion !== '' && (
        <View aria-live="polite" style={{ alignItems: 'flex-start', marginTop: -8 }}>
          <TextButton text={didYouMean(suggestion)} onPress={email.acceptSuggestion} />
        </View>
      )}
      <Question
        visible={email.isAsking}
        title={didYouMean(suggestion.split('@').pop()!)}
        text={fill(translations.email_typed, { email: email.text })}
        no={translations.email_keep}
        yes={translations.email_change}
        onNo={answer(email.keepTyped)}
        onYes={answer(email.acceptSuggestion)}
        onClose={email.stopAsking}
      />
    </>
  );
});
