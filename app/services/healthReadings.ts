import { outsideServices } from '@/config/outsideServices';
import { dayOf, timeOf, timeTextIn } from '@/domain/basics/dates';
import { average } from '@/domain/basics/statistics';
import { isSwitchedOn, type SettingFields, type SettingKey } from '@/domain/records/settings';
import { healthKindNames, healthKinds, type HealthGroup } from '@/domain/catalogues/healthKinds';
import { isAgreedHere, type HealthHere, type HealthSource } from '@/domain/records/healthHere';
import { health } from '@/platform/health';
import type { DayAverage, HealthKind, HealthReadings } from '@/platform/health.types';
import type { FitbitToken } from './fitbit/FitbitLogin';
import { fitbitGives, readFitbit } from './fitbit/readings';

export type { HealthSource };

/** What the person has chosen, and what is needed to follow it. */
export type HealthState = SettingFields & {
  isConnected: boolean;
  healthHere: HealthHere;
  /** The switches travel with the person, the sign-in stays on its phone. */
  fitbit_token: FitbitToken | null;
};

/** The switch of each source as a whole. */
export const connected = {
  apple: 'isAppleHealthActive',
  google: 'isGoogleFitActive',
  fitbit: 'isFitbitActive',
} as const satisfies Record<HealthSource, SettingKey>;

const allSources = Object.keys(connected) as HealthSource[];

/** What can be connected here. The phone's own data comes first. */
export const sourcesHere = (): HealthSource[] => [
  ...(health.store ? [health.store] : []),
  ...(outsideServices.fitbit.address ? (['fitbit'] as const) : []),
];

/** Whether this phone, or a band that the person has connected, has readings of the kind. */
export const canHaveReadings = (kind: HealthKind, state: HealthState): boolean =>
  sourcesHere().some(
    (source) => healthKinds[kind].switches[source] && (source !== 'fitbit' || state.isFitbitActive),
  );

/** All its switches are on, be it that another phone has to read it. */
export function isWantedFrom(source: HealthSource, kind: HealthKind, state: HealthState): boolean {
  const needed = healthKinds[kind].switches[source];
  return needed !== undefined && [connected[source], ...needed].every((key) => isSwitchedOn(key, state));
}

/** What is switched on at Fitbit, though the person doesn't let us read it there any more. */
export const forbiddenKinds = (state: HealthState): HealthKind[] =>
  state.fitbit_token
    ? healthKindNames.filter(
        (kind) => isWantedFrom('fitbit', kind, state) && fitbitGives(kind, state.fitbit_token) === 'no',
      )
    : [];

/** Where the person wants this kind read. Null when nowhere. */
export const sourceOf = (kind: HealthKind, state: HealthState): HealthSource | null =>
  sourcesHere().find((source) => {
    if (!isWantedFrom(source, kind, state)) return false;
    return source === 'fitbit'
      ? fitbitGives(kind, state.fitbit_token) === 'yes'
      : isAgreedHere(state.healthHere, source, kind);
  }) ?? null;

/** The readings of a source. Fails when they can't be had. */
export const readFrom = <Kind extends HealthKind>(
  source: HealthSource,
  kind: Kind,
  from: Date,
  to: Date,
): Promise<HealthReadings[Kind][]> =>
  source === 'fitbit' ? readFitbit(kind, from, to) : health.read(kind, from, to);

/** What the readings of each day come to, by the clocks of where they were taken. */
export function averagesOf(readings: readonly HealthReadings['heartRate'][]): DayAverage[] {
  const days = new Map<string, number[]>();
  for (const { from, value, zone } of readings) {
    const day = dayOf(timeTextIn(from, zone));
    days.set(day, [...(days.get(day) ?? []), value]);
  }
  return [...days].map(([day, values]) => ({
    from: timeOf(day),
    to: timeOf(day),
    value: average(values)!,
    known: values.length,
  }));
}

/** A source's averages of whole days. Fails when they can't be had. */
export async function averagesFrom(
  source: HealthSource,
  kind: HealthKind,
  from: Date,
  to: Date,
): Promise<DayAverage[]> {
  const known = source === 'fitbit' ? null : await health.averages(kind, from, to);
  if (known) return known;
  const days = averagesOf((await readFrom(source, kind, from, to)) as HealthReadings['heartRate'][]);
  // Fitbit tells one value a day, and corrects it: the later it was asked, the more it knew.
  const sinceThen = (day: Date) => Math.round((Date.now() - day.getTime()) / 1000);
  return source === 'fitbit' ? days.map((day) => ({ ...day, known: sinceThen(day.from) })) : days;
}

/**
 * The readings that end in this time, oldest first, from where the person wants them read. Null when they want none,
 * and when they can't be had.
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
 * What came of the wish to have a kind read: "on", or why not. "refused": the phone may not give it. "never": what is
 * connected doesn't have it. "forbidden": the sign-in at Fitbit doesn't include it. "elsewhere": Fitbit's own screen
 * has the switch that it needs.
 */
export type Connected = 'on' | 'refused' | 'never' | 'forbidden' | 'elsewhere';

type Changes = Partial<Record<SettingKey, boolean>>;

