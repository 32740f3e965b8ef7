// Compares a language's texts with the English ones, file by file.
import { findLanguage, listFiles, loadFile } from './languageFiles.mjs';

/** Names and units that are the same in every language. */
const sharedWords = [
  ...['ABC', 'ASMR', 'Apple Health', 'Fitbit', 'Health Connect', 'Kalimba', 'Marimba', 'OK', 'PMS', 'Yoga'],
  ...['kcal', 'kg', 'lbs', 'min'],
];

/**
 * Joins a text's placeholders, sorted and each only once, for comparing it with its translation: "{count}
 * {name}".
 */
export const joinPlaceholders = (text) => [...new Set(text.match(/\{\w+\}/g))].sort().join(' ');
/** Describes at which ends a text has blanks, for comparing it with its translation: "true,false". */
const describeEdgeSpaces = (text) => [text !== text.trimStart(), text !== text.trimEnd()].join();
const countForms = (text) => text.split(' | ').length;
const removePlaceholders = (text) => text.replace(/\{\w+\}/g, ' ');
const splitWords = (text) => removePlaceholders(text).match(/\p{L}{2,}/gu);

const counts = Array.from({ length: 200 }, (_, count) => count);
/** Counts the plural forms of a language. */
const countPluralForms = (code) => 1 + Math.max(...counts.map(findLanguage(code).pluralIndex));
/**
 * Lists the numbers that take the first plural form: only 1 in English, 0 and 1 in French, 21, too, in
 * Russian.
 */
const findFirstFormNumbers = (code) => counts.filter((count) => findLanguage(code).pluralIndex(count) === 0);

/**
 * True if the first plural form needs the placeholder `{count}` and lacks it: the form also stands for
 * other numbers than 1.
 */
function lacksCount(code, text) {
  const [first, ...others] = text.split(' | ');
  const hasNumber = first.includes('{count}') || !others.some((form) => form.includes('{count}'));
  const [firstFormNumbers, largestNumber] = [
    findFirstFormNumbers(code),
    Math.max(...findFirstFormNumbers(code)),
  ];
  return !hasNumber && (largestNumber > 1 || (firstFormNumbers.length > 1 && /\b1\b/.test(first)));
}

/** True if the text consists of known words that may stay English. */
const hasOnlyWords = (text, knownWords) =>
  (splitWords(text) ?? []).every((word) => knownWords.has(word.toLowerCase()));
/** Collects the words of these texts in lower case. Single letters don't count. */
const collectWords = (texts) => new Set(texts.flatMap((text) => splitWords(text.toLowerCase()) ?? []));

/** Returns the first fault of a text, or undefined if it has none. */
function findFault(code, key, text, english, knownWords) {
  if (!text) return 'empty';
  if (code !== 'en' && text === english && !hasOnlyWords(text, knownWords)) return 'still English';
  if (joinPlaceholders(text) !== joinPlaceholders(english)) return 'other places than in English';
  // A single form is right for words without a plural.
  if (![1, countPluralForms(code)].includes(countForms(text)))
    return `${countForms(text)} forms, not ${countPluralForms(code)}`;
  if (lacksCount(code, text)) return 'no {count} in the first form';
  if (describeEdgeSpaces(text) !== describeEdgeSpaces(english)) return 'lost or added blanks at an end';
  if (text === key && /[a-z][A-Z_]/.test(key)) return 'named like its key';
  return undefined;
}

const quote = (text) => `“${text}”`;

const listTextFiles = () => listFiles('texts').filter((file) => file !== 'texts/index');

/** Lists the faults of a language's short texts. Missing texts don't count: `findMissingTexts` has them. */
export function findTextFaults(code) {
  const knownWords = collectWords([...sharedWords, ...(loadFile(code, 'words')?.sameAsEnglish ?? [])]);
  const fileByKey = new Map();
  return listTextFiles().flatMap((file) => {
    const [translation, english] = [loadFile(code, file), loadFile('en', file)];
    // A missing file is reported once, not for each text.
    if (!translation) return [];
    const duplicates = Object.keys(translation)
      .filter((key) => fileByKey.has(key))
      .map((key) => `${key}: stands in ${fileByKey.get(key)}, too`);
    Object.keys(translation).forEach((key) => fileByKey.set(key, file));
    const textFaults = Object.keys(english).map((key) => {
      const fault = key in translation && findFault(code, key, translation[key], english[key], knownWords);
      return fault && `${key}: ${fault}: ${quote(translation[key])}, English ${quote(english[key])}`;
    });
    const faults = [
      ...textFaults.filter(Boolean),
      ...Object.keys(translation)
        .filter((key) => !(key in english))
        .map((key) => `${key}: not known in English`),
      ...duplicates,
    ];
    return faults.map((fault) => `${file}: ${fault}`);
  });
}

