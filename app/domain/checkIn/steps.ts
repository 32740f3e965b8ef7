import { commaText, titled } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { dayOf } from '../basics/dates';
import { logKindOf, type LogEntries } from '../logKinds';
import { stepKinds } from '../logKinds/inLog';
import type { Say, StepRules } from '../logKinds/types';
import type { KnownFactor } from '../catalogues/factors/catalogue';
import type { Factor, Id } from '../records/records';
import type { ScreenName, TrackerParams, TrackerScreen } from '../catalogues/route';
import { trackerById, trackerOfKind, trackers, type Tracker, type TrackerKind } from '../catalogues/trackers';
import { entriesOf, isToldHere, toldHere, type CheckIn, type CheckInEntry } from './checkIn';
import { isOfOwnDay, timeOfEntry } from './entryDays';

/** A step of the check-in: a tracker, with what the check-in must know of it. */
export type CheckInStep<Kind extends TrackerKind = TrackerKind> = Tracker & { kind: Kind } & StepRules<
    LogEntries[Kind]
  >;

/** The fifteen steps. */
const checkInSteps = trackers.map(
  ({ kind }) => ({ ...trackerOfKind(kind), ...logKindOf(kind).step }) as unknown as CheckInStep,
);

/** The same one each time: its row is drawn again only when it says something else. */
export const stepOf = <Kind extends TrackerKind>(kind: Kind): CheckInStep<Kind> =>
  checkInSteps.find((step) => step.kind === kind) as unknown as CheckInStep<Kind>;

/** The trackers that the person uses, in their order. One whose screen isn't there is left out. */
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

/** The step before (-1) or after (1) another one. One that is not in the list counts as the first. */
export function neighbour(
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

export const stepRoute = (
  { route }: CheckInStep,
  scrollIndex = 0,
  planId?: Id | null,
): { name: TrackerScreen; params: TrackerParams } => ({
  name: route,
  params: { inCheckIn: true, scrollIndex, ...(planId && { address_plan: planId }) },
});

/** The step's entries that say something. */
export function contentOf<Kind extends TrackerKind>(
  checkIn: Pick<CheckIn, 'entries'>,
  kind: Kind,
): CheckInEntry<Kind>[] {
  const { hasContent } = logKindOf(kind).step!;
  return entriesOf(checkIn, kind).filter((entry) => hasContent?.(entry) ?? true);
}

const kindsWithFactors = stepKinds.filter((kind) => !logKindOf(kind).step!.keepsFactors);

/** The factors of all steps, each once. */
export function factorsOf(checkIn: Pick<CheckIn, 'entries'>): Factor[] {
  const chosen = kindsWithFactors.flatMap((kind) =>
    contentOf(checkIn, kind).flatMap((entry) => entry.factors ?? []),
  );
  return onceEach([...entriesOf(checkIn, 'factor'), ...chosen]);
}

/** The steps whose entries look otherwise when each factor becomes what `next` makes of it; null takes it back. */
export function withFactorsChanged(
  checkIn: Pick<CheckIn, 'entries'>,
  next: (factor: Factor) => Factor | null,
  kinds: readonly TrackerKind[] = kindsWithFactors,
): [TrackerKind, CheckInEntry[]][] {
  const change = (factors: readonly Factor[]) => factors.map(next).filter((factor) => factor !== null);
  const isOther = (factors: readonly Factor[]) => factors.some((factor) => next(factor) !== factor);
  const loose = entriesOf(checkIn, 'factor');
  const steps = kinds
    .filter((kind) => entriesOf(checkIn, kind).some(({ factors = [] }) => isOther(factors)))
    .map((kind): [TrackerKind, CheckInEntry[]] => [
      kind,
      entriesOf(checkIn, kind).map((entry) =>
        entry.factors ? { ...entry, factors: change(entry.factors) } : entry,
      ),
    ]);
  return isOther(loose) ? [['factor', change(loose)], ...steps] : steps;
}

/** The check-in with those of the factors that it holds as they are called now. */
export function withFactorNames(checkIn: CheckIn, known: readonly KnownFactor[]): CheckIn {
  const called = (factor: Factor): Factor => {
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
      ...Object.fromEntries(withFactorsChanged(checkIn, called, stepKinds)),
    },
    ...(waiting && { waiting: withFactorNames(waiting, known) }),
  };
}

