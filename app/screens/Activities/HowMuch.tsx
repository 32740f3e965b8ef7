/*
 * Draws the fields for the amount of one ticked activity and passes what is typed straight to the
 * step. The values live in the step's entry, so the fields follow it; local state holds just which
 * fields were asked for, which set is new and whether another set was refused. Parts that are not
 * wanted yet are offered as chips at the bottom. Once shown, a distance or calories field stays
 * until the component goes away, even if its value becomes empty.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { DropdownPicker } from '@/components/sheets/DropdownPicker';
import { NumberField } from '@/components/fields/NumberField';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import {
  shouldAskForDistance,
  distanceUnits,
  formatDistanceUnit,
  formatActivity,
  isFilledSet,
  formatPause,
  defaultUnitOf,
} from '@/domain/logs/activities';
import { parseAmount, plainAmount } from '@/domain/basics/doses';
import { titleAndText } from '@/i18n/punctuation';
import { displayUnit } from '@/i18n/units';
import translations, { fill, type TextKey } from '@/i18n/translations';
import type { ActivityStep } from './ActivityStep';
import { readsMiles } from './kinds';

interface PartProps {
  step: ActivityStep;
  line: ItemLine;
}

/** Below four digits. */
const setLimits = [0, 10_000] as const;
const amountLimits = [0, 1_000_000] as const;

/** How much of an activity it was: sets, a distance, calories. Each shows when it is wanted. */
export const HowMuch = observer(({ step, line }: PartProps) => {
  const styles = useStyles();
  // The line must be ticked: `place` is the index of its entry, and without one there is nothing
  // to take the fields from.
  const { sets, quantity, calories } = step.entries[line.place];
  /** Wanted just now: the person goes on typing there. */
  const [isFar, setFar] = useState(false);
  const [burns, setBurns] = useState(false);
  const [isRefused, setRefused] = useState(false);
  /** The set that was just added: the person goes on typing there. */
  const [added, setAdded] = useState(-1);
  const last = step.offeredBy(line);
  const hasEmptySet = sets.some((set) => !isFilledSet(set));
  // Shows for activities that are usually measured, for an amount already there, or after a press
  // on the chip. A quantity of 0 counts as there, while calories need more than 0.
  const hasDistance = useStays(isFar || shouldAskForDistance(line.name) || quantity != null);
  const hasCalories = useStays(burns || parseAmount(calories) > 0);
  const addSet = () => {
    // While a set is empty, no other one is added and the empty set shows a message. The flag is
    // cleared by the next successful press, but the message already goes when the set is filled,
    // since it also depends on `hasEmptySet`.
    setRefused(hasEmptySet);
    if (hasEmptySet) return;
    // Has to be read before the step adds the set: with two sets the new one gets index 2, which
    // is the length now.
    setAdded(sets.length);
    step.addSet(line);
  };
  return (
    <View style={styles.whole}>
      {last && (
        <View style={styles.chips}>
          <Chip
            role="button"
            emoji="↩️"
            label={titleAndText(translations.use_last_value, formatActivity(last, readsMiles()))}
            onPress={() => step.doLikeLast(line)}
          />
        </View>
      )}
      {sets.map((_, which) => (
        <SetRow
          key={which}
          {...{ step, line, which }}
          isNew={which === added}
          isRefused={isRefused && hasEmptySet}
        />
      ))}
      {hasDistance && <Distance step={step} line={line} isNew={isFar} />}
      {hasCalories && (
        <NumberField
          autoFocus={burns}
          label={translations.caloriesburned}
          unit={displayUnit('kcal')}
          value={parseAmount(calories) > 0 ? plainAmount(calories) : ''}
          onChange={(typed) => step.change(line.place, { calories: typed })}
          limits={amountLimits}
        />
      )}
      <View style={styles.chips}>
        <Chip role="button" emoji="+" label={translations.add_set} onPress={addSet} />
        {!hasDistance && (
          <Chip role="button" emoji="+" label={translations.distance} onPress={() => setFar(true)} />
        )}
        {!hasCalories && (
          <Chip role="button" emoji="+" label={translations.caloriesburned} onPress={() => setBurns(true)} />
        )}
      </View>
    </View>
  );
});

