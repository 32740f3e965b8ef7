/*
 * Draws the switch that lets health readings fill in one item of a check-in, with a message below
 * it when connecting did not work. `step.health` decides whether the item has a kind of reading at
 * all, whether its switch is on, and what a press does. The component itself keeps just the last
 * answer, which picks the message and may lead to another page.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/components/pages/navigation';
import { showImportStopped } from '@/components/checkIn/showImportStopped';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';
import { health } from '@/platform/health';
import type { Connected } from '@/services/healthReadings';
import type { MoveStep } from './MoveStep';

/**
 * 'on' and 'off' have no entry, so they show no message. The texts are functions, so the store and
 * the translation are looked up when the message is drawn.
 */
const problems: Partial<Record<Connected | 'off', () => string>> = {
  refused: () => (health.store === 'google' ? translations.integration_message : translations.jact_acces),
  never: () => translations.jact_sync,
  forbidden: () => translations.jact_acces,
  elsewhere: () => translations.jact_acces,
};

/** Whether the phone or a band fills the item in. */
export const FromHealth = observer(({ step, line }: { step: MoveStep<any>; line: ItemLine }) => {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const [answer, setAnswer] = useState<Connected | 'off'>('on');
  const kind = step.health.kindOf(line);
  if (!kind) return null;
  const toggle = async () => {
    const next = await step.health.toggle(line);
    setAnswer(next);
    // Its page has the switches that its kinds need.
    if (next === 'elsewhere') navigation.navigate('fitbit');
    // Hands over `toggle` itself. Run again after the import has stopped, it finds the switch off
    // and connects anew.
    if (next === 'off') showImportStopped(toggle);
  };
  const problem = problems[answer]?.();
  return (
    <View style={styles.whole}>
      <Row
        name={translations.sleep_auto}
        state={kind === 'mindfulness' ? translations.health_by_itself : undefined}
        on={step.health.isOn(line)}
        onPress={() => void toggle()}
      />
      {problem && (
        <AppText type="note" role="alert">
          {problem}
        </AppText>
      )}
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  // Its words stand below those of the card.
  whole: { marginHorizontal: -space.m },
}));
