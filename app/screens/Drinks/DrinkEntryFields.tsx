/*
 * Shows the inputs for one ticked drink and writes each edit straight back to the check-in step.
 * The observer reads the entry from `step.entries` at the row's `place`, and the fields send their
 * changes through `step.change`, which makes it render again. A chip below the fields copies the
 * last logged amount and calories.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { LastValueChip } from '@/components/buttons/LastValueChip';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import { parseAmount } from '@/domain/basics/doses';
import { energyText } from '@/domain/logKinds/summaries';
import { drinkAmountText } from '@/domain/logKinds/fluid';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import type { FluidLogItem } from '@/domain/records/records';
import { DrinkAmountFields } from './DrinkAmountFields';
import { CaloriesField } from './CaloriesField';
import type { DrinkStep } from './DrinkStep';

/** "250 ml · 120 kcal" */
export function formatDrink(drink: LoggedRow): string {
  const calories = parseAmount(drink.calories);
  // With 0 calories the second part is `false` and is filtered out, so the text is "250 ml"
  // without a trailing dot.
  return [drinkAmountText(drink as FluidLogItem), calories > 0 && energyText(calories)]
    .filter(Boolean)
    .join(' · ');
}

/** The fields of a ticked drink: its amount and calories. */
export const DrinkEntryFields = observer(({ step, line }: { step: DrinkStep; line: ItemLine }) => {
  const styles = useStyles();
  // The row must be ticked: without an entry at `place`, reading `entry.dose_quant` below would
  // throw.
  const entry = step.entries[line.place];
  const name = displayName(line.name);
  const lastEntry = step.checkIn.isEdit ? undefined : step.findLastLogged(line);
  // Compares the formatted texts, so the chip is left out when both entries would read the same,
  // for example "250 ml · 120 kcal".
  const differsFromLast = lastEntry !== undefined && formatDrink(lastEntry) !== formatDrink(entry);
  return (
    <View style={styles.whole}>
      <DrinkAmountFields
        name={name}
        amount={entry.dose_quant}
        unit={entry.dose_unit}
        inOunces={step.inOunces}
        onAmountChange={(amount) => step.change(line.place, { dose_quant: parseAmount(amount) })}
        onUnitChange={(dose_unit) => step.change(line.place, { dose_unit })}
      />
      <CaloriesField value={entry.calories} onChange={(calories) => step.change(line.place, { calories })} />
      {differsFromLast && (
        <View style={styles.chips}>
          <LastValueChip value={formatDrink(lastEntry)} onPress={() => step.copyLastEntry(line)} />
        </View>
      )}
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
}));
