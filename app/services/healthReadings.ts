import { outsideServices } from '@/config/outsideServices';
import { dayOf, parseTime, timeTextIn } from '@/domain/basics/dates';
import { average } from '@/domain/basics/statistics';
import { isSwitchedOn, type SettingFields, type SettingKey } from '@/domain/records/settings';
import { healthKindNames, healthKinds, type HealthGroup } from '@/domain/catalogues/healthKinds';
import { isImportOn, type ImportedKinds, type HealthSource } from '@/domain/records/importedKinds';
import { health } from '@/platform/health';
import type { DayAverage, HealthKind, HealthReadings } from '@/platform/health.types';
import type { FitbitToken } from './fitbit/FitbitLogin';
import { fitbitAccess, readFitbit } from './fitbit/readings';

export type { HealthSource };

/** The user's settings for health data, and the state of this phone. */
export type HealthState = SettingFields & {
  isConnected: boolean;
  healthHere: ImportedKinds;
  /** The sign-in at Fitbit. It stays on this phone, while the switches are synchronized. */
  fitbit_token: FitbitToken | null;
};

/** The setting that switches each source on. */
export const connected = {
  apple: 'isAppleHealthActive',
  google: 'isGoogleFitActive',
  fitbit: 'isFitbitActive',
} as const satisfies Record<HealthSource, SettingKey>;

const allSources = Object.keys(connected) as HealthSource[];

/** Returns the sources that this phone supports, its own health data first. */
export const availableSources = (): HealthSource[] => [
  ...(health.store ? [health.store] : []),
  ...(outsideServices.fitbit.address ? (['fitbit'] as const) : []),
];

/**
 * True if this phone's health data or, if it is switched on, Fitbit can have the kind. The kind itself
 * may be switched off.
 */
export const canHaveReadings = (kind: HealthKind, state: HealthState): boolean =>
  availableSources().some(
    (source) => healthKinds[kind].switches[source] && (source !== 'fitbit' || state.isFitbitActive),
  );

/** True if the user wants the kind from this source, on this phone or another one. */
export function isWantedFrom(source: HealthSource, kind: HealthKind, state: HealthState): boolean {
  const needed = healthKinds[kind].switches[source];
  return needed !== undefined && [connected[source], ...needed].every((key) => isSwitchedOn(key, state));
}

/**
 * Returns the kinds that are switched on for Fitbit, but not allowed by the user's sign-in there; none
 * without a sign-in.
 */
export const forbiddenKinds = (state: HealthState): HealthKind[] =>
  state.fitbit_token
    ? healthKindNames.filter(
        (kind) => isWantedFrom('fitbit', kind, state) && fitbitAccess(kind, state.fitbit_token) === 'no',
      )
    : [];

/** Returns the source from which this phone reads a kind, or null if there is none. */
export const sourceOf = (kind: HealthKind, state: HealthState): HealthSource | null =>
  availableSources().find((source) => {
    if (!isWantedFrom(source, kind, state)) return false;
    return source === 'fitbit'
      ? fitbitAccess(kind, state.fitbit_token) === 'yes'
      : isImportOn(state.healthHere, source, kind);
  }) ?? null;

/** Reads a kind from a source. Rejects if that fails. */
export const readFrom = <Kind extends HealthKind>(
  source: HealthSource,
  kind: Kind,
  from: Date,
  to: Date,
): Promise<HealthReadings[Kind][]> =>
  source === 'fitbit' ? readFitbit(kind, from, to) : health.read(kind, from, to);

/** Returns the average of each day, in the time zone in which the readings were taken. */
export function averagesOf(readings: readonly HealthReadings['heartRate'][]): DayAverage[] {
  const days = new Map<string, number[]>();
  for (const { from, value, zone } of readings) {
    const day = dayOf(timeTextIn(from, zone));
    days.set(day, [...(days.get(day) ?? []), value]);
  }
  return [...days].map(([day, values]) => ({
    from: parseTime(day),
    to: parseTime(day),
    value: average(values)!,
    known: values.length,
  }));
}

