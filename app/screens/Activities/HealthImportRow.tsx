/*
 * Draws one row that switches the health import of a check-in item on or off, and an alert under
 * it if the import could not start. The work lies in `step.healthImport`: it names the item's kind
 * of reading, tells whether the import is on and carries out the switch. What comes back is held
 * in local state, where it selects the alert, opens the Fitbit screen or reports that the import
 * stopped.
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
import type { ActivityOrTherapyStep } from './ActivityOrTherapyStep';

/**
 * A result that is missing here, such as 'on' or 'off', gives no alert. 'refused' has two texts,
 * because the advice depends on which health store the phone has.
 */
const problems: Partial<Record<Connected | 'off', () => string>> = {
  refused: () => (health.store === 'google' ? translations.integration_message : translations.jact_acces),
  never: () => translations.jact_sync,
  forbidden: () => translations.jact_acces,
  elsewhere: () => translations.jact_acces,
};

/** The switch that fills in this item from the phone's health data or a fitness band. */
export const HealthImportRow = observer(
  ({ step, line }: { step: ActivityOrTherapyStep<any>; line: ItemLine }) => {
    const styles = useStyles();
    const navigation = useNavigation<Navigation>();
    const [result, setResult] = useState<Connected | 'off'>('on');
    const kind = step.healthImport.healthKindOf(line);
    // Stands below the hooks, since React needs them to run in the same order even when the row is
    // hidden.
    if (!kind) return null;
    const toggle = async () => {
      const newResult = await step.healthImport.toggle(line);
      // Each new result replaces the one before, so a successful second try also removes the old
      // alert.
      setResult(newResult);
      // The missing switches are on the Fitbit screen.
      if (newResult === 'elsewhere') navigation.navigate('fitbit');
      if (newResult === 'off') showImportStopped(toggle);
    };
    const problem = problems[result]?.();
    return (
      <View style={styles.whole}>
        <Row
          name={translations.sleep_auto}
          state={kind === 'mindfulness' ? translations.health_by_itself : undefined}
          on={step.healthImport.isImportOn(line)}
          onPress={() => void toggle()}
        />
        {problem && (
          <AppText type="note" role="alert">
            {problem}
          </AppText>
        )}
      </View>
    );
  },
);

const useStyles = themedStyles(({ space }) => ({
  // Aligns the row's text with the text of the card.
  whole: { marginHorizontal: -space.m },
}));
