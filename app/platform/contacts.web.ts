import { outsideServices } from '@/config/outsideServices';
import type { Contacts, PhoneContact } from './contacts.types';

/** Sample contacts for development. Releases show none. */
const sampleContacts: readonly PhoneContact[] = [
  {
    name: 'Ruth Berger',
    phones: [{ number: '+49 151 555 0143', type: 'mobile' }],
    postalAddresses: [{ street: 'Talstraße 12', city: '79102 Freiburg' }],
  },
  {
    name: 'Dr. Amir Haas',
    phones: [
      { number: '+49 761 555 0188', type: 'work' },
      { number: '+49 151 555 0190', type: 'mobile' },
    ],
    postalAddresses: [],
  },
  { name: 'Paula', phones: [], postalAddresses: [] },
];

export const contacts: Contacts = {
  isAvailable: outsideServices.simulatesPhone,

  /** Lets the user choose a sample contact. Browsers have no address book. */
  async pick(_promptTexts, choose) {
    const contact = await choose(sampleContacts);
    return contact ? { outcome: 'picked', contact } : { outcome: 'cancelled' };
  },
};
