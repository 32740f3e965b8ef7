import { useState } from 'react';
import { View } from 'react-native';
import translations from '@/i18n/translations';
import { Button } from '../buttons/Button';
import { Field } from '../fields/Field';
import { themedStyles } from '../look/theme';

/** Whose a plan is, where its own name doesn't tell. */
export function TheirName({ onSay }: { onSay: (name: string) => void }) {
  const styles = useStyles();
  const [name, setName] = useState('');
  const said = name.trim();
  const say = () => said && onSay(said);
  return (
    <View style={styles.whole}>
      <Field
        hidesLabel
        label={translations.plan_their_name}
        value={name}
        onChangeText={setName}
        onSubmitEditing={say}
        autoCapitalize="words"
        autoCorrect={false}
        returnKeyType="done"
        autoFocus
      />
      <Button text={translations.continue} disabled={!said} onPress={say} />
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.m, paddingHorizontal: space.l },
}));
