import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { ChoiceSheet } from '@/components/sheets/ChoiceSheet';
import { Question } from '@/components/sheets/Question';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { showToast } from '@/components/sheets/Toast';
import { flavourConstants } from '@/config/flavourConstants';
import type { PickedContact, PickedPhone } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import { contacts } from '@/platform/contacts';
import type { PhoneContact } from '@/platform/contacts.types';
import { openAppSettings } from '@/platform/openAddress';

/** Lets the user pick a contact of the phone, and one of its phone numbers. */
export class ContactChoice {
  /** The contacts to choose from, on systems without their own contact picker. */
  offeredContacts: readonly PhoneContact[] = [];
  /** The picked contact, while the user chooses one of its numbers. */
  contactWithNumbers: PhoneContact | null = null;
  isForbidden = false;
  private resolveOffer: (contact: PhoneContact | null) => void = () => undefined;

  constructor(private readonly onPicked: (contact: PickedContact, phone: PickedPhone) => void) {
    makeAutoObservable<this, 'onPicked' | 'resolveOffer'>(
      this,
      { onPicked: false, resolveOffer: false },
      { autoBind: true, deep: false },
    );
  }

  /**
   * Lets the user pick a contact, and then one of its numbers. The first time, the phone asks for access. The
   * result goes to `onPicked`.
   */
  async pickContact(): Promise<void> {
    const app = `${flavourConstants.APP_NAME} App`;
    const permissionTexts = {
      title: fill(translations.Contact_Permission, { app }),
      message: fill(translations.needs_access_to_your_contacts, { app }),
      later: translations.Ask_Me_Later,
      no: translations.cancel,
      yes: translations.ok,
    };
    const picked = await contacts.pick(permissionTexts, this.offerContacts);
    if (picked.outcome === 'picked') this.handleContact(picked.contact);
    else if (picked.outcome === 'notAllowed') this.setForbidden(true);
    else if (picked.outcome === 'failed') showToast(translations.there_is_something_wrong, { kind: 'error' });
  }

  /** Shows the contacts in a sheet. Resolves to the chosen one, or to null if the user closes the sheet. */
  offerContacts(offered: readonly PhoneContact[]): Promise<PhoneContact | null> {
    this.offeredContacts = offered;
    return new Promise((resolve) => (this.resolveOffer = resolve));
  }

  /** Closes the sheet that `offerContacts` has opened. The contact is null if the user has chosen none. */
  answerOffer(contact: PhoneContact | null): void {
    this.offeredContacts = [];
    this.resolveOffer(contact);
  }

  /**
   * Continues with a picked contact. If it has several numbers, asks for one first. One without a number is
   * refused with a toast.
   */
  handleContact(contact: PhoneContact): void {
    const { phones } = contact;
    if (phones.length === 0) showToast(translations.no_phone_number, { kind: 'info' });
    else if (phones.length > 1) this.contactWithNumbers = contact;
    else this.finish(contact, phones[0]);
  }

  /** Called when the user has chosen one of the contact's numbers, or null if they have closed the sheet. */
  choosePhone(phone: PickedPhone | null): void {
    const { contactWithNumbers } = this;
    this.contactWithNumbers = null;
    if (contactWithNumbers && phone) this.finish(contactWithNumbers, phone);
  }

  /** Passes the contact on after the sheet has closed. */
  finish({ name, postalAddresses }: PhoneContact, phone: PickedPhone): void {
    sheetFlow.afterwards(() => this.onPicked({ name, postalAddresses }, phone));
  }

  setForbidden(isForbidden: boolean): void {
    this.isForbidden = isForbidden;
  }
}

export const ContactSheets = observer(({ choice }: { choice: ContactChoice }) => (
  <>
    <ChoiceSheet
      visible={choice.offeredContacts.length > 0}
      close={() => choice.answerOffer(null)}
      title={translations.careteam_pick_contact}
      items={choice.offeredContacts}
      keyOf={({ name }) => name}
      rowPropsOf={({ name }) => ({ name, icon: 'user' })}
      onChoose={choice.answerOffer}
    />
    <ChoiceSheet
      visible={choice.contactWithNumbers !== null}
      close={() => choice.choosePhone(null)}
      title={translations.select_phone}
      items={choice.contactWithNumbers?.phones ?? []}
      keyOf={({ number }) => number}
      rowPropsOf={({ number }) => ({ name: number, icon: 'phone' })}
      onChoose={choice.choosePhone}
    />
    <Question
      visible={choice.isForbidden}
      title={translations.Permission_not_Granted}
      text={translations.Settings_to_give_Permissions}
      yes={translations.enable}
      onYes={() => void openAppSettings()}
      onClose={() => choice.setForbidden(false)}
    />
  </>
));
