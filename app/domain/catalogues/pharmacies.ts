import { containsText } from '../basics/search';
import type { PharmacyRecord } from '../records/catalogueRecords';

/** Returns the pharmacies whose name contains the text, or all if it is empty. */
export const filterPharmacies = (all: readonly PharmacyRecord[], text: string): readonly PharmacyRecord[] =>
  text.trim() ? all.filter(({ name }) => containsText(name, text)) : all;

interface Mail {
  to: string;
  cc: string;
  subject: string;
  body: string;
}

/** Returns a link that opens this mail in the user's mail app, ready to be sent. */
export function createMailLink({ to, ...fields }: Mail): string {
  const filledFields = Object.entries(fields).filter(([, value]) => value !== '');
  const query = filledFields.map(([field, value]) => `${field}=${encodeURIComponent(value)}`).join('&');
  return `mailto:${encodeURIComponent(to)}?${query}`;
}
