import type { Id } from './records';

/** Where readings come from: what the phone keeps for all its apps, or the service behind a band. */
export type HealthSource = 'apple' | 'google' | 'fitbit';

/** What this phone has of the person's yes to a kind of readings from a source. */
export interface ReadHere {
  /** Nothing from before is wanted. */
  firstDay: string;
  /** When it was switched on once more: what the plan has lost since the first time is wanted again. */
  againAt?: string;
  /** When all that there was by then had been taken into the journal. */
  readAt?: string;
  /** Where it went then: that plan has had its item, and may have lost it since. */
  planId?: Id;
  /** Whose clocks the phone went by then: "Europe/Berlin". */
  place?: string;
  /**
   * The day from which on it goes by them. Phones cut days by the clocks of where they are now: earlier days, as they were
   * read elsewhere, would get hours of their neighbours.
   */
  cutSince?: string;
  /** The day on which an import has last looked further back than usual. */
  lookedBackOn?: string;
  /** What the water of each day came to, as this phone has told it last. */
  totals?: Readonly<Record<string, number>>;
}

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
