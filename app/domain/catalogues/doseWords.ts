import { computed } from 'mobx';
import english from '@/i18n/en/texts';
import { formSeparator } from '@/i18n/plural';
import { searchWordsOf } from '@/i18n/searchWords';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';
import { unitTextKeys } from '../basics/doses';
import { searchText } from '../basics/search';

const measuredUnits = ['mg', 'g', 'mcg', 'kg', 'lb', 'IU', 'ml', 'cl', 'l', 'fl oz', 'kcal'];
/** The plural texts with the words for counted units. */
const countedUnits = [...unitTextKeys, ['serving', 'serving_count']] as const;

/** Finds the word in a plural text: "Tabletten" in "{count} Tabletten". "{count} × Sirup" has none. */
const counted = /^(?:1|\{count\}) ?([^×{]+)$/;

const toKey = (word: string): string => searchText(word).trim().replace(/\.$/, '');

/**
 * The units in records by the words for them, in English and in the user's language: "tabletten" means
 * 'pill(s)'. The words are normalized by `searchText`, and have no dot at the end.
 */
export const unitsByWord = computed(
  () => {
    const words: [word: string, unit: string][] = [['µg', 'mcg']];
    for (const unit of measuredUnits) words.push([unit, unit], [displayUnit(unit), unit]);
    for (const [unit, key] of countedUnits)
      for (const form of `${english[key]}${formSeparator}${translations[key]}`.split(formSeparator)) {
        const [, word] = counted.exec(form) ?? [];
        if (word) words.push([word, unit]);
      }
    for (const code of ['en', translations.getLanguage()])
      for (const [unit, names] of Object.entries(searchWordsOf(code).doseUnits ?? {}))
        words.push(...names.split(' ').map((name): [string, string] => [name.replaceAll('_', ' '), unit]));
    return new Map(words.map(([word, unit]) => [toKey(word), unit]));
  },
  { keepAlive: true },
);

/** Returns the unit that a word means, or the word. */
export const findUnit = (word: string): string => unitsByWord.get().get(toKey(word)) ?? word;
