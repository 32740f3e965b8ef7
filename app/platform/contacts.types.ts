/** Somebody of the phone's own contacts. */
export interface PhoneContact {
  name: string;
  phones: { number: string; /** "mobile", "home" … */ type?: string }[];
  postalAddresses: { street: string; city: string }[];
}

export type PickedOutcome =
  { outcome: 'picked'; contact: PhoneContact } | { outcome: 'cancelled' | 'notAllowed' | 'failed' };

/** Why the app wants to see them, for a phone that asks its owner. */
export interface ContactsWish {
  title: string;
  message: string;
  later: string;
  no: string;
  yes: string;
}

export interface Contacts {
  /** Whether there are any to choose from. */
  areThere: boolean;
  /** Lets the person choose one. `choose` asks where the system has no way to. */
  pick(
    wish: ContactsWish,
    choose: (contacts: readonly PhoneContact[]) => Promise<PhoneContact | null>,
  ): Promise<PickedOutcome>;
}
