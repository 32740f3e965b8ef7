import { plain } from '@/domain/basics/same';
import { personName } from '@/domain/basics/personName';

const invisible = /\p{Default_Ignorable_Code_Point}/gu;

/** What people see of a name, as names are compared. Nothing for one that nobody sees. */
export const seenName = (name: unknown): string =>
  plain(personName(String(name ?? '').normalize('NFKC')).replace(invisible, ''));

/** Whether two names look the same. An empty one is that of a deleted account, and of nobody. */
export const looksLike = (one: unknown, other: unknown): boolean =>
  seenName(one) !== '' && seenName(one) === seenName(other);
