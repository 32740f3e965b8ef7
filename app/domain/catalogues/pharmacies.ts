import { holdsText } from '../basics/search';
import type { PharmacyRecord } from '../records/catalogueRecords';

/** The pharmacies whose name holds the text. */
export const foundPharmacies = (all: readonly PharmacyRecord[], text: string): readonly PharmacyRecord[] =>
  text.trim() ? all.filter(({ name }) => holdsText(name, text)) : all;

interface Invitation {
  to: string;
  cc: string;
  subject: string;
  body: string;
}

/** A letter that the person's mail app opens, ready to be sent. */
export function mailLink({ to, ...fields }: Invitation): string {
  const said = Object.entries(fields).filter(([, value]) => value !== '');
  const query = said.map(([field, value]) => `${field}=${encodeURIComponent(value)}`).join('&');
  return `mailto:${encodeURIComponent(to)}?${query}`;
}