/** A log names a factor once. */
export function onceEach(factors: readonly Factor[]): Factor[] {
  const ids = new Set<Id>();
  return factors.filter(({ id }) => id == null || (!ids.has(id) && ids.add(id)));
}

/** Factors that were chosen in the step, and belong to none of its entries. */
const looseFactors = (checkIn: Pick<CheckIn, 'entries'>, { isLooseFactor }: CheckInStep): Factor[] =>
  isLooseFactor ? entriesOf(checkIn, 'factor').filter(isLooseFactor) : [];

/** What the step has to show for itself. The same factor may have been part of two days. */
function shownOf(checkIn: CheckIn, { kind, showsAllFactors }: CheckInStep): readonly CheckInEntry[] {
  if (!showsAllFactors) return contentOf(checkIn, kind);
  const ofOthers = entriesOf(checkIn, 'factor').filter((factor) => !isToldHere(checkIn, factor));
  return [...factorsOf(toldHere(checkIn)), ...ofOthers];
}

/** What a step's row says at its right: how much was entered, or that something was. */
export function badgeOf(checkIn: CheckIn, step: CheckInStep): number | 'tick' | undefined {
  const count = shownOf(checkIn, step).length;
  if (count > 0) return step.ticks ? 'tick' : count;
  return looseFactors(checkIn, step).length > 0 ? 'tick' : undefined;
}

/** The entries in words. Those that go into the journal of another day than the check-in's say which. */
function entriesLine(
  checkIn: CheckIn,
  { kind, line }: CheckInStep,
  content: readonly CheckInEntry[],
  say: Say,
) {
  const dayOfLog = (entry: CheckInEntry) =>
    isOfOwnDay(checkIn, kind, entry) ? '' : dayOf(timeOfEntry(kind, entry));
  const days = [...new Set(content.map(dayOfLog))].sort();
  return days
    .map((day) => {
      const words = line(content.filter((entry) => dayOfLog(entry) === day) as never, say);
      return day ? titled(say.day(day), words) : words;
    })
    .join(' · ');
}

/** What a step's row says below its name. */
export function lineOf(checkIn: CheckIn, step: CheckInStep, say: Say): string {
  const factors = entriesLine(checkIn, stepOf('factor'), looseFactors(checkIn, step), say);
  const said = [
    entriesLine(checkIn, step, shownOf(checkIn, step), say),
    factors && titled(translations.jfactor, factors),
  ];
  return commaText(said) || translations[step.question];
}

const isEntered = (checkIn: CheckIn, step: CheckInStep): boolean => badgeOf(checkIn, step) !== undefined;

/** Whether there is anything to post. */
export const hasEntries = (checkIn: CheckIn): boolean =>
  checkInSteps.some((step) => isEntered(checkIn, step));

function hasOthers(checkIn: CheckIn, mark: 'byItself' | 'isTimed'): boolean {
  const others = Object.entries(checkIn.entries).map(([kind, list]) => [
    kind,
    (list as readonly CheckInEntry[]).filter((entry) => !entry[mark]),
  ]);
  return hasEntries({ ...checkIn, entries: Object.fromEntries(others) });
}

/** Whether the person has entered any of it. */
export const isByHand = (checkIn: CheckIn): boolean => hasOthers(checkIn, 'byItself');

/** Whether any of it belongs to the day on which it was entered. A night that is being timed goes on until now. */
export const hasItsDay = (checkIn: CheckIn): boolean => hasOthers(checkIn, 'isTimed');

/** The steps that have something to show for themselves. */
export const enteredKinds = (checkIn: CheckIn): TrackerKind[] =>
  checkInSteps.filter((step) => isEntered(checkIn, step)).map(({ kind }) => kind);

/** How it is counted that somebody logged factors in a step, such as for their meals, but nothing else. */
const factorsOnly = 100;

/** What was entered, for counting how the check-in is used: {"1-diary": 1, "2-factor": 3, …}. */
export const countsOf = (checkIn: CheckIn): Record<string, number> =>
  Object.fromEntries(
    checkInSteps.map((step) => {
      const count = shownOf(checkIn, step).length;
      const isOnce = step.ticks || step.isCountedOnce;
      const ofFactors = looseFactors(checkIn, step).length > 0 ? factorsOnly : 0;
      return [`${step.id}-${step.kind}`, (isOnce ? Math.min(count, 1) : count) || ofFactors];
    }),
  );
