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

/** Finds somebody in the phone's contacts, and the number by which they are called. */
export class ContactChoice {
  /** To choose from, where the system has no way of its own. */
  offered: readonly PhoneContact[] = [];
  /** Has several numbers. */
  named: PhoneContact | null = null;
  isForbidden = false;
  private choose: (contact: PhoneContact | null) => void = () => undefined;

  constructor(private readonly onPicked: (contact: PickedContact, phone: PickedPhone) => void) {
    makeAutoObservable<this, 'onPicked' | 'choose'>(
      this,
      { onPicked: false, choose: false },
      { autoBind: true, deep: false },
    );
  }

  async begin(): Promise<void> {
    const app = `${flavourConstants.APP_NAME} App`;
    const wish = {
      title: fill(translations.Contact_Permission, { app }),
      message: fill(translations.needs_access_to_your_contacts, { app }),
      later: translations.Ask_Me_Later,
      no: translations.cancel,
      yes: translations.ok,
    };
    const picked = await contacts.pick(wish, this.offer);
    if (picked.outcome === 'picked') this.take(picked.contact);
    else if (picked.outcome === 'notAllowed') this.setForbidden(true);
    else if (picked.outcome === 'failed') showToast(translations.there_is_something_wrong, { kind: 'error' });
  }

  offer(offered: readonly PhoneContact[]): Promise<PhoneContact | null> {
    this.offered = offered;
    return new Promise((resolve) => (this.choose = resolve));
  }

  answer(contact: PhoneContact | null): void {
    this.offered = [];
    this.choose(contact);
  }

  take(contact: PhoneContact): void {
    const { phones } = contact;
    if (phones.length === 0) showToast(translations.no_phone_number, { kind: 'info' });
    else if (phones.length > 1) this.named = contact;
    else this.finish(contact, phones[0]);
  }

  takePhone(phone: PickedPhone | null): void {
    const { named } = this;
    this.named = null;
    if (named && phone) this.finish(named, phone);
  }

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
      visible={choice.offered.length > 0}
      close={() => choice.answer(null)}
      title={translations.careteam_pick_contact}
      items={choice.offered}
      keyOf={({ name }) => name}
      rowPropsOf={({ name }) => ({ name, icon: 'user' })}
      onChoose={choice.answer}
    />
    <ChoiceSheet
      visible={choice.named !== null}
      close={() => choice.takePhone(null)}
      title={translations.select_phone}
      items={choice.named?.phones ?? []}
      keyOf={({ number }) => number}
      rowPropsOf={({ number }) => ({ name: number, icon: 'phone' })}
      onChoose={choice.takePhone}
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
