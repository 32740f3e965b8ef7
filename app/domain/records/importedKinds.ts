import { dayOf, dayText, dayBounds } from '../basics/dates';
import type { Id } from './records';

/** A source of readings: the health data of the phone, or the service of a fitness tracker. */
export type HealthSource = 'apple' | 'google' | 'fitbit';

/** The part of a day that an import has read, in milliseconds. */
interface DayImport {
  from: number;
  until: number;
}

/** What this phone knows about importing one kind of readings. It exists once the user has allowed it. */
export interface ImportedKind {
  /** Earlier readings aren't imported. */
  firstDay: string;
  /** True if the user has switched off the source on this phone. Other phones go on. */
  isOff?: true;
  /** When the kind was switched on again. Items that the plan has lost since are then created again. */
  againAt?: string;
  /** When the last import ended. */
  readAt?: string;
  /** The plan of that import. It has had an item for the readings, and the user may have deleted it since. */
  planId?: Id;
  /** The phone's time zone at that import: "Europe/Berlin". */
  place?: string;
  /**
   * The hours that the import has read of that day. Used once the phone's time zone has changed, see
   * `cutDay`.
   */
  dayRead?: DayImport;
  /**
   * The first day in the present time zone: that of the last import before the change. Phones divide days by
   * their present time zone, so earlier days would get hours of their neighbours if they were read again.
   */
  cutSince?: string;
  /** The hours of that day that were read before the time zone changed. */
  cutDay?: DayImport;
  /** The day on which an import has last read more days than usual. */
  lookedBackOn?: string;
  /** The total of water of each day, as this phone has last read it. */
  totals?: Readonly<Record<string, number>>;
}

/**
 * The last change of the phone's time zone: `cutSince` is the first day in the new one, and `cutDay` the
 * hours of that day that were read before the change. Both are missing if it never changed.
 */
export type ZoneChange = Pick<ImportedKind, 'cutSince' | 'cutDay'>;

/**
 * Returns the last change of the phone's time zone. If `timeZone` differs from that of the last import,
 * the change is a new one: `cutSince` is the day of that import, and `cutDay` what it had read of the
 * day.
 */
export function findZoneChange(kind: ImportedKind, timeZone: string): ZoneChange {
  const { readAt, cutSince, cutDay, dayRead } = kind;
  if (!readAt || !kind.place || kind.place === timeZone) return { cutSince, cutDay };
  return { cutSince: laterDay(dayOf(readAt), cutSince), cutDay: dayRead };
}

/** After a flight to the west, the same day may come twice. The later day counts. */
const laterDay = (day: string, cutSince = ''): string => (day > cutSince ? day : cutSince);

/**
 * Returns when a day begins for an import: at midnight, unless the time zone has changed. The day of the
 * change (`cutSince`) begins when it began in the former zone. Earlier days aren't read again, and
 * return that same time. Later days begin at midnight, but not before the end of what was read in the
 * former zone, so that nothing counts twice.
 */
export function importStartOf(day: string, { cutSince = '', cutDay }: ZoneChange): Date {
  const [midnight] = dayBounds(day);
  if (!cutDay) return midnight;
  return new Date(day <= cutSince ? cutDay.from : Math.max(midnight.getTime(), cutDay.until));
}

/**
 * Returns which hours of today an import at `now` has read. They only matter once the time zone changes:
 * otherwise the next import reads the whole day again.
 */
export const createDayImport = (now: Date, zone: ZoneChange): DayImport => ({
  from: importStartOf(laterDay(dayText(now), zone.cutSince), zone).getTime(),
  until: now.getTime(),
});

/**
 * Creates the state of a kind that the user switches on. `before` is its former state, if it was on before.
 */
export const createImportedKind = (
  before: ImportedKind | undefined,
  firstDay: string,
  now: string,
): ImportedKind => ({
  firstDay,
  ...(before && { againAt: now }),
});

/**
 * The kinds that the user has allowed on this phone, by source and kind: "apple sleep". The settings are the
 * same on all phones, but a phone only imports its own user's readings: it may be another person's.
 */
export type ImportedKinds = { readonly [kind: `${HealthSource} ${string}`]: ImportedKind | undefined };

/** True if the user allows this phone to import the kind, and hasn't switched off its source here. */
export const isImportOn = (kinds: ImportedKinds, source: HealthSource, kind: string): boolean => {
  const imported = kinds[`${source} ${kind}`];
  return imported !== undefined && !imported.isOff;
};

/**
 * Returns the kinds of one source, after it was switched off or on again on this phone. The kinds of
 * other sources are left out.
 */
export const switchSource = (kinds: ImportedKinds, source: HealthSource, isOn: boolean): ImportedKinds =>
  Object.fromEntries(
    Object.entries(kinds)
      .filter(([key]) => key.startsWith(`${source} `))
      .map(([key, imported]) => [key, { ...imported!, isOff: isOn ? undefined : true }]),
  );

/** True if any kind of the source is marked as switched off on this phone. */
export const isSourceOff = (kinds: ImportedKinds, source: HealthSource): boolean =>
  Object.entries(kinds).some(([key, imported]) => key.startsWith(`${source} `) && imported?.isOff);
