// Compares a language's longer texts with the English ones: exercises, assessments, quotes, help and legal
// texts.
import { listFiles, loadFile, loadModule } from './languageFiles.mjs';
import { listPlaceholders } from './textFaults.mjs';

/** Lists differences in structure between two translations: missing and unknown keys, and other lengths. */
function findDifferences(english, translation, path) {
  if (translation === undefined || translation === '') return [`${path} is missing`];
  if (english === null || typeof english !== 'object') return [];
  if (Array.isArray(english) && english.length !== translation.length)
    return [`${path} has ${translation.length}, not ${english.length}`];
  const unknown = Object.keys(translation).filter((key) => !(key in english));
  return [
    ...Object.keys(english).flatMap((key) =>
      findDifferences(english[key], translation[key], `${path}${path && ' › '}${key}`),
    ),
    ...unknown.map((key) => `${path}${path && ' › '}${key} is not known in English`),
  ];
}

function findExerciseFaults(code) {
  const own = loadFile(code, 'exercises');
  return own
    ? findDifferences(loadFile('en', 'exercises'), own, '').map((fault) => `exercises: ${fault}`)
    : [];
}

/**
 * Compares questions and their numbers of options. A question has its own options, or those of the whole
 * assessment.
 */
function findAssessmentFaults(code, file) {
  const own = loadFile(code, file);
  if (!own) return [];
  const { questionAt } = loadModule('app/i18n/assessments.ts');
  const countOptions = ({ questions, others, forms, ...rest }) => ({
    forms: forms?.length,
    questions: [questions, others ?? []].map((all, form) =>
      all.map((_, place) => questionAt({ questions, others, ...rest }, form, place).options?.length ?? 0),
    ),
  });
  const [english, ours] = [countOptions(loadFile('en', file)), countOptions(own)];
  const faults = english.questions.flatMap((all, form) => {
    if (all.length !== ours.questions[form].length)
      return [`${ours.questions[form].length} questions, not ${all.length}`];
    return all.flatMap((options, place) =>
      options === ours.questions[form][place]
        ? []
        : [`question ${place + 1} has ${ours.questions[form][place]} options, not ${options}`],
    );
  });
  if (english.forms !== ours.forms) faults.push('another number of forms');
  const questionTexts = [...own.questions, ...(own.others ?? [])].map((one) => JSON.stringify(one));
  faults.push(
    ...questionTexts
      .filter((one, place) => !own.others && questionTexts.indexOf(one) !== place)
      .map((one) => `asked twice: ${one}`),
  );
  return faults.map((fault) => `${file}: ${fault}`);
}

/** In letters. Longer quotes don't fit a phone's widget. */
const maxQuoteLength = 140;
const minQuotes = 12;

function findQuoteFaults(code) {
  const own = loadFile(code, 'quotes');
  if (!own) return [];
  const all = Object.values(own).flat();
  return [
    ...Object.keys(loadFile('en', 'quotes'))
      .filter((list) => (own[list] ?? []).length < minQuotes)
      .map((list) => `${list} has ${(own[list] ?? []).length}, not ${minQuotes} or more`),
    ...all
      .filter((text) => text.length > maxQuoteLength)
      .map((text) => `longer than ${maxQuoteLength}: ${text}`),
    ...all
      .filter((text) => !text || text !== text.trim())
      .map((text) => `empty, or with blanks at an end: “${text}”`),
    ...all.filter((text, place) => all.indexOf(text) !== place).map((text) => `stands twice: ${text}`),
  ].map((fault) => `quotes: ${fault}`);
}

/**
 * Checks that each help text contains the same names of controls as in English. For that, every text is
 * replaced by its key in braces.
 */
function findHelpFaults(code) {
  const own = loadFile(code, 'help');
  if (!own) return [];
  const { default: translations, addTexts } = loadModule('app/i18n/translations.ts');
  const keys = Object.keys(loadFile('en', 'texts/index'));
  addTexts('en', Object.fromEntries(keys.map((key) => [key, `{${key}}`])));
  translations.setLanguage('en');
  const [english, ours] = [loadFile('en', 'help')(), own()];
  const others = Object.keys(english).filter(
    (key) => ours[key] && listPlaceholders(ours[key]) !== listPlaceholders(english[key]),
  );
  return [
    ...findDifferences(english, ours, ''),
    ...others.map(
      (key) => `${key} names ${listPlaceholders(ours[key])}, in English ${listPlaceholders(english[key])}`,
    ),
  ].map((fault) => `help: ${fault}`);
}

function findLegalFaults(code) {
  const own = loadFile(code, 'legal');
  const countParagraphs = (texts) =>
    Object.fromEntries(
      Object.entries(texts()).map(([page, sections]) => [
        page,
        sections.map(({ heading, paragraphs }) => ({
          [heading ?? 'beginning']: paragraphs.map(() => 'text'),
        })),
      ]),
    );
  return own
    ? findDifferences(countParagraphs(loadFile('en', 'legal')), countParagraphs(own), '').map(
        (fault) => `legal: ${fault}`,
      )
    : [];
}

/** Finds straight quotation marks, which end a text too early in the phones' native files. */
const findPermissionFaults = (code) =>
  Object.entries(loadFile(code, 'permissions') ?? {})
    .filter(([, text]) => text.includes('"'))
    .map(([key]) => `permissions: ${key} has a straight quotation mark`);

export const findPartFaults = (code) => [
  ...listFiles('assessments')
    .filter((file) => file !== 'assessments/index')
    .flatMap((file) => findAssessmentFaults(code, file)),
  ...findExerciseFaults(code),
  ...findQuoteFaults(code),
  ...findHelpFaults(code),
  ...findLegalFaults(code),
  ...findPermissionFaults(code),
];
