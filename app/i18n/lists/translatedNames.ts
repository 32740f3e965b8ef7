import translations from '../translations';
import { listText, type ListTexts } from './listTexts';

const plain = (name: string): string => name.trim().toLowerCase();

/** For names that records have in English: gives the person's own, where there is one. */
export function translatedNames(kind: keyof ListTexts): (english: string) => string {
  let last: { text?: string; names: ReadonlyMap<string, string> } = { names: new Map() };
  return (english) => {
    const text = listText(translations.getLanguage(), kind);
    if (text !== last.text) {
      const rows = (text ?? '').trim().split('\n');
      const pairs = rows.map((row) => row.split(' = '));
      last = { text, names: new Map(pairs.map(([name, own]) => [plain(name), own])) };
    }
    return last.names.get(plain(english)) ?? english;
  };
}
