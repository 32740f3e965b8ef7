/*
 * Shows and edits the measurements of one entry of the check-in step. The values live in the step:
 * the observer components read them from `step.entries` at `line.place`, and each edit goes back
 * through a step method, which leads to a new render. Local state holds only what the entry can't
 * tell, such as which fields the user has opened, which set is new and whether to complain about
 * an empty set. The distance field also asks for the unit when a typed number is unlikely in the
 * current one.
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
import { createUnitChoices } from '@/domain/catalogues/typedMeasurement';
import { titleAndText } from '@/i18n/punctuation';
import { displayUnit } from '@/i18n/units';
import translations, { fill, type TextKey } from '@/i18n/translations';
import type { ActivityStep } from './ActivityStep';
import { usesMiles } from './activityOrTherapy';

interface ValueFieldProps {
  step: ActivityStep;
  line: ItemLine;
}

const repetitionLimits = [0, 10_000] as const;
/**
 * Shared by the calories and by the distance in whichever unit is current, so the upper limit must
 * leave room for metres and steps too.
 */
const amountLimits = [0, 1_000_000] as const;

/**
 * The fields for an activity's sets, distance and calories. Each is hidden until it has a value or the
 * user adds it.
 */
export const ActivityValueFields = observer(({ step, line }: ValueFieldProps) => {
  const styles = useStyles();
  const { sets, quantity, calories } = step.entries[line.place];
  /** True after the user has added the field, which then gets the focus. */
  const [isDistanceAdded, setIsDistanceAdded] = useState(false);
  const [areCaloriesAdded, setAreCaloriesAdded] = useState(false);
  const [showsEmptySetError, setShowsEmptySetError] = useState(false);
  /** The index of the set that the user has just added, which gets the focus. */
  const [addedIndex, setAddedIndex] = useState(-1);
  // Undefined in a saved log and once the entry has measurements of its own, so the chip to copy
  // the last values then disappears.
  const lastEntry = step.findEntryToCopy(line);
  const hasEmptySet = sets.some((set) => !isFilledSet(set));
  // The distance shows without a tap if the activity's name calls for it or a quantity is stored.
  // A stored 0 counts as a value here, unlike with calories.
  const hasDistance = useStaysVisible(isDistanceAdded || shouldAskForDistance(line.name) || quantity != null);
  // Calories are kept as text. Empty text and zero both fail the comparison, so neither opens the
  // field.
  const hasCalories = useStaysVisible(areCaloriesAdded || parseAmount(calories) > 0);
  const addSet = () => {
    // Set before the early return, so that a refused tap shows the message and a successful one
    // resets it. The rows get it combined with `hasEmptySet`, so the message also goes once all
    // sets are filled.
    setShowsEmptySetError(hasEmptySet);
    if (hasEmptySet) return;
    // The length before adding is the index that a set appended at the end will get: with two
    // sets, at 0 and 1, the new one is 2.
    setAddedIndex(sets.length);
    step.addSet(line);
  };
  return (
    <View style={styles.whole}>
      {lastEntry && (
        <View style={styles.chips}>
          <Chip
            role="button"
            emoji="↩️"
            label={titleAndText(translations.use_last_value, formatActivity(lastEntry, usesMiles()))}
            onPress={() => step.copyLastMeasurements(line)}
          />
        </View>
      )}
      {sets.map((_, index) => (
        <SetRow
          key={index}
          {...{ step, line, index }}
          isNew={index === addedIndex}
          showsError={showsEmptySetError && hasEmptySet}
        />
      ))}
      {hasDistance && <DistanceFields step={step} line={line} isNew={isDistanceAdded} />}
      {hasCalories && (
        <NumberField
          autoFocus={areCaloriesAdded}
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
          <Chip
            role="button"
            emoji="+"
            label={translations.distance}
            onPress={() => setIsDistanceAdded(true)}
          />
        )}
        {!hasCalories && (
          <Chip
            role="button"
            emoji="+"
            label={translations.caloriesburned}
            onPress={() => setAreCaloriesAdded(true)}
          />
        )}
      </View>
    </View>
  );
});

/**
 * Returns true from the first time on that `isVisible` is true. So a field doesn't disappear while its
 * value is deleted to type another one.
 */
function useStaysVisible(isVisible: boolean): boolean {
  const [wasVisible, setWasVisible] = useState(isVisible);
  // Setting state while rendering makes React render this component again at once. The check of
  // `wasVisible` ends that after one extra pass; without it, the render would loop.
  if (isVisible && !wasVisible) setWasVisible(true);
  // `wasVisible` alone would be one pass late when the value first appears. Example: calories go
  // from "5" to "", `isVisible` turns false, but `wasVisible` is still true and the field stays.
  return wasVisible || isVisible;
}

