import { plain } from '@/domain/basics/same';
import { personName } from '@/domain/basics/personName';

const invisible = /\p{Default_Ignorable_Code_Point}/gu;

/** Names stand on cards and in lists: longer ones are cut, in signs. */
const longestName = 60;
/**
 * In letters: some scripts write one sign with several. A longer text is nobody's name, and nothing's. Whoever reads one holds up
 * everybody.
 */
export const mostRead = 1_000;

export const shortName = (typed: string): string =>
  [...personName(typed.slice(0, mostRead))].slice(0, longestName).join('').trim();

/** What people see of a name, as names are compared. Nothing for one that nobody sees. */
export function seenName(name: unknown): string {
  const text = String(name ?? '');
  return text.length > mostRead ? '' : plain(personName(text.normalize('NFKC')).replace(invisible, ''));
}

/** Whether two names look the same. An empty one is that of a deleted account, and of nobody. */
export const looksLike = (one: unknown, other: unknown): boolean =>
  seenName(one) !== '' && seenName(one) === seenName(other);
