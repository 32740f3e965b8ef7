import { observer } from 'mobx-react';
import { View } from 'react-native';
import { TextButton } from '@/components/Button';
import translations, { fill } from '@/i18n/translations';
import type { EmailEntry } from './EmailEntry';

/** "Did you mean …?" A tap takes the suggested address. */
export const EmailSuggestion = observer(({ email }: { email: EmailEntry }) =>
  email.suggestion ? (
    <View aria-live="polite" style={{ alignItems: 'flex-start', marginTop: -8 }}>
      <TextButton
        text={fill(translations.did_you_mean, { email: email.suggestion })}
        onPress={email.acceptSuggestion}
      />
    </View>
  ) : null,
);
