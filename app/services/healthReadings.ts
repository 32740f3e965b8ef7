import { isSwitchedOn, type SettingFields, type SettingKey } from '@/domain/records/settings';
import { healthKindNames, healthKinds, type HealthGroup } from '@/domain/catalogues/healthKinds';
import type { HealthHere, HealthSource } from '@/domain/records/healthHere';
import { health } from '@/platform/health';
import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { fitbitGives, readFitbit, type FitbitAccess } from './fitbit';

export type { HealthSource };

/** What the person has chosen, and what is needed to follow it. */
export type HealthState = SettingFields & FitbitAccess & { isConnected: boolean; healthHere: HealthHere };

const connected = {
  apple: 'isAppleHealthActive',
  google: 'isGoogleFitActive',
  fitbit: 'isFitbitActive',
} as const satisfies Record<HealthSource, SettingKey>;

/** The phone's own data comes first. */
const sourcesHere = (): HealthSource[] => [...(health.store ? [health.store] : []), 'fitbit'];

/** Whether this phone, or a band that the person has connected, has readings of the kind. */
export const canHaveReadings = (kind: HealthKind, state: HealthState): boolean =>
  sourcesHere().some(
    (source) => healthKinds[kind].switches[source] && (source !== 'fitbit' || state.isFitbitActive),
  );

/** Where the person wants this kind read. Null when nowhere. */
export const sourceOf = (kind: HealthKind, state: HealthState): HealthSource | null =>
  sourcesHere().find((source) => {
    const needed = healthKinds[kind].switches[source];
    const isOn = needed && [connected[source], ...needed].every((key) => isSwitchedOn(key, state));
    if (!isOn) return false;
    return source === 'fitbit'
      ? fitbitGives(kind, state) === 'yes'
      : state.healthHere[`${source} ${kind}`] !== undefined;
  }) ?? null;

/** The readings of a source. Fails when they can't be had. */
export const readFrom = <Kind extends HealthKind>(
  source: HealthSource,
  kind: Kind,
  from: Date,
  to: Date,
  state: HealthState,
): Promise<HealthReadings[Kind][]> =>
  source === 'fitbit' ? readFitbit(kind, from, to, state) : health.read(kind, from, to);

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
    return await readFrom(source, kind, from, to, state);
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
    (['apple', 'google', 'fitbit'] as const).flatMap((other) =>
      other === source ? [] : (healthKinds[kind].switches[other]?.at(-1) ?? []),
    ),
  );
  return Object.fromEntries(others.filter((key) => isSwitchedOn(key, state)).map((key) => [key, false]));
}

/** The kinds of a group that a source has. */
export const kindsOf = (source: HealthSource, group: HealthGroup): HealthKind[] =>
  healthKindNames.filter((kind) => healthKinds[kind].group === group && healthKinds[kind].switches[source]);

/** Who gives these kinds now, besides this source. */
export const givenBy = (source: HealthSource, kinds: readonly HealthKind[], state: HealthState) =>
  kinds.map((kind) => sourceOf(kind, state)).find((other) => other !== null && other !== source);

/** What changes when a source gives these kinds of a group from now on, and the others of it not. */
export function groupOn(
  source: HealthSource,
  group: HealthGroup,
  kinds: readonly HealthKind[],
  state: HealthState,
): Changes {
  const all = kindsOf(source, group).flatMap((kind) => healthKinds[kind].switches[source]!);
  return {
    ...Object.fromEntries(all.map((key) => [key, false])),
    ...offElsewhere(source, kinds, state),
    ...allOn([connected[source], ...kinds.flatMap((kind) => healthKinds[kind].switches[source]!)]),
  };
}

export const groupOff = (source: HealthSource, group: HealthGroup): Changes =>
  Object.fromEntries(kindsOf(source, group).map((kind) => [healthKinds[kind].switches[source]![0], false]));
const allOn = (keys: readonly SettingKey[]): Changes => Object.fromEntries(keys.map((key) => [key, true]));

interface Answered {
  answer: Connected;
  changes?: Changes;
  /** What is read on this phone from now on, see `HealthHere`. */
  agreed?: (keyof HealthHere)[];
}

function connectFitbit(kind: HealthKind, state: HealthState): Answered {
  const needed = healthKinds[kind].switches.fitbit;
  const gives = fitbitGives(kind, state);
  if (!needed || gives === 'never') return { answer: 'never' };
  if (gives === 'no') return { answer: 'forbidden' };
  if (!needed.slice(0, -1).every((key) => isSwitchedOn(key, state))) return { answer: 'elsewhere' };
  return { answer: 'on', changes: { ...offElsewhere('fitbit', [kind], state), ...allOn(needed) } };
}

/**
 * Asks for access to a kind, and in the same question to others, as far as they can be had where that one is. The
 * settings that change with a yes are for the caller to change.
 */
export async function connectHealth(
  kind: HealthKind,
  state: HealthState,
  others: readonly HealthKind[] = [],
): Promise<Answered> {
  const { store } = health;
  const isStoreInUse = store !== null && isSwitchedOn(connected[store], state);
  const isOfStore = store && healthKinds[kind].switches[store] && (isStoreInUse || !state.isFitbitActive);
  if (!isOfStore) {
    if (store && !state.isFitbitActive) return { answer: 'never' };
    const { answer, changes } = connectFitbit(kind, state);
    const more = answer === 'on' ? others.map((other) => connectFitbit(other, state).changes) : [];
    return { answer, changes: changes && Object.assign({}, changes, ...more) };
  }
  const kinds = [kind, ...others].filter((one) => healthKinds[one].switches[store]);
  if (!(await health.connect(kinds))) return { answer: 'refused' };
  return {
    answer: 'on',
    changes: {
      ...offElsewhere(store, kinds, state),
      ...allOn([connected[store], ...kinds.flatMap((one) => healthKinds[one].switches[store]!)]),
    },
    agreed: kinds.map((one) => `${store} ${one}` as const),
  };
}

/** What stops the reading of a kind, and of no other. */
export function disconnection(kind: HealthKind, state: HealthState): Changes {
  const source = sourceOf(kind, state);
  const own = source && healthKinds[kind].switches[source]?.at(-1);
  return own ? { [own]: false } : {};
}
