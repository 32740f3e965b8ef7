import translations from '../translations';
import { activityList } from './activities';
import { therapyList } from './therapies';

interface Named {
  name: string;
}

const lists = { activity: activityList, therapy: therapyList };
export type NamedInLists = keyof typeof lists;

const plain = (name: string): string => name.trim().toLowerCase();

/** The English names with their places, without the few that stand twice: so the lists of all languages run alike. */
const placesOf = (rows: readonly Named[]): Map<string, number> =>
  new Map([...new Set(rows.map(({ name }) => plain(name)))].map((name, place) => [name, place]));

const places: Partial<Record<NamedInLists, Map<string, number>>> = {};

/** The service and health apps know activities and therapies by their English names: this is the person's own. */
export function ownName(kind: NamedInLists, english: string): string {
  const own = lists[kind](translations.getLanguage());
  const known = lists[kind]('en');
  if (own === known) return english;
  const place = (places[kind] ??= placesOf(known)).get(plain(english));
  return place === undefined ? english : (own[place]?.name ?? english);
}

/** Whether a name means the activity or therapy with this English one, in English or in the person's language. */
export const isCalled = (kind: NamedInLists, name: string, english: string): boolean =>
  [english, ownName(kind, english)].some((one) => plain(one) === plain(name));
