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

interface PartProps {
  step: DrinkStep;
}

/** The day's water, by the quarter of a glass. */
export const Water = observer(({ step }: PartProps) => {
  const styles = useStyles();
  const { water, waterOfDay, inOunces } = step;
  const text = formatWater(water, inOunces);
  const glasses = water > 0 ? getGlassLevels(water) : [0];
  const count = (by: 1 | -1) => {
    if (by > 0) step.addWater();
    else step.removeWater();
    announce(formatWater(step.water, inOunces));
  };
  return (
    <Card padded>
      <View style={styles.head}>
        <AppText type="row">{translations.water}</AppText>
        <FromHealth step={step} />
      </View>
      <View style={styles.glasses}>
        {glasses.map((full, place) => (
          <Glass key={place} full={full} />
        ))}
      </View>
      <PlusMinus
        minusLabel={translations.water_less}
        plusLabel={translations.water_more}
        isAtMin={water <= 0}
        onMove={count}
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

const say = (answer: keyof typeof problems) => {
  const problem = problems[answer]();
  if (problem) showToast(problem, { kind: 'info' });
};

/** The phone may have counted already. */
const FromHealth = observer(({ step: { health: source } }: PartProps) => {
  useEffect(() => {
    void source.open().then(say);
    return () => source.cancel();
  }, [source]);
  if (!source.isOffered) return null;
  return (
    <TextButton
      text={source.isFromFitbit ? translations.fitbit_activity : translations.water_from_health}
      disabled={source.isReading}
      onPress={() => void source.ask().then(say)}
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
