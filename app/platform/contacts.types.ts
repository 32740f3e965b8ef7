/** An entry of the phone's address book. */
export interface PhoneContact {
  name: string;
  phones: { number: string; /** "mobile", "home" … */ type?: string }[];
  postalAddresses: { street: string; city: string }[];
}

export type PickContactResult =
  { outcome: 'picked'; contact: PhoneContact } | { outcome: 'cancelled' | 'notAllowed' | 'failed' };

/** The texts of Android's permission prompt. */
export interface ContactsPromptTexts {
  title: string;
  message: string;
  later: string;
  no: string;
  yes: string;
}

export interface Contacts {
  /** True if the phone has an address book. */
  isAvailable: boolean;
  /** Lets the user pick a contact. `choose` shows the contacts where the system has no picker of its own. */
  pick(
    promptTexts: ContactsPromptTexts,
    choose: (contacts: readonly PhoneContact[]) => Promise<PhoneContact | null>,
  ): Promise<PickContactResult>;
}
