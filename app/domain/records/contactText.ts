import translations, { fill, type TextKey } from '@/i18n/translations';
import { phonesOf, type PhoneField } from './careTeam';
import type { CaregiverRecord } from './records';

/** In the order in which they are shared. */
const lines: [PhoneField, TextKey][] = [
  ['mphone', 'share_contact_mobile'],
  ['ophone', 'share_contact_office'],
  ['ephone', 'share_contact_emergency'],
];

/** Somebody's name, numbers and address, to be handed on. `link` leads to the app. */
export function contactText(member: CaregiverRecord, link: string): string {
  const phones = phonesOf(member);
  const address = member.address?.trim();
  return [
    member.fullname || member.user,
    ...lines.flatMap(([field, text]) =>
      phones
        .filter((phone) => phone.field === field)
        .map(({ number }) => fill(translations[text], { number })),
    ),
    ...(address ? [translations.share_contact_address, address] : []),
    fill(translations.share_contact_text, { link }),
  ].join('\n');
}
