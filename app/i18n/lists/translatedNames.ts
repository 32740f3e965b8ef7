import { computed } from 'mobx';
import translations from '../translations';
import { findListText, findLoadedListTexts, type ListTexts } from './listTexts';
import { parseNamePairs } from './parseRows';

const normalize = (name: string): string => name.trim().toLowerCase();

/**
 * Creates a function that translates an English name from a record to the current language. Returns
 * names without a translation unchanged. Needs a list with rows such as "English name = name". Those of
 * conditions, symptoms and countries begin with a number or code: for conditions and symptoms, use
 * "names".
 */
export function createNameTranslator(kind: keyof ListTexts): (english: string) => string {
  let cached: { text?: string; names: ReadonlyMap<string, string> } = { names: new Map() };
  return (english) => {
    const text = findListText(translations.getLanguage(), kind);
    if (text !== cached.text) {
      cached = {
        text,
        names: new Map(parseNamePairs(text).map(([name, translated]) => [normalize(name), translated])),
      };
    }
    return cached.names.get(normalize(english)) ?? english;
  };
}

interface NameIndex {
  englishNames: ReadonlyMap<string, string>;
  translationsByName: ReadonlyMap<string, string[]>;
}

/** The names of all loaded languages. Computed again when a language is loaded or chosen. */
const nameIndex = computed(buildNameIndex, { keepAlive: true });

/** Indexes the names of all loaded languages, to find the English name of a translation and the reverse. */
function buildNameIndex(): NameIndex {
  const current = findListText(translations.getLanguage(), 'names');
  const others = findLoadedListTexts('names')
    .filter((text) => text !== current)
    .flatMap(parseNamePairs);
  const shown = parseNamePairs(current);
  const former = findLoadedListTexts('formerNames').flatMap(parseNamePairs);
  const pairs = [...shown, ...others];
  const translationsByName = new Map<string, string[]>();
  for (const [english, name] of [...pairs, ...former])
    translationsByName.set(normalize(english), [...(translationsByName.get(normalize(english)) ?? []), name]);
  // If a word has several meanings, the first in this order counts: the current language, English, the other
  // languages, former names.
  const meanings = [...shown, ...pairs.map(([name]) => [name, name]), ...others, ...former];
  const englishNames = new Map(meanings.reverse().map(([name, meaning]) => [normalize(meaning), name]));
  return { englishNames, translationsByName };
}

/**
 * Returns the English name of an entry that the list of any loaded language contains. Returns other
 * names unchanged.
 */
export const englishName = (name: string): string =>
  nameIndex.get().englishNames.get(normalize(name)) ?? name;

/** Returns the translations of an English name in all loaded languages, including former ones. */
export const translationsOfName = (english: string): readonly string[] =>
  nameIndex.get().translationsByName.get(normalize(english)) ?? [];
