import { joinWithCommas, titleAndText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { dayOf } from '../basics/dates';
import { logKindOf, type LogEntries } from '../logKinds';
import { stepKinds } from '../logKinds/stepAccess';
import type { TextFormat, StepRules } from '../logKinds/types';
import type { CatalogueFactor } from '../catalogues/factors/catalogue';
import type { Factor, Id } from '../records/records';
import type { ScreenName, TrackerParams, TrackerScreen } from '../catalogues/route';
import { trackerById, trackerOfKind, trackers, type Tracker, type TrackerKind } from '../catalogues/trackers';
import { entriesOf, isForCurrentDay, onlyForCurrentDay, type CheckIn, type CheckInEntry } from './checkIn';
import { fitsMainLogDay, timeOfEntry } from './entryDays';

/** A step of the check-in: its tracker, and the rules of its entries. */
export type CheckInStep<Kind extends TrackerKind = TrackerKind> = Tracker & { kind: Kind } & StepRules<
    LogEntries[Kind]
  >;

const checkInSteps = trackers.map(
  ({ kind }) => ({ ...trackerOfKind(kind), ...logKindOf(kind).step }) as unknown as CheckInStep,
);

/**
 * Returns the step of a kind: always the same object, so that the step's row isn't rendered again
 * without need.
 */
export const stepOf = <Kind extends TrackerKind>(kind: Kind): CheckInStep<Kind> =>
  checkInSteps.find((step) => step.kind === kind) as unknown as CheckInStep<Kind>;

/**
 * Returns the steps of the trackers that the user has switched on, in the user's order. Leaves out those
 * without a screen.
 */
export const stepsInUse = (
  order: readonly { id: number }[],
  isUsed: (tracker: Tracker) => boolean,
  hasScreen: (route: ScreenName) => boolean,
): CheckInStep[] =>
  order
    .map(({ id }) => trackerById(id))
    .filter((tracker) => tracker !== undefined)
    .filter((tracker) => isUsed(tracker) && hasScreen(tracker.route))
    .map(({ kind }) => stepOf(kind));

/**
 * Returns the step before (-1) or after (1) another one; undefined if there is none. If the other one
 * isn't in the list, counts from the first step.
 */
export function findAdjacentStep(
  steps: readonly CheckInStep[],
  kind: TrackerKind,
  direction: 1 | -1,
): CheckInStep | undefined {
  const place = Math.max(
    0,
    steps.findIndex((step) => step.kind === kind),
  );
  return steps[place + direction];
}

/** Returns the route of the step's screen inside the check-in. `scrollIndex` is the entry to scroll to. */
export const stepRoute = (
  { route }: CheckInStep,
  scrollIndex = 0,
  planId?: Id | null,
): { name: TrackerScreen; params: TrackerParams } => ({
  name: route,
  params: { inCheckIn: true, scrollIndex, ...(planId && { address_plan: planId }) },
});

/** Returns the step's entries without the empty ones. */
export function filledEntriesOf<Kind extends TrackerKind>(
  checkIn: Pick<CheckIn, 'entries'>,
  kind: Kind,
): CheckInEntry<Kind>[] {
  const { hasContent } = logKindOf(kind).step!;
  return entriesOf(checkIn, kind).filter((entry) => hasContent?.(entry) ?? true);
}

const kindsWithFactors = stepKinds.filter((kind) => !logKindOf(kind).step!.hasOwnFactors);

/** Returns the factors of all steps, each once. Leaves out kinds with `hasOwnFactors`, such as moods. */
export function allFactorsOf(checkIn: Pick<CheckIn, 'entries'>): Factor[] {
  const chosen = kindsWithFactors.flatMap((kind) =>
    filledEntriesOf(checkIn, kind).flatMap((entry) => entry.factors ?? []),
  );
  return uniqueFactors([...entriesOf(checkIn, 'factor'), ...chosen]);
}

/**
 * Replaces each factor by the result of `replace`; null removes the factor. Returns only the kinds that
 * change, each with all of its entries. By default, leaves out the same kinds as `allFactorsOf`.
 */
export function mapFactors(
  checkIn: Pick<CheckIn, 'entries'>,
  replace: (factor: Factor) => Factor | null,
  kinds: readonly TrackerKind[] = kindsWithFactors,
): [TrackerKind, CheckInEntry[]][] {
  const replaceFactors = (factors: readonly Factor[]) =>
    factors.map(replace).filter((factor) => factor !== null);
  const isAnyReplaced = (factors: readonly Factor[]) => factors.some((factor) => replace(factor) !== factor);
  const loose = entriesOf(checkIn, 'factor');
  const steps = kinds
    .filter((kind) => entriesOf(checkIn, kind).some(({ factors = [] }) => isAnyReplaced(factors)))
    .map((kind): [TrackerKind, CheckInEntry[]] => [
      kind,
      entriesOf(checkIn, kind).map((entry) =>
        entry.factors ? { ...entry, factors: replaceFactors(entry.factors) } : entry,
      ),
    ]);
  return isAnyReplaced(loose) ? [['factor', replaceFactors(loose)], ...steps] : steps;
}

/**
 * Returns the check-in, and the one that waits behind it, with the current names and icons of their
 * factors.
 */
export function withRenamedFactors(checkIn: CheckIn, known: readonly CatalogueFactor[]): CheckIn {
  // Returns the factor with its name and icon from `known`, or unchanged if it isn't there.
  const withCurrentName = (factor: Factor): Factor => {
    const now = known.find(({ id }) => id === factor.id);
    if (!now) return factor;
    const { name, category_title, icon_single_unicode, icon_type } = now;
    return { ...factor, name, category_title, icon_single_unicode, icon_type };
  };
  const { waiting } = checkIn;
  return {
    ...checkIn,
    entries: {
      ...checkIn.entries,
      ...Object.fromEntries(mapFactors(checkIn, withCurrentName, stepKinds)),
    },
    ...(waiting && { waiting: withRenamedFactors(waiting, known) }),
  };
}

/**
 * Removes factors that occur twice, as a log can't name one more than once. Factors without an id all
 * stay.
 */
export function uniqueFactors(factors: readonly Factor[]): Factor[] {
  const ids = new Set<Id>();
  return factors.filter(({ id }) => id == null || (!ids.has(id) && ids.add(id)));
}

/** Returns the factors that were chosen in the step without an entry, such as "Oily" without a food. */
const findLooseFactors = (checkIn: Pick<CheckIn, 'entries'>, { isLooseFactor }: CheckInStep): Factor[] =>
  isLooseFactor ? entriesOf(checkIn, 'factor').filter(isLooseFactor) : [];

/**
 * Returns the entries that the step's row describes. The row of factors describes those of all steps,
 * and counts each factor once a day.
 */
function shownEntriesOf(checkIn: CheckIn, { kind, showsAllFactors }: CheckInStep): readonly CheckInEntry[] {
  if (!showsAllFactors) return filledEntriesOf(checkIn, kind);
  const otherFactors = entriesOf(checkIn, 'factor').filter((factor) => !isForCurrentDay(checkIn, factor));
  return [...allFactorsOf(onlyForCurrentDay(checkIn)), ...otherFactors];
}

/**
 * Returns what the step's row shows at its end: the number of entries, or a tick. Undefined if nothing
 * was entered.
 */
export function badgeOf(checkIn: CheckIn, step: CheckInStep): number | 'tick' | undefined {
  const count = shownEntriesOf(checkIn, step).length;
  if (count > 0) return step.showsTick ? 'tick' : count;
  return findLooseFactors(checkIn, step).length > 0 ? 'tick' : undefined;
}

/**
 * Describes the entries in one line. Entries that are saved in the log of another day follow that day's date.
 */
function describeEntries(
  checkIn: CheckIn,
  { kind, rowText }: CheckInStep,
  entries: readonly CheckInEntry[],
  format: TextFormat,
) {
  // Returns the entry's day if it is saved in the log of another day than the check-in's, else ''.
  const otherDayOf = (entry: CheckInEntry) =>
    fitsMainLogDay(checkIn, kind, entry) ? '' : dayOf(timeOfEntry(kind, entry));
  const days = [...new Set(entries.map(otherDayOf))].sort();
  return days
    .map((day) => {
      const words = rowText(entries.filter((entry) => otherDayOf(entry) === day) as never, format);
      return day ? titleAndText(format.day(day), words) : words;
    })
    .join(' · ');
}

/** Returns the text below the step's name: its entries, or a question if there are none. */
export function describeStep(
  checkIn: CheckIn,
  step: CheckInStep,
  format: TextFormat,
  textWithoutEntries = translations[step.question],
): string {
  const factors = describeEntries(checkIn, stepOf('factor'), findLooseFactors(checkIn, step), format);
  const parts = [
    describeEntries(checkIn, step, shownEntriesOf(checkIn, step), format),
    factors && titleAndText(translations.jfactor, factors),
  ];
  return joinWithCommas(parts) || textWithoutEntries;
}

const isFilled = (checkIn: CheckIn, step: CheckInStep): boolean => badgeOf(checkIn, step) !== undefined;

/** True if there is anything to save. */
export const hasEntries = (checkIn: CheckIn): boolean => checkInSteps.some((step) => isFilled(checkIn, step));

/** True if there are entries without the given mark. */
function hasEntriesWithout(checkIn: CheckIn, mark: 'byItself' | 'isTimed'): boolean {
  const others = Object.entries(checkIn.entries).map(([kind, list]) => [
    kind,
    (list as readonly CheckInEntry[]).filter((entry) => !entry[mark]),
  ]);
  return hasEntries({ ...checkIn, entries: Object.fromEntries(others) });
}

/** True if the user has entered something, and not only the app. */
export const hasManualEntry = (checkIn: CheckIn): boolean => hasEntriesWithout(checkIn, 'byItself');

/**
 * True if the check-in has entries that have to stay on its day. A night whose stopwatch is running
 * doesn't: it ends now.
 */
export const isBoundToDay = (checkIn: CheckIn): boolean => hasEntriesWithout(checkIn, 'isTimed');

/** Returns the kinds of the steps with entries or factors. */
export const enteredKinds = (checkIn: CheckIn): TrackerKind[] =>
  checkInSteps.filter((step) => isFilled(checkIn, step)).map(({ kind }) => kind);

/** The count of a step without entries for which factors were chosen, such as "Oily" without a food. */
const factorsOnlyCount = 100;

/**
 * Returns the number of entries for every step, for the analytics: {"1-diary": 1, "2-factor": 3,
 * "3-medication": 0, …}. Steps with `showsTick` or `isCountedOnce` count at most 1. A step without entries
 * for which factors were chosen, such as "Oily" without a food, counts as 100.
 */
export const countUsage = (checkIn: CheckIn): Record<string, number> =>
  Object.fromEntries(
    checkInSteps.map((step) => {
      const count = shownEntriesOf(checkIn, step).length;
      const countsOnce = step.showsTick || step.isCountedOnce;
      const factorsCount = findLooseFactors(checkIn, step).length > 0 ? factorsOnlyCount : 0;
      return [`${step.id}-${step.kind}`, (countsOnce ? Math.min(count, 1) : count) || factorsCount];
    }),
  );
