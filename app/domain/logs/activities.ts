import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';
import { dayOf, msBetween } from '../basics/dates';
import { hasSameMeaning } from '../catalogues/displayName';
import { shortDuration } from '../basics/durations';
import { amountText, parseAmount, shownAmount } from '../basics/doses';
import { toShownDistance } from '../logKinds/activity';
import { metresPerUnit } from '../logKinds/distances';
import { energyText } from '../logKinds/summaries';
import type { ActivityLogItem, ActivitySet } from '../records/records';
import { sameName } from '../basics/same';
import { pickerDistancedUnit_imperial, pickerDistanceUnit_metric } from '../basics/sharedConstants';

type ActivityMeasurements = Pick<ActivityLogItem, 'sets' | 'quantity' | 'distance_unit' | 'calories'>;

// ---------------------------------------------------------------- how far

/** Logs store the short form: "km" for "km (kilometers)". */
const shortUnit = (unit: string): string => unit.split(' ')[0];

/** Returns the units to choose from, those of the user's system first. */
export const distanceUnits = (isImperial: boolean): string[] =>
  (isImperial ? pickerDistancedUnit_imperial : pickerDistanceUnit_metric).map(shortUnit);

const timedActivities = ['Standing Time', 'Active Zone Minutes'];
const distanceActivities = ['Swimming', 'Bicycling'];
const isListedActivity = (name: string, activities: string[]) =>
  activities.some((listed) => hasSameMeaning(name, listed));

const isCountedInSteps = (name: string) =>
  hasSameMeaning(name, 'Walking') || sameName(name, translations.health_steps);

/**
 * Returns the unit of an activity until the user chooses another one: steps for walking, minutes for a
 * few activities such as standing, else kilometers or miles.
 */
export function defaultUnitOf(name: string, isImperial: boolean): string {
  if (isCountedInSteps(name)) return 'steps';
  if (isListedActivity(name, timedActivities)) return 'min';
  return isImperial ? 'mi' : 'km';
}

/**
 * True for activities whose entries ask for a number: steps, minutes or a distance. All others only offer
 * to add one.
 */
export const shouldAskForDistance = (name: string): boolean =>
  isCountedInSteps(name) || isListedActivity(name, [...timedActivities, ...distanceActivities]);

/** Speeds in metres per minute, by which typed numbers are checked. */
const speeds = { Walking: 80, Swimming: 33, Bicycling: 600 };
const metresPerStep = 0.8;
/** Longer walks, swims and rides are rare. */
const maxMinutes = 300;

/**
 * Returns the other units in which a typed number is likely, if it is unlikely in its own unit: 30 steps of a
 * walk are 30 minutes, and 1000 km of swimming are metres.
 */
export function findLikelyUnits(
  name: string,
  amount: number,
  unit: string,
  units: readonly string[],
): readonly string[] {
  const [, speed] = Object.entries(speeds).find(([listed]) => hasSameMeaning(name, listed)) ?? [];
  if (!speed || !(amount > 0)) return [];
  const isLikely = (option: string, minMinutes: number) => {
    const metres = amount * (metresPerUnit[option] ?? metresPerStep);
    const minutes = option === 'min' ? amount : metres / speed;
    return minutes >= minMinutes && minutes < maxMinutes;
  };
  return isLikely(unit, 1) ? [] : units.filter((option) => isLikely(option, 10)).slice(0, 2);
}

export const formatDistanceUnit = (unit: string): string =>
  unit === 'steps' ? translations.health_steps : displayUnit(unit);

// ---------------------------------------------------------------- sets

export const isFilledSet = ({ val_1, val_2 }: ActivitySet): boolean => Boolean(val_1 || val_2);

/** Returns a new set with the same two numbers. Its time, and the pause before it, are left out. */
const copySetNumbers = ({ val_1, val_2 }: ActivitySet): ActivitySet => ({
  val_1: String(val_1 ?? ''),
  val_2: String(val_2 ?? ''),
  unit: '',
  label: '',
});

/**
 * Returns the pause since the previous set as logs store it: "+2 min", "+30 secs". Empty for the first
 * set of a day.
 */
function formatPauseSince(previousTime: unknown, now: string): string {
  if (!previousTime || dayOf(String(previousTime)) !== dayOf(now)) return '';
  const seconds = msBetween(String(previousTime), now) / 1000;
  if (seconds < 0) return '';
  return seconds < 60 ? `+${Math.round(seconds)} secs` : `+${Math.round(seconds / 60)} min`;
}

/** Adds a set with the numbers of the last one, the time `now`, and the pause since the last set. */
export function addSet(sets: readonly ActivitySet[], now: string): ActivitySet[] {
  const last = sets.at(-1);
  return [...sets, { ...copySetNumbers(last ?? {}), label: formatPauseSince(last?.time, now), time: now }];
}

/** Returns a stored pause, "+2 min", as users read it: "2 min later". Empty if the set has none. */
export function formatPause(label: unknown): string {
  const [, count, unit] = /^\+(\d+) (secs|min)$/.exec(String(label ?? '')) ?? [];
  if (!Number(count)) return '';
  return fill(unit === 'min' ? translations.set_minutes_later : translations.set_seconds_later, { count });
}

/** Returns the two numbers of a set, or the one that it has: "3 × 20". */
const formatSet = ({ val_1, val_2 }: ActivitySet): string =>
  [val_1, val_2]
    .filter(Boolean)
    .map((value) => shownAmount(String(value)))
    .join(' × ');

// ---------------------------------------------------------------- what was done

/** True if the entry has sets, a distance or other quantity, or calories. Its duration doesn't count. */
export const hasMeasurements = ({ sets, quantity, calories }: Partial<ActivityMeasurements>): boolean =>
  (sets ?? []).some(isFilledSet) || parseAmount(quantity) > 0 || parseAmount(calories) > 0;

/** Copies the numbers for another entry. Leaves out empty sets, and the times and pauses of the others. */
export const copyMeasurements = ({
  sets,
  quantity,
  distance_unit,
  calories,
}: Partial<ActivityMeasurements>): ActivityMeasurements => ({
  sets: (sets ?? []).filter(isFilledSet).map(copySetNumbers),
  quantity: quantity ?? null,
  distance_unit: distance_unit ?? null,
  calories: calories ? String(calories) : '',
});

/**
 * Describes sets, distance and calories: "3 × 20, 3 × 15 · 5.7 km · 410 kcal". Leaves out what is
 * missing.
 */
export function formatActivity(done: Partial<ActivityMeasurements>, isImperial: boolean): string {
  const { sets, calories } = done;
  const { distance, unit } = toShownDistance(done, isImperial);
  const parts = [
    joinWithCommas((sets ?? []).filter(isFilledSet).map(formatSet)),
    distance > 0 && amountText(distance, unit),
    parseAmount(calories) > 0 && energyText(parseAmount(calories)),
  ];
  // Allow line breaks between the parts, but not before a unit.
  const whole = parts.filter(Boolean).map((part) => String(part).replace(/ (?=\S*$)/, '\u00a0'));
  return whole.join(' · ');
}

/** Returns the duration of an activity, "1h 5m"; empty if its start or its end is missing. */
export function formatDuration({
  start_time,
  end_time,
}: {
  start_time?: unknown;
  end_time?: unknown;
}): string {
  if (!start_time || !end_time) return '';
  const minutes = msBetween(String(start_time), String(end_time)) / 60_000;
  return minutes > 0 ? shortDuration(Math.round(minutes)) : '';
}
