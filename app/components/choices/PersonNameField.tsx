import { useState } from 'react';
import { View } from 'react-native';
import translations from '@/i18n/translations';
import { Button } from '../buttons/Button';
import { Field } from '../fields/Field';
import { themedStyles } from '../look/theme';

/** Asks for the name of the person a plan is for, if the plan's name doesn't contain it. */
export function PersonNameField({ onSubmit }: { onSubmit: (name: string) => void }) {
  const styles = useStyles();
  const [name, setName] = useState('');
  const trimmedName = name.trim();
  const submit = () => trimmedName && onSubmit(trimmedName);
  return (
    <View style={styles.whole}>
      <Field
        hidesLabel
        label={translations.plan_their_name}
        value={name}
        onChangeText={setName}
        onSubmitEditing={submit}
        autoCapitalize="words"
        autoCorrect={false}
        returnKeyType="done"
        autoFocus
      />
      <Button text={translations.continue} disabled={!trimmedName} onPress={submit} />
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.m, paddingHorizontal: space.l },
}));
