/** Where readings come from: what the phone keeps for all its apps, or the service behind a band. */
export type HealthSource = 'apple' | 'google' | 'fitbit';

/** What this phone has of the person's yes to a kind of readings from a source. */
export interface ReadHere {
  /** Nothing from before is wanted. */
  firstDay: string;
  /** When all that there was by then had been taken into the journal. */
  readAt?: string;
}

/**
 * By source and kind, as "apple sleep". The switches travel with the person, the readings belong to the phone: those of
 * somebody else's phone are none of theirs. Used is what they have agreed to here.
 */
export type HealthHere = { readonly [kind: `${HealthSource} ${string}`]: ReadHere | undefined };