/** Lists texts without a translation. Leaves out files that the language lacks altogether. */
export const findMissingTexts = (code) =>
  [...listTextFiles(), 'permissions'].flatMap((file) => {
    const [translation, english] = [loadFile(code, file), loadFile('en', file)];
    const missing = translation ? Object.keys(english).filter((key) => !(key in translation)) : [];
    return missing.map((key) => `${file}: ${key}: ${quote(english[key])}`);
  });

/**
 * Checks a variant of a language, such as Canadian French, which has only one file with the texts that
 * differ.
 */
export function findVariantFaults(code) {
  const [translation = {}, english] = [loadFile(code, 'texts'), loadFile('en', 'texts/index')];
  const knownWords = collectWords(Object.values(translation));
  return Object.entries(translation).flatMap(([key, text]) => {
    const fault =
      key in english ? findFault(code, key, text, english[key], knownWords) : 'not known in English';
    return fault ? [`texts: ${key}: ${fault}: ${quote(text)}`] : [];
  });
}

/** True if the English text contains the term as a whole word: "log", not "catalog". */
const hasTerm = (text, term) => new RegExp(`\\b${term}s?\\b`, 'i').test(removePlaceholders(text));

/**
 * Joins a text's numbers, sorted and in Latin digits, for comparing it with its translation: "3 12".
 * Reads only the last plural form, as the first may contain "1".
 */
const joinNumbers = (text) =>
  (removePlaceholders(text.split(' | ').at(-1)).match(/\p{Nd}+/gu) ?? [])
    .map((number) => number.replace(/[०-९]/g, (digit) => digit.codePointAt(0) - 0x966))
    .sort()
    .join(' ');

/** The Unicode scripts of languages that don't use Latin letters. */
const writingSystems = {
  rs: 'Cyrillic',
  hn: 'Devanagari',
  ch: 'Han',
  jp: 'Han Hiragana Katakana',
  kr: 'Hangul',
};
const latinWords = /(?<!\p{sc=Latin})\p{sc=Latin}{4,}(?!\p{sc=Latin})/gu;
/** English words that no other language in Latin letters has. */
const englishWords =
  /\b(?:the|your|you|with|this|that|are|what|how|when|from|have|add|choose|please|day|week|which|who)\b/gi;
/** Words that mix Latin and Cyrillic letters. They look right, but a search doesn't find them. */
const mixedWords = /\p{sc=Latin}+\p{sc=Cyrillic}+|\p{sc=Cyrillic}+\p{sc=Latin}+/gu;

/** Finds English words, and letters that the language doesn't use. */
function findForeignWords(code, text, names) {
  const plain = removePlaceholders(text.replace(/<[^>]*>/g, ' '));
  const ownLetters = (writingSystems[code] ?? 'Latin').split(' ').map((script) => `\\p{scx=${script}}`);
  const otherLetters = new RegExp(`[^${ownLetters.join('')}\\p{sc=Latin}\\P{L}µ]+`, 'gu');
  const english = plain.match(writingSystems[code] ? latinWords : englishWords) ?? [];
  const isName = (word) => names.has(word.toLowerCase()) || word === word.toUpperCase();
  return [
    ...english.filter((word) => !isName(word)),
    ...(plain.match(otherLetters) ?? []),
    ...(plain.match(mixedWords) ?? []),
  ];
}

/** Lists texts that may be wrong, for a translator to check. */
export function findDoubtfulTexts(code) {
  const { terms = {}, sameAsEnglish = [] } = loadFile(code, 'words') ?? {};
  const names = collectWords([...sharedWords, ...sameAsEnglish]);
  const findDoubts = (key, text, english) => {
    const missingTerms = Object.keys(terms).filter(
      (term) => hasTerm(english, term) && !new RegExp(terms[term], 'i').test(text),
    );
    const isShort = english.length <= 20 && !english.includes('{') && !english.includes(' | ');
    const foreignWords = findForeignWords(code, text, names);
    return [
      joinNumbers(text) !== joinNumbers(english) && 'other digits',
      isShort && text.length > Math.max(2 * english.length, 14) && 'more than twice as long',
      missingTerms.length > 0 && `without its word for ${missingTerms.join(', ')}`,
      foreignWords.length > 0 && `English words or other letters? ${foreignWords.join(', ')}`,
    ].filter(Boolean);
  };
  return listTextFiles().flatMap((file) => {
    const [translation, english] = [loadFile(code, file), loadFile('en', file)];
    if (!translation) return [];
    return Object.keys(english)
      .filter((key) => translation[key])
      .flatMap((key) =>
        findDoubts(key, translation[key], english[key]).map(
          (question) =>
            `${file}: ${key}: ${question}: ${quote(translation[key])}, English ${quote(english[key])}`,
        ),
      );
  });
}
