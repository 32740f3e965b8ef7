// Compares a language's texts with the English ones, file by file.
import { languageOf, namesIn, partOf } from './languageFiles.mjs';

/** Names and signs that every language writes as English does. */
const alikeEverywhere = [
  ...['ABC', 'ASMR', 'Apple Health', 'Fitbit', 'Health Connect', 'Kalimba', 'Marimba', 'OK', 'PMS', 'Yoga'],
  ...['kcal', 'kg', 'lbs', 'min'],
];
/** The log list finds its entries by these: they must be the same everywhere. */
const filterNames =
  /^f(activity|adherence|appointments|bp|calories|custom|energy|factor|fluid|focus|immunizations|labs|memory|mood|notes|nutrition|pain|sleep|symptoms|therapy|weight)$/;

export const placeholders = (text) => [...new Set(text.match(/\{\w+\}/g))].sort().join(' ');
const edges = (text) => [text !== text.trimStart(), text !== text.trimEnd()].join();
const formsOf = (text) => text.split(' | ').length;
const words = (text) => text.replace(/\{\w+\}/g, '').match(/\p{L}{2,}/gu);

const counts = Array.from({ length: 200 }, (_, count) => count);
/** How many forms a counted text has in the language. */
const formsIn = (code) => 1 + Math.max(...counts.map(languageOf(code).formOf));
/** Which numbers take its first form: one alone in English, none as well in French, 21 as well in Russian. */
const firstFormOf = (code) => counts.filter((count) => languageOf(code).formOf(count) === 0);

/** A form that says "1" itself, or says nothing of how many, is wrong for other numbers. */
function saysOneOfMany(code, text) {
  const [first, ...others] = text.split(' | ');
  const hasNumber = first.includes('{count}') || !others.some((form) => form.includes('{count}'));
  const [taking, most] = [firstFormOf(code), Math.max(...firstFormOf(code))];
  return !hasNumber && (most > 1 || (taking.length > 1 && /\b1\b/.test(first)));
}

/** Every word of it stands among those that the language writes as English does. */
const isAlike = (text, alike) => (words(text) ?? []).every((word) => alike.has(word.toLowerCase()));
const wordsOf = (texts) => new Set(texts.flatMap((text) => words(text.toLowerCase()) ?? []));

function faultOf(code, key, text, english, alike) {
  if (filterNames.test(key) && text !== english) return 'must stay as in English';
  if (code !== 'en' && text === english && !filterNames.test(key) && !isAlike(text, alike))
    return 'still English';
  if (placeholders(text) !== placeholders(english)) return 'other places than in English';
  // One form does where a word never changes.
  if (![1, formsIn(code)].includes(formsOf(text))) return `${formsOf(text)} forms, not ${formsIn(code)}`;
  if (saysOneOfMany(code, text)) return 'no {count} in the first form';
  if (edges(text) !== edges(english)) return 'lost or added blanks at an end';
  if (text === key && /[a-z][A-Z_]/.test(key)) return 'named like its key';
  return undefined;
}

const quoted = (text) => `“${text}”`;

export function textFaults(code) {
  const alike = wordsOf([...alikeEverywhere, ...(partOf(code, 'words')?.alike ?? [])]);
  const home = new Map();
  return namesIn('texts')
    .filter((file) => file !== 'texts/index')
    .flatMap((file) => {
      const [own, english] = [partOf(code, file), partOf('en', file)];
      // A file that is not there is told of as a whole.
      if (!own) return [];
      const twice = Object.keys(own).filter((key) => home.has(key));
      Object.keys(own).forEach((key) => home.set(key, file));
      const ofText = Object.keys(english).map((key) => {
        if (!own[key]) return `${key}: missing, English ${quoted(english[key])}`;
        const fault = faultOf(code, key, own[key], english[key], alike);
        return fault && `${key}: ${fault}: ${quoted(own[key])}, English ${quoted(english[key])}`;
      });
      const faults = [
        ...ofText.filter(Boolean),
        ...Object.keys(own)
          .filter((key) => !(key in english))
          .map((key) => `${key}: not known in English`),
        ...twice.map((key) => `${key}: stands in ${home.get(key)}, too`),
      ];
      return faults.map((fault) => `${file}: ${fault}`);
    });
}

/** Other spellings of English words would hide: "log" in "catalog". */
const saysTerm = (text, term) => new RegExp(`\\b${term}s?\\b`, 'i').test(text);
const digits = (text) => (text.replace(/\{\w+\}/g, '').match(/\d+/g) ?? []).sort().join(' ');
const latinWords = /(?<![\p{L}{])[A-Za-z]{4,}(?![\p{L}}])/gu;
const writesLatin = (code) => !['rs', 'hn', 'ch', 'kr', 'jp'].includes(code);

/** What may be right all the same: for somebody to look at. */
export function textsToLookAt(code) {
  const { terms = {}, alike = [] } = partOf(code, 'words') ?? {};
  const names = wordsOf([...alikeEverywhere, ...alike]);
  const questions = (key, text, english) => {
    const lost = Object.keys(terms).filter(
      (term) => saysTerm(english, term) && !new RegExp(terms[term], 'i').test(text),
    );
    const isShort = english.length <= 20 && !english.includes('{') && !english.includes(' | ');
    const foreign = writesLatin(code)
      ? []
      : (text.match(latinWords) ?? []).filter((word) => !names.has(word.toLowerCase()));
    return [
      digits(text) !== digits(english) && 'other digits',
      isShort && text.length > Math.max(2 * english.length, 14) && 'more than twice as long',
      lost.length > 0 && `without its word for ${lost.join(', ')}`,
      foreign.length > 0 && `English words? ${foreign.join(', ')}`,
    ].filter(Boolean);
  };
  return namesIn('texts').flatMap((file) => {
    const [own, english] = [partOf(code, file), partOf('en', file)];
    if (!own || file === 'texts/index') return [];
    return Object.keys(english)
      .filter((key) => own[key] && !filterNames.test(key))
      .flatMap((key) =>
        questions(key, own[key], english[key]).map(
          (question) => `${file}: ${key}: ${question}: ${quoted(own[key])}, English ${quoted(english[key])}`,
        ),
      );
  });
}