/** One source gives a kind: whatever else did stops. What is off already needs no change. */
function offElsewhere(source: HealthSource, kinds: readonly HealthKind[], state: HealthState): Changes {
  const others = kinds.flatMap((kind) =>
    allSources.flatMap((other) =>
      other === source ? [] : (healthKinds[kind].switches[other]?.at(-1) ?? []),
    ),
  );
  return Object.fromEntries(others.filter((key) => isSwitchedOn(key, state)).map((key) => [key, false]));
}

/** The kinds of a group that a source has. */
export const kindsOf = (source: HealthSource, group: HealthGroup): HealthKind[] =>
  healthKindNames.filter((kind) => healthKinds[kind].group === group && healthKinds[kind].switches[source]);

/** Those of them that the person lets us read there, as far as anybody knows before asking. */
export const allowedKinds = (source: HealthSource, group: HealthGroup, state: HealthState): HealthKind[] =>
  kindsOf(source, group).filter(
    (kind) => source !== 'fitbit' || fitbitGives(kind, state.fitbit_token) === 'yes',
  );

/** Who gives any of these kinds now, besides this source, be it on another phone. */
export const givenBy = (source: HealthSource, kinds: readonly HealthKind[], state: HealthState) =>
  allSources.find((other) => other !== source && kinds.some((kind) => isWantedFrom(other, kind, state)));

export const groupOff = (source: HealthSource, group: HealthGroup): Changes =>
  Object.fromEntries(kindsOf(source, group).map((kind) => [healthKinds[kind].switches[source]![0], false]));

/** What goes with a kind's switch among the built-in measurements. */
const measuredBy: { [Kind in HealthKind]?: SettingKey } = { weight: 'weight', bloodPressure: 'systolic' };

function allOn(source: HealthSource, kinds: readonly HealthKind[]): Changes {
  const keys = kinds.flatMap((kind) => [...healthKinds[kind].switches[source]!, measuredBy[kind] ?? []]);
  return Object.fromEntries([connected[source], ...keys.flat()].map((key) => [key, true]));
}

/** Whom to ask for a kind when nobody says: the phone, unless Fitbit alone is in use. */
export function giverOf(kind: HealthKind, state: HealthState): HealthSource | null {
  const { store } = health;
  const hasIt = store !== null && healthKinds[kind].switches[store] !== undefined;
  if (hasIt && (isSwitchedOn(connected[store], state) || !state.isFitbitActive)) return store;
  return state.isFitbitActive ? 'fitbit' : null;
}

export interface Giver {
  source?: HealthSource;
  /** What this holds besides the kinds is not wanted. */
  group?: HealthGroup;
}

interface Answered {
  answer: Connected;
  changes?: Changes;
  /** What is read on this phone from now on, see `HealthHere`. */
  agreed?: (keyof HealthHere)[];
}

/**
 * Asks for access to these kinds, all in one question. The settings that change with a yes are for the caller to
 * change.
 */
export async function connectHealth(
  kinds: readonly HealthKind[],
  state: HealthState,
  { source = giverOf(kinds[0], state) ?? undefined, group }: Giver = {},
): Promise<Answered> {
  const had = kinds.filter((kind) => source && healthKinds[kind].switches[source]);
  if (!source || had.length === 0) return { answer: 'never' };
  if (source !== 'fitbit' && !(await health.connect(had))) return { answer: 'refused' };
  const given =
    source === 'fitbit' ? had.filter((kind) => fitbitGives(kind, state.fitbit_token) === 'yes') : had;
  if (given.length === 0) return { answer: 'forbidden' };
  // The switch of a whole group is set on the source's page.
  const groupSwitches = given.flatMap((kind) => healthKinds[kind].switches[source]!.slice(0, -1));
  const isGroupOn = groupSwitches.every((key) => isSwitchedOn(key, state));
  if (source === 'fitbit' && !group && !isGroupOn) return { answer: 'elsewhere' };
  const parts = group ? kindsOf(source, group).flatMap((kind) => healthKinds[kind].switches[source]!) : [];
  return {
    answer: 'on',
    changes: {
      ...Object.fromEntries(parts.map((key) => [key, false])),
      ...offElsewhere(source, given, state),
      ...allOn(source, given),
    },
    agreed: given.map((kind) => `${source} ${kind}` as const),
  };
}

/** What the band gives, and the person lets this phone tell, too: it did so until the band took it over. */
export function takenOver(state: HealthState): HealthKind[] {
  const { store } = health;
  return healthKindNames.filter((kind) => {
    const switches = store && healthKinds[kind].switches[store];
    return (
      switches &&
      [connected[store], ...switches.slice(0, -1)].every((key) => isSwitchedOn(key, state)) &&
      isAgreedHere(state.healthHere, store, kind) &&
      isWantedFrom('fitbit', kind, state)
    );
  });
}

/** What stops the reading of a kind, and of no other. */
export function disconnection(kind: HealthKind, state: HealthState): Changes {
  const source = sourceOf(kind, state);
  const own = source && healthKinds[kind].switches[source]?.at(-1);
  return own ? { [own]: false } : {};
}
