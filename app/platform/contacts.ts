/*
 * Lets the user pick one entry of the phone's address book and reduces it to a name, phone numbers
 * and postal addresses. `pick` settles the permission first, then opens the system's picker and
 * converts what it returns. Refusals, cancelled picks and errors all come back as an `outcome`, so
 * callers need no catch.
 */
import { requireOptionalNativeModule } from 'expo';
import { PermissionsAndroid, Platform } from 'react-native';
import { afterPicker } from './afterPicker';
import type { Contacts, ContactsPromptTexts, PhoneContact } from './contacts.types';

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

/**
 * Asks for access to the contacts on Android. True if it is granted, and on iOS, which hands over only the
 * picked contact, without permission.
 */
async function requestAccess({ title, message, later, no, yes }: ContactsPromptTexts): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const words = { title, message, buttonNeutral: later, buttonNegative: no, buttonPositive: yes };
  const answer = await PermissionsAndroid.request('android.permission.READ_CONTACTS', words);
  // A permanent refusal is a different answer from a simple one, but both count as not allowed.
  return answer === 'granted';
}

/**
 * Skips missing and empty words, so that a city without a postal code gets no leading space.
 */
const joinWords = (...words: (string | undefined)[]): string => words.filter(Boolean).join(' ');

/** The label "mobile" as iPhones write it in the app's languages. Android uses English. */
const mobile = /^(iphone|mobi|mó|portable|cel|telem|ponsel|seluler|моб|сотов|मोब|携帯|手机|휴대)/i;
/**
 * Compares only the beginning of the label: "Mobiltelefon" becomes "mobile", while "work" stays as
 * it is.
 */
const phoneType = (label?: string) => (mobile.test(label ?? '') ? 'mobile' : label);

/**
 * `||` also passes over empty names, down to the company. Entries without a number are dropped.
 */
const toPhoneContact = (found: SystemContact): PhoneContact => ({
  name: found.name || joinWords(found.firstName, found.lastName) || found.company || '',
  phones: (found.phoneNumbers ?? []).flatMap(({ number, label }) =>
    number ? { number, type: phoneType(label) } : [],
  ),
  postalAddresses: (found.addresses ?? []).map(({ street = '', postalCode, city }) => ({
    street,
    city: joinWords(postalCode, city),
  })),
});

export const contacts: Contacts = {
  isAvailable: picker !== null,

  async pick(promptTexts) {
    try {
      if (!(await requestAccess(promptTexts))) return { outcome: 'notAllowed' };
      const found = await afterPicker(picker!.presentContactPickerAsync());
      return found ? { outcome: 'picked', contact: toPhoneContact(found) } : { outcome: 'cancelled' };
    } catch {
      return { outcome: 'failed' };
    }
  },
};
