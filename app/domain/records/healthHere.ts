import { dayOf, dayText, wholeDay } from '../basics/dates';
import type { Id } from './records';

/** Where readings come from: what the phone keeps for all its apps, or the service behind a band. */
export type HealthSource = 'apple' | 'google' | 'fitbit';

/** A day as an import has read it: since when, and until when. In milliseconds. */
interface DayRead {
  from: number;
  until: number;
}

/** What this phone has of the person's yes to a kind of readings from a source. */
export interface ReadHere {
  /** Nothing from before is wanted. */
  firstDay: string;
  /** The person has switched the source off here. Their other phones go on. */
  isOff?: true;
  /** When it was switched on once more: what the plan has lost since the first time is wanted again. */
  againAt?: string;
  /** When all that there was by then had been taken into the journal. */
  readAt?: string;
  /** Where it went then: that plan has had its item, and may have lost it since. */
  planId?: Id;
  /** Whose clocks the phone went by then: "Europe/Berlin". */
  place?: string;
  /** The day that it was then. */
  dayRead?: DayRead;
  /**
   * The day from which on it goes by them, that of the last import before a flight. Phones cut days by the clocks of where
   * they are now: earlier days, as they were read elsewhere, would get hours of their neighbours.
   */
  cutSince?: string;
  /** The same day, as it was read before the flight. */
  cutDay?: DayRead;
  /** The day on which an import has last looked further back than usual. */
  lookedBackOn?: string;
  /** What the water of each day came to, as this phone has told it last. */
  totals?: Readonly<Record<string, number>>;
}

/** Where days were cut otherwise than the phone's clocks do it now. */
export type OtherClocks = Pick<ReadHere, 'cutSince' | 'cutDay'>;

/** Where the phone goes by other clocks than at its last import, the day of that one is the first by the new ones. */
export function otherClocks(here: ReadHere, place: string): OtherClocks {
  const { readAt, cutSince, cutDay, dayRead } = here;
  if (!readAt || !here.place || here.place === place) return { cutSince, cutDay };
  return { cutSince: lastDay(dayOf(readAt), cutSince), cutDay: dayRead };
}

/** Whoever flies west may have today once more: it goes on counting to the day that had begun. */
const lastDay = (day: string, cutSince = ''): string => (day > cutSince ? day : cutSince);

/**
 * When the day began. That of a flight did so at home, and is over at midnight here: later when more of it was read by
 * then, so that nothing counts twice.
 */
export function beginOf(day: string, { cutSince = '', cutDay }: OtherClocks): Date {
  const [midnight] = wholeDay(day);
  if (!cutDay) return midnight;
  return new Date(day <= cutSince ? cutDay.from : Math.max(midnight.getTime(), cutDay.until));
}

/** What is noted of the day of an import. */
export const dayReadAt = (now: Date, clocks: OtherClocks): DayRead => ({
  from: beginOf(lastDay(dayText(now), clocks.cutSince), clocks).getTime(),
  until: now.getTime(),
});

/** What is noted when the person switches a kind on. */
export const switchedOn = (before: ReadHere | undefined, firstDay: string, now: string): ReadHere => ({
  firstDay,
  ...(before && { againAt: now }),
});

/**
 * By source and kind, as "apple sleep". The switches travel with the person, the readings belong to the phone: those of
 * somebody else's phone are none of theirs. Used is what they have agreed to here.
 */
export type HealthHere = { readonly [kind: `${HealthSource} ${string}`]: ReadHere | undefined };

/** Whether the person lets this phone read the kind. */
export const isAgreedHere = (here: HealthHere, source: HealthSource, kind: string): boolean => {
  const agreed = here[`${source} ${kind}`];
  return agreed !== undefined && !agreed.isOff;
};

/** What is noted when the person switches a source off on this phone, or on again: it then goes on with the same kinds. */
export const sourceSwitched = (here: HealthHere, source: HealthSource, isOn: boolean): HealthHere =>
  Object.fromEntries(
    Object.entries(here)
      .filter(([key]) => key.startsWith(`${source} `))
      .map(([key, agreed]) => [key, { ...agreed!, isOff: isOn ? undefined : true }]),
  );

export const isSwitchedOffHere = (here: HealthHere, source: HealthSource): boolean =>
  Object.entries(here).some(([key, agreed]) => key.startsWith(`${source} `) && agreed?.isOff);
