import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { ownUnit } from '@/i18n/units';
import { dayOf, timeBetween } from '../basics/dates';
import { readsAs } from '../catalogues/displayName';
import { shortDuration } from '../basics/durations';
import { amountText, doseAmount, shownAmount } from '../basics/doses';
import { shownWay } from '../logKinds/activity';
import { energyText } from '../logKinds/summaries';
import type { ActivityLogItem, ActivitySet } from '../records/records';
import { sameName } from '../basics/same';
import { pickerDistancedUnit_imperial, pickerDistanceUnit_metric } from '../basics/sharedConstants';

type Done = Pick<ActivityLogItem, 'sets' | 'quantity' | 'distance_unit' | 'calories'>;

// ---------------------------------------------------------------- how far

/** Logs keep the short form: "km" of "km (kilometers)". */
const short = (unit: string): string => unit.split(' ')[0];

/** The units to choose from, the person's own first. */
export const distanceUnits = (isImperial: boolean): string[] =>
  (isImperial ? pickerDistancedUnit_imperial : pickerDistanceUnit_metric).map(short);

const timed = ['Standing Time', 'Active Zone Minutes'];
const far = ['Swimming', 'Bicycling'];
const isOneOf = (name: string, list: string[]) => list.some((one) => readsAs(name, one));

const isCounted = (name: string) => readsAs(name, 'Walking') || sameName(name, translations.health_steps);

/** What an activity is measured in, until the person chooses another unit. */
export function usualUnit(name: string, isImperial: boolean): string {
  if (isCounted(name)) return 'steps';
  if (isOneOf(name, timed)) return 'min';
  return isImperial ? 'mi' : 'km';
}

/** Activities that are hardly ever logged without saying how far. */
export const asksHowFar = (name: string): boolean => isCounted(name) || isOneOf(name, [...timed, ...far]);

export const distanceUnitText = (unit: string): string =>
  unit === 'steps' ? translations.health_steps : ownUnit(unit);

// ---------------------------------------------------------------- sets

export const hasNumbers = ({ val_1, val_2 }: ActivitySet): boolean => Boolean(val_1 || val_2);

const onlyNumbers = ({ val_1, val_2 }: ActivitySet): ActivitySet => ({
  val_1: String(val_1 ?? ''),
  val_2: String(val_2 ?? ''),
  unit: '',
  label: '',
});

/** How long after the set before, as logs keep it. Sets of another day say nothing of this one's pause. */
function pauseSince(before: unknown, now: string): string {
  if (!before || dayOf(String(before)) !== dayOf(now)) return '';
  const seconds = timeBetween(String(before), now) / 1000;
  if (seconds < 0) return '';
  return seconds < 60 ? `+${Math.round(seconds)} secs` : `+${Math.round(seconds / 60)} min`;
}

/** With one more set: the same numbers again. */
export function withSet(sets: readonly ActivitySet[], now: string): ActivitySet[] {
  const last = sets.at(-1);
  return [...sets, { ...onlyNumbers(last ?? {}), label: pauseSince(last?.time, now), time: now }];
}

/** "2 min later" */
export function pauseText(label: unknown): string {
  const [, count, unit] = /^\+(\d+) (secs|min)$/.exec(String(label ?? '')) ?? [];
  if (!Number(count)) return '';
  return fill(unit === 'min' ? translations.set_minutes_later : translations.set_seconds_later, { count });
}

const setText = ({ val_1, val_2 }: ActivitySet): string =>
  [val_1, val_2]
    .filter(Boolean)
    .map((value) => shownAmount(String(value)))
    .join(' × ');

// ---------------------------------------------------------------- what was done

/** Whether it says more than that it was done. */
export const isMeasured = ({ sets, quantity, calories }: Partial<Done>): boolean =>
  (sets ?? []).some(hasNumbers) || doseAmount(quantity) > 0 || doseAmount(calories) > 0;

/** The numbers alone, for another time: that one's sets have pauses of their own. */
export const numbersOf = ({ sets, quantity, distance_unit, calories }: Partial<Done>): Done => ({
  sets: (sets ?? []).filter(hasNumbers).map(onlyNumbers),
  quantity: quantity ?? null,
  distance_unit: distance_unit ?? null,
  calories: calories ? String(calories) : '',
});

/** "3 × 20, 3 × 15 · 5.7 km · 410 kcal" */
export function doneText(done: Partial<Done>, isImperial: boolean): string {
  const { sets, calories } = done;
  const { way, unit } = shownWay(done, isImperial);
  const said = [
    commaText((sets ?? []).filter(hasNumbers).map(setText)),
    way > 0 && amountText(way, unit),
    doseAmount(calories) > 0 && energyText(doseAmount(calories)),
  ];
  // A line may break between them, not before a unit.
  const whole = said.filter(Boolean).map((part) => String(part).replace(/ (?=\S*$)/, '\u00a0'));
  return whole.join(' · ');
}

/** How long it took; an empty text for a moment. */
export function lengthText({ start_time, end_time }: { start_time?: unknown; end_time?: unknown }): string {
  if (!start_time || !end_time) return '';
  const minutes = timeBetween(String(start_time), String(end_time)) / 60_000;
  return minutes > 0 ? shortDuration(Math.round(minutes)) : '';
}
