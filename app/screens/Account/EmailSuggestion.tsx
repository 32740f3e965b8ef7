import { observer } from 'mobx-react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Question } from '@/components/sheets/Question';
import translations, { fill } from '@/i18n/translations';
import type { EmailEntry } from './EmailEntry';

interface EmailSuggestionProps {
  email: EmailEntry;
  /** The person has said which address is theirs, after they wanted to go on. */
  onAnswer: () => unknown;
}

/** "Did you mean …?" A tap takes the suggested address; whoever goes on without one is asked. */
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
