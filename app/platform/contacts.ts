import { requireOptionalNativeModule } from 'expo';
import { PermissionsAndroid, Platform } from 'react-native';
import type { Contacts, ContactsWish, PhoneContact } from './contacts.types';

interface SystemContact {
  name?: string;
  firstName?: string;
  lastName?: string;
  company?: string;
  phoneNumbers?: { number?: string; label?: string }[];
  addresses?: { street?: string; postalCode?: string; city?: string }[];
}

const picker = requireOptionalNativeModule<{ presentContactPickerAsync(): Promise<SystemContact | null> }>(
  'ExpoContacts',
);

/** An iPhone hands over the one that was chosen and no other, so it needs no permission. */
async function isAllowed({ title, message, later, no, yes }: ContactsWish): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const words = { title, message, buttonNeutral: later, buttonNegative: no, buttonPositive: yes };
  const answer = await PermissionsAndroid.request('android.permission.READ_CONTACTS', words);
  return answer === 'granted';
}

const joined = (...words: (string | undefined)[]): string => words.filter(Boolean).join(' ');

/** An iPhone says "mobile" in its own language, or "iPhone"; an Android in English. */
const mobile = /^(iphone|mobi|mó|portable|cel|telem|ponsel|seluler|моб|сотов|मोब|携帯|手机|휴대)/i;
const typeOf = (label?: string) => (mobile.test(label ?? '') ? 'mobile' : label);

const contactFrom = (found: SystemContact): PhoneContact => ({
  name: found.name || joined(found.firstName, found.lastName) || found.company || '',
  phones: (found.phoneNumbers ?? []).flatMap(({ number, label }) =>
    number ? { number, type: typeOf(label) } : [],
  ),
  postalAddresses: (found.addresses ?? []).map(({ street = '', postalCode, city }) => ({
    street,
    city: joined(postalCode, city),
  })),
});

export const contacts: Contacts = {
  areThere: picker !== null,

  async pick(wish) {
    try {
      if (!(await isAllowed(wish))) return { outcome: 'notAllowed' };
      const found = await picker!.presentContactPickerAsync();
      return found ? { outcome: 'picked', contact: contactFrom(found) } : { outcome: 'cancelled' };
    } catch {
      return { outcome: 'failed' };
    }
  },
};