/** Reads the daily averages from a source. Rejects if that fails. */
export async function averagesFrom(
  source: HealthSource,
  kind: HealthKind,
  from: Date,
  to: Date,
): Promise<DayAverage[]> {
  const known = source === 'fitbit' ? null : await health.averages(kind, from, to);
  if (known) return known;
  const days = averagesOf((await readFrom(source, kind, from, to)) as HealthReadings['heartRate'][]);
  // Fitbit has one value per day, and corrects it later. So let the age of the day stand for the number of
  // readings: a later value wins.
  const sinceThen = (day: Date) => Math.round((Date.now() - day.getTime()) / 1000);
  return source === 'fitbit' ? days.map((day) => ({ ...day, known: sinceThen(day.from) })) : days;
}

/**
 * Reads a kind from the chosen source, oldest first. Resolves to null if the kind is switched off or the
 * reading fails.
 */
export async function readHealth<Kind extends HealthKind>(
  kind: Kind,
  from: Date,
  to: Date,
  state: HealthState,
): Promise<HealthReadings[Kind][] | null> {
  const source = sourceOf(kind, state);
  if (!source || (source === 'fitbit' && !state.isConnected)) return null;
  try {
    return await readFrom(source, kind, from, to);
  } catch {
    return null;
  }
}

/**
 * The result of switching a kind on: "on", or the reason why not. "refused": the phone doesn't allow it.
 * "never": no source has the kind. "forbidden": the sign-in at Fitbit doesn't include it. "elsewhere": it
 * needs a switch on the Fitbit screen.
 */
export type Connected = 'on' | 'refused' | 'never' | 'forbidden' | 'elsewhere';

type Changes = Partial<Record<SettingKey, boolean>>;

/** Returns the changes that switch these kinds off for all other sources. */
function otherSourcesOffChanges(
  source: HealthSource,
  kinds: readonly HealthKind[],
  state: HealthState,
): Changes {
  const others = kinds.flatMap((kind) =>
    allSources.flatMap((other) =>
      other === source ? [] : (healthKinds[kind].switches[other]?.at(-1) ?? []),
    ),
  );
  return Object.fromEntries(others.filter((key) => isSwitchedOn(key, state)).map((key) => [key, false]));
}

/** Returns the kinds of a group that a source has. */
export const kindsOf = (source: HealthSource, group: HealthGroup): HealthKind[] =>
  healthKindNames.filter((kind) => healthKinds[kind].group === group && healthKinds[kind].switches[source]);

/**
 * Returns the kinds of a group that can be switched on. For Fitbit, these are the ones that the user's
 * sign-in allows; for the phone, all that it has, as its permissions are known only after asking.
 */
export const allowedKinds = (source: HealthSource, group: HealthGroup, state: HealthState): HealthKind[] =>
  kindsOf(source, group).filter(
    (kind) => source !== 'fitbit' || fitbitAccess(kind, state.fitbit_token) === 'yes',
  );

/**
 * Returns another source for which any of these kinds is switched on, on this phone or another one;
 * undefined if there is none.
 */
export const otherSourceOf = (source: HealthSource, kinds: readonly HealthKind[], state: HealthState) =>
  allSources.find((other) => other !== source && kinds.some((kind) => isWantedFrom(other, kind, state)));

/**
 * Returns the changes that switch off a group of kinds for one source. If the group has a switch of its
 * own, the switches of its kinds stay on.
 */
export const groupOffChanges = (source: HealthSource, group: HealthGroup): Changes =>
  Object.fromEntries(kindsOf(source, group).map((kind) => [healthKinds[kind].switches[source]![0], false]));

/** The built-in measurements that are switched on together with a kind. */
const measurementSwitches: { [Kind in HealthKind]?: SettingKey } = {
  weight: 'weight',
  bloodPressure: 'systolic',
};

/**
 * Returns the changes that switch on these kinds, their source, and the built-in measurements that show
 * them.
 */
