import translations, { fill, type TextKey } from '@/i18n/translations';
import { phoneNumbersOf, type PhoneField } from './careTeam';
import type { CaregiverRecord } from './records';

/** In the order of the shared text. */
const phoneLines: [PhoneField, TextKey][] = [
  ['mphone', 'share_contact_mobile'],
  ['ophone', 'share_contact_office'],
  ['ephone', 'share_contact_emergency'],
];

/** Formats a member's name, phone numbers and postal address for sharing, and adds the link to the app. */
export function contactText(member: CaregiverRecord, link: string): string {
  const phones = phoneNumbersOf(member);
  const address = member.address?.trim();
  return [
    member.fullname || member.user,
    ...phoneLines.flatMap(([field, text]) =>
      phones
        .filter((phone) => phone.field === field)
        .map(({ number }) => fill(translations[text], { number })),
    ),
    ...(address ? [translations.share_contact_address, address] : []),
    fill(translations.share_contact_text, { link }),
  ].join('\n');
}
