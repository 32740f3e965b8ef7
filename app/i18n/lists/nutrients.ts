import translations from '../translations';
import { listText } from './listTexts';

let last: { text?: string; names: ReadonlyMap<string, string> } = { names: new Map() };

/** Records know nutrients and their groups by English names: this is the person's own. */
export function nutrientName(english: string): string {
  const text = listText(translations.getLanguage(), 'nutrients');
  if (text !== last.text) {
    const rows = (text ?? '').trim().split('\n');
    last = { text, names: new Map(rows.map((row) => row.split(' = ') as [string, string])) };
  }
  return last.names.get(english) ?? english;
}
