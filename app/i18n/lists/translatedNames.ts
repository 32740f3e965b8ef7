import { computed } from 'mobx';
import translations from '../translations';
import { findListText, listTextsInAllLanguages, type ListTexts } from './listTexts';
import { parseNamePairs } from './parseRows';

const normalize = (name: string): string => name.trim().toLowerCase();

/** For names that records have in English: gives the person's own, where there is one. */
export function createNameTranslator(kind: keyof ListTexts): (english: string) => string {
  let cached: { text?: string; names: ReadonlyMap<string, string> } = { names: new Map() };
  return (english) => {
    const text = findListText(translations.getLanguage(), kind);
    if (text !== cached.text) {
      cached = { text, names: new Map(parseNamePairs(text).map(([name, own]) => [normalize(name), own])) };
    }
    return cached.names.get(normalize(english)) ?? english;
  };
}

interface NameIndex {
  englishNames: ReadonlyMap<string, string>;
  translationsByName: ReadonlyMap<string, string[]>;
}

/** The names of all languages that are here. They are read once, and again when a language comes or is chosen. */
const nameIndex = computed(buildNameIndex, { keepAlive: true });

function buildNameIndex(): NameIndex {
  const current = findListText(translations.getLanguage(), 'names');
  const others = listTextsInAllLanguages('names')
    .filter((text) => text !== current)
    .flatMap(parseNamePairs);
  const shown = parseNamePairs(current);
  const former = listTextsInAllLanguages('formerNames').flatMap(parseNamePairs);
  const pairs = [...shown, ...others];
  const translationsByName = new Map<string, string[]>();
  for (const [english, name] of [...pairs, ...former])
    translationsByName.set(normalize(english), [...(translationsByName.get(normalize(english)) ?? []), name]);
  // Of several the first counts: what people read now, then English, whatever else another language means by the word, or meant.
  const meanings = [...shown, ...pairs.map(([name]) => [name, name]), ...others, ...former];
  const englishNames = new Map(meanings.reverse().map(([name, meaning]) => [normalize(meaning), name]));
  return { englishNames, translationsByName };
}

/** The English name of what a list of any language calls so. Others stay as they are. */
export const englishName = (name: string): string =>
  nameIndex.get().englishNames.get(normalize(name)) ?? name;

/** What the lists of all languages call it. */
export const translationsOfName = (english: string): readonly string[] =>
  nameIndex.get().translationsByName.get(normalize(english)) ?? [];