interface SetRowProps extends ValueFieldProps {
  /**
   * Position in the entry's `sets`, counted from 0. The step changes and removes sets by it, while
   * the user sees it plus 1.
   */
  index: number;
  isNew: boolean;
  /** True if the user tried to add another set while one is empty. */
  showsError: boolean;
}

const SetRow = observer(({ step, line, index, isNew, showsError }: SetRowProps) => {
  const styles = useStyles();
  const set = step.entries[line.place].sets[index];
  const name = fill(translations.set, { number: index + 1 });
  const pause = formatPause(set.label);
  const isEmpty = !isFilledSet(set);
  // A plain function rather than a component: a component defined in here would be a new type on
  // each render, so React would remount the input and it would lose focus while typing. The field
  // name is the key that `changeSet` overwrites, which leaves the set's other number as it is.
  const renderField = (field: 'val_1' | 'val_2', label: string, placeholder: string) => (
    <View style={styles.number}>
      <NumberField
        hidesLabel
        autoFocus={isNew && field === 'val_1'}
        label={`${name}, ${label}`}
        placeholder={placeholder}
        maxLength={4}
        value={String(set[field] ?? '')}
        onChange={(typed) => step.changeSet(line, index, { [field]: typed })}
        limits={repetitionLimits}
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
        {renderField('val_1', translations.set_first, '3')}
        <AppText type="text" aria-hidden>
          ×
        </AppText>
        {renderField('val_2', translations.set_second, '20')}
        <IconButton
          on="bare"
          color="label"
          icon="trash"
          label={fill(translations.delete_named, { name })}
          onPress={() => step.removeSet(line, index)}
        />
      </View>
      {showsError && isEmpty && (
        <AppText type="note" color="danger" role="alert">
          {translations.jactivity_txt}
        </AppText>
      )}
    </View>
  );
});

/** The labels for values that aren't distances. */
const labelsByUnit: Record<string, TextKey> = { min: 'time_spent', steps: 'health_steps' };

/**
 * Edits the quantity and its unit together. Both come from the step's `distanceOf` and `unitOf`,
 * which may convert a stored distance for display, so the raw entry must not be shown here
 * instead.
 */
const DistanceFields = observer(({ step, line, isNew }: ValueFieldProps & { isNew: boolean }) => {
  const styles = useStyles();
  const { quantity } = step.distanceOf(line);
  const unit = step.unitOf(line);
  // Users may know neither the distance nor the steps of a walk, only its duration.
  const commonUnits = [...distanceUnits(usesMiles()), 'min'];
  const defaultUnit = defaultUnitOf(line.name, usesMiles());
  // The default and current units go in front unless they are common ones, and the Set drops a
  // repeat. With "steps" as both, the list is "steps", then the common units, with "min" last. The
  // current unit is therefore always included, and the picker's `indexOf` finds it.
  const units = [...new Set([defaultUnit, unit])]
    .filter((option) => !commonUnits.includes(option))
    .concat(commonUnits);
  // The same units as in the picker, but with the default one and minutes moved to the front.
  // These are the candidates when a typed number looks unlikely in the current unit.
  const likelyUnits = [...new Set([defaultUnit, 'min', ...units])];
  return (
    <NumberField
      autoFocus={isNew}
      label={translations[labelsByUnit[unit] ?? 'distance']}
      unit={formatDistanceUnit(unit)}
      hidesUnit
      value={quantity == null ? '' : plainAmount(quantity)}
      onChange={(typed) => step.setDistance(line, typed)}
      limits={amountLimits}
      isWhole={unit === 'steps'}
      findReadings={(typed) =>
        createUnitChoices(typed, step.findPossibleUnits(line, Number(typed), likelyUnits))
      }
      onReading={(reading) => {
        // The unit goes first because `setDistance` stores the number under the step's current
        // unit. For the answer "30 min", `setUnit` makes "min" current and marks it as chosen, and
        // then 30 is stored with it.
        step.setUnit(line, reading.unit);
        step.setDistance(line, reading.value);
      }}
      renderBeside={(input) => (
        <View style={styles.distance}>
          <View style={styles.half}>{input}</View>
          <View style={styles.half}>
            <DropdownPicker
              quietLabel
              label={translations.dose_unit}
              data={units.map(formatDistanceUnit)}
              value={units.indexOf(unit)}
              onValueChange={(index) => step.setUnit(line, units[index])}
            />
          </View>
        </View>
      )}
    />
  );
});

/**
 * The number field and the unit picker each start from a width of 120 and grow equally. They share
 * a row if both and the gap fit, and otherwise wrap below each other.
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
