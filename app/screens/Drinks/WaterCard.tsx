import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { PlusMinus } from '@/components/buttons/PlusMinus';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { showToast } from '@/components/sheets/Toast';
import { getGlassLevels, formatWater } from '@/domain/logs/water';
import translations, { fill } from '@/i18n/translations';
import { health } from '@/platform/health';
import { announce } from '@/platform/announce';
import type { DrinkStep } from './DrinkStep';
import { Glass } from './Glass';

interface StepProps {
  step: DrinkStep;
}

/** Counts the day's water in quarters of a glass. */
export const WaterCard = observer(({ step }: StepProps) => {
  const styles = useStyles();
  const { water, waterOfDay, inOunces } = step;
  const text = formatWater(water, inOunces);
  const glasses = water > 0 ? getGlassLevels(water) : [0];
  const changeWater = (direction: 1 | -1) => {
    if (direction > 0) step.addWater();
    else step.removeQuarterGlass();
    announce(formatWater(step.water, inOunces));
  };
  return (
    <Card padded>
      <View style={styles.head}>
        <AppText type="row">{translations.water}</AppText>
        <WaterImportButton step={step} />
      </View>
      <View style={styles.glasses}>
        {glasses.map((level, index) => (
          <Glass key={index} level={level} />
        ))}
      </View>
      <PlusMinus
        minusLabel={translations.water_less}
        plusLabel={translations.water_more}
        isAtMin={water <= 0}
        onMove={changeWater}
      >
        <AppText type="figure" style={styles.amount}>
          {text}
        </AppText>
      </PlusMinus>
      {waterOfDay > water && (
        <AppText type="note" style={styles.total}>
          {fill(translations.total_amount, { amount: formatWater(waterOfDay, inOunces) })}
        </AppText>
      )}
    </Card>
  );
});

const problems = {
  on: () => '',
  nothing: () => translations.measured_nothing,
  refused: () => (health.store === 'google' ? translations.integration_message : translations.jact_acces),
  forbidden: () => translations.jact_acces,
  elsewhere: () => translations.jact_acces,
  never: () => translations.jact_sync,
};

const showProblem = (result: keyof typeof problems) => {
  const problem = problems[result]();
  if (problem) showToast(problem, { kind: 'info' });
};

/**
 * Imports water from health data: automatically if that is switched on, else when the user presses the
 * button.
 */
const WaterImportButton = observer(({ step: { healthImport: waterImport } }: StepProps) => {
  useEffect(() => {
    void waterImport.importAutomatically().then(showProblem);
    return () => waterImport.cancel();
  }, [waterImport]);
  if (!waterImport.canImport) return null;
  return (
    <TextButton
      text={waterImport.isFromFitbit ? translations.fitbit_activity : translations.water_from_health}
      disabled={waterImport.isImporting}
      onPress={() => void waterImport.connectAndImport().then(showProblem)}
    />
  );
});

const useStyles = themedStyles(({ size, space }) => ({
  head: {
    minHeight: size.touch,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  glasses: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s + 2 },
  amount: { flex: 1, textAlign: 'center' },
  total: { textAlign: 'center' },
}));
