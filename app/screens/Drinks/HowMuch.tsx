/*
 * Lets the user set how much of a ticked drink they had, and its calories. Values come from the
 * step's entry for the row, and each edit goes back through `step.change`, so the component keeps
 * no state of its own. If the drink was logged before with other values, a button offers those.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import { parseAmount } from '@/domain/basics/doses';
import { energyText } from '@/domain/logKinds/summaries';
import { drinkAmountText } from '@/domain/logKinds/fluid';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import type { FluidLogItem } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { Amount } from './Amount';
import { Calories } from './Calories';
import type { DrinkStep } from './DrinkStep';

/** "250 ml · 120 kcal" */
export function drunkText(drink: LoggedRow): string {
  // Logged calories may be text such as "40", so they are parsed before the comparison with 0.
  const calories = parseAmount(drink.calories);
  return [drinkAmountText(drink as FluidLogItem), calories > 0 && energyText(calories)]
    .filter(Boolean)
    .join(' · ');
}

/** How much of a drink it was. */
export const HowMuch = observer(({ step, line }: { step: DrinkStep; line: ItemLine }) => {
  const styles = useStyles();
  // `place` is the index of the row's entry, so this may only be rendered for a ticked drink.
  const entry = step.entries[line.place];
  const name = displayName(line.name);
  // A reopened log gets no suggestion: `last` stays undefined, which also makes `isOther` false.
  const last = step.checkIn.isEdit ? undefined : step.findLastLogged(line);
  // Amount, unit and calories are compared at once through their text, so a difference in calories
  // alone is enough to show the button.
  const isOther = last !== undefined && drunkText(last) !== drunkText(entry);
  return (
    <View style={styles.whole}>
      <Amount
        name={name}
        amount={entry.dose_quant}
        unit={entry.dose_unit}
        inOunces={step.inOunces}
        onAmount={(amount) => step.change(line.place, { dose_quant: parseAmount(amount) })}
        onUnit={(dose_unit) => step.change(line.place, { dose_unit })}
      />
      <Calories value={entry.calories} onChange={(calories) => step.change(line.place, { calories })} />
      {isOther && (
        <View style={styles.chips}>
          <Chip
            role="button"
            label={fill(translations.checkin_last_time, { value: drunkText(last) })}
            onPress={() => step.takeLast(line)}
          />
        </View>
      )}
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
}));