/** A field that has shown stays while its card is open: its value may be empty on the way to another one. */
function useStays(isWanted: boolean): boolean {
  // Setting state while rendering is allowed here because the check for `stays` lets it happen
  // just once; without it the component would render again and again. Nothing sets it back to
  // false.
  const [stays, setStays] = useState(isWanted);
  if (isWanted && !stays) setStays(true);
  return stays || isWanted;
}

interface SetRowProps extends PartProps {
  /**
   * Index in the entry's sets, counted from 0. The name shown adds 1, so index 0 is called set 1.
   */
  which: number;
  isNew: boolean;
  /** Another one was wanted while this one is empty. */
  isRefused: boolean;
}

const SetRow = observer(({ step, line, which, isNew, isRefused }: SetRowProps) => {
  const styles = useStyles();
  const set = step.entries[line.place].sets[which];
  const name = fill(translations.set, { number: which + 1 });
  const pause = formatPause(set.label);
  const isEmpty = !isFilledSet(set);
  // A function that is called, not a component: a component defined in here would be a new type at
  // each render, and its field would lose the focus while typing. For a new set the cursor goes to
  // the first number only.
  const field = (number: 'val_1' | 'val_2', label: string, placeholder: string) => (
    <View style={styles.number}>
      <NumberField
        hidesLabel
        autoFocus={isNew && number === 'val_1'}
        label={`${name}, ${label}`}
        placeholder={placeholder}
        maxLength={4}
        value={String(set[number] ?? '')}
        onChange={(typed) => step.changeSet(line, which, { [number]: typed })}
        limits={setLimits}
      />
    </View>
  );
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.name}>
          <AppText type="strongText">{name}</AppText>
          {!!pause && <AppText type="note">{pause}</AppText>}
        </View>
        {field('val_1', translations.set_first, '3')}
        <AppText type="text" aria-hidden>
          ×
        </AppText>
        {field('val_2', translations.set_second, '20')}
        <IconButton
          on="bare"
          color="label"
          icon="trash"
          label={fill(translations.delete_named, { name })}
          onPress={() => step.removeSet(line, which)}
        />
      </View>
      {isRefused && isEmpty && (
        <AppText type="note" color="danger" role="alert">
          {translations.jactivity_txt}
        </AppText>
      )}
    </View>
  );
});

/** What isn't a distance. */
const countedTexts: Record<string, TextKey> = { min: 'time_spent', steps: 'health_steps' };

/**
 * The amount together with its unit. Both come from the step, through `wayOf` and `unitOf`, not
 * from the entry directly. In steps the field takes whole numbers, and its label follows the unit.
 */
const Distance = observer(({ step, line, isNew }: PartProps & { isNew: boolean }) => {
  const styles = useStyles();
  const { quantity } = step.wayOf(line);
  const unit = step.unitOf(line);
  // Who walks for half an hour may know neither how far nor how many steps.
  const offered = [...distanceUnits(readsMiles()), 'min'];
  // Some are measured in minutes or steps.
  const usual = defaultUnitOf(line.name, readsMiles());
  // Puts the usual unit and the present one in front if they are not offered anyway, without
  // duplicates. When both are 'steps' and that isn't offered, the list is 'steps' followed by the
  // offered ones. The present unit is thus always in the list, and `indexOf` finds it.
  const units = [...new Set([usual, unit])].filter((one) => !offered.includes(one)).concat(offered);
  return (
    <View style={styles.distance}>
      <View style={styles.half}>
        <NumberField
          autoFocus={isNew}
          label={translations[countedTexts[unit] ?? 'distance']}
          value={quantity == null ? '' : plainAmount(quantity)}
          onChange={(typed) => step.setDistance(line, typed)}
          limits={amountLimits}
          isWhole={unit === 'steps'}
        />
      </View>
      <View style={styles.half}>
        <DropdownPicker
          label={translations.dose_unit}
          data={units.map(formatDistanceUnit)}
          value={units.indexOf(unit)}
          onValueChange={(place) => step.setUnit(line, units[place])}
        />
      </View>
    </View>
  );
});

/**
 * Each half starts at 120 and grows, so the amount and its unit share a row where there is room
 * and wrap below each other where there isn't.
 */
const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { minWidth: 64, flexGrow: 1 },
  number: { flexBasis: 72, flexShrink: 1 },
  distance: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  half: { flexGrow: 1, flexBasis: 120 },
}));