function switchOnChanges(source: HealthSource, kinds: readonly HealthKind[]): Changes {
  const keys = kinds.flatMap((kind) => [
    ...healthKinds[kind].switches[source]!,
    measurementSwitches[kind] ?? [],
  ]);
  return Object.fromEntries([connected[source], ...keys.flat()].map((key) => [key, true]));
}

/**
 * Returns the default source of a kind: the phone if it has the kind, unless only Fitbit is switched on.
 * Null if there is no source.
 */
export function defaultSource(kind: HealthKind, state: HealthState): HealthSource | null {
  const { store } = health;
  const hasIt = store !== null && healthKinds[kind].switches[store] !== undefined;
  if (hasIt && (isSwitchedOn(connected[store], state) || !state.isFitbitActive)) return store;
  return state.isFitbitActive ? 'fitbit' : null;
}

export interface SourceChoice {
  source?: HealthSource;
  /** Switches the other kinds of this group off. */
  group?: HealthGroup;
}

interface Answered {
  answer: Connected;
  changes?: Changes;
  /** The kinds that this phone reads from now on, see `ImportedKinds`. */
  agreed?: (keyof ImportedKinds)[];
}

/**
 * Asks the user for access to these kinds of the phone's health data; for Fitbit, only checks what their
 * sign-in there allows. Changes no settings: if the answer is "on", the caller has to apply the returned
 * ones (`changes`), and to store which kinds this phone reads (`agreed`).
 */
export async function connectHealth(
  kinds: readonly HealthKind[],
  state: HealthState,
  { source = defaultSource(kinds[0], state) ?? undefined, group }: SourceChoice = {},
): Promise<Answered> {
  const possibleKinds = kinds.filter((kind) => source && healthKinds[kind].switches[source]);
  if (!source || possibleKinds.length === 0) return { answer: 'never' };
  if (source !== 'fitbit' && !(await health.connect(possibleKinds))) return { answer: 'refused' };
  const allowed =
    source === 'fitbit'
      ? possibleKinds.filter((kind) => fitbitAccess(kind, state.fitbit_token) === 'yes')
      : possibleKinds;
  if (allowed.length === 0) return { answer: 'forbidden' };
  // The switch of a whole group is on the source's own screen.
  const groupSwitches = allowed.flatMap((kind) => healthKinds[kind].switches[source]!.slice(0, -1));
  const isGroupOn = groupSwitches.every((key) => isSwitchedOn(key, state));
  if (source === 'fitbit' && !group && !isGroupOn) return { answer: 'elsewhere' };
  const groupKeys = group
    ? kindsOf(source, group).flatMap((kind) => healthKinds[kind].switches[source]!)
    : [];
  return {
    answer: 'on',
    changes: {
      ...Object.fromEntries(groupKeys.map((key) => [key, false])),
      ...otherSourcesOffChanges(source, allowed, state),
      ...switchOnChanges(source, allowed),
    },
    agreed: allowed.map((kind) => `${source} ${kind}` as const),
  };
}

/** Returns the kinds that now come from Fitbit, but came from this phone's health data before. */
export function findKindsTakenOver(state: HealthState): HealthKind[] {
  const { store } = health;
  return healthKindNames.filter((kind) => {
    const switches = store && healthKinds[kind].switches[store];
    return (
      switches &&
      [connected[store], ...switches.slice(0, -1)].every((key) => isSwitchedOn(key, state)) &&
      isImportOn(state.healthHere, store, kind) &&
      isWantedFrom('fitbit', kind, state)
    );
  });
}

/**
 * Returns the change that switches off one kind, for the source from which this phone reads it. Returns
 * none if it doesn't read the kind.
 */
export function kindOffChanges(kind: HealthKind, state: HealthState): Changes {
  const source = sourceOf(kind, state);
  const switchKey = source && healthKinds[kind].switches[source]?.at(-1);
  return switchKey ? { [switchKey]: false } : {};
}
