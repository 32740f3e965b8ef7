// Compares a language's longer texts with the English ones: exercises, assessments, quotes, help and legal
// texts.
import { listFiles, loadFile, loadModule } from './languageFiles.mjs';
import { joinPlaceholders } from './textFaults.mjs';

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

/** Lists texts of exercises that a language lacks, or that English doesn't have. */
function findExerciseFaults(code) {
  const translation = loadFile(code, 'exercises');
  return translation
    ? findDifferences(loadFile('en', 'exercises'), translation, '').map((fault) => `exercises: ${fault}`)
    : [];
}

/**
 * Compares an assessment's numbers of questions and options with the English ones, and finds questions
 * that are asked twice. A question has its own options, or those of the whole assessment.
 */
function findAssessmentFaults(code, file) {
  const translation = loadFile(code, file);
  if (!translation) return [];
  const { questionAt } = loadModule('app/i18n/assessments.ts');
  /**
   * Returns the number of an assessment's forms, and for each form the numbers of options of its
   * questions.
   */
  const countQuestionsAndOptions = ({ questions, others, forms, ...rest }) => ({
    forms: forms?.length,
    questions: [questions, others ?? []].map((all, form) =>
      all.map((_, place) => questionAt({ questions, others, ...rest }, form, place).options?.length ?? 0),
    ),
  });
  const [english, ours] = [
    countQuestionsAndOptions(loadFile('en', file)),
    countQuestionsAndOptions(translation),
  ];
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
  const questionTexts = [...translation.questions, ...(translation.others ?? [])].map((question) =>
    JSON.stringify(question),
  );
  faults.push(
    ...questionTexts
      .filter((text, place) => !translation.others && questionTexts.indexOf(text) !== place)
      .map((text) => `asked twice: ${text}`),
  );
  return faults.map((fault) => `${file}: ${fault}`);
}

/** In letters. Longer quotes don't fit a phone's widget. */
const maxQuoteLength = 140;
const minQuotes = 12;

/** Checks the quotes of the day: enough in each category, each of them once, and none too long. */
function findDailyQuoteFaults(code) {
  const quotes = loadFile(code, 'quotes');
  if (!quotes) return [];
  const allQuotes = Object.values(quotes).flat();
  return [
    ...Object.keys(loadFile('en', 'quotes'))
      .filter((category) => (quotes[category] ?? []).length < minQuotes)
      .map((category) => `${category} has ${(quotes[category] ?? []).length}, not ${minQuotes} or more`),
    ...allQuotes
      .filter((text) => text.length > maxQuoteLength)
      .map((text) => `longer than ${maxQuoteLength}: ${text}`),
    ...allQuotes
      .filter((text) => !text || text !== text.trim())
      .map((text) => `empty, or with blanks at an end: “${text}”`),
    ...allQuotes
      .filter((text, place) => allQuotes.indexOf(text) !== place)
      .map((text) => `stands twice: ${text}`),
  ].map((fault) => `quotes: ${fault}`);
}

/**
 * Checks that a language has the same help texts as English, and that each names the same controls. For
 * that, `translations` has each text's key in braces from then on.
 */
function findHelpFaults(code) {
  const createTexts = loadFile(code, 'help');
  if (!createTexts) return [];
  const { default: translations, addTexts } = loadModule('app/i18n/translations.ts');
  const keys = Object.keys(loadFile('en', 'texts/index'));
  addTexts('en', Object.fromEntries(keys.map((key) => [key, `{${key}}`])));
  translations.setLanguage('en');
  const [english, ours] = [loadFile('en', 'help')(), createTexts()];
  const differing = Object.keys(english).filter(
    (key) => ours[key] && joinPlaceholders(ours[key]) !== joinPlaceholders(english[key]),
  );
  return [
    ...findDifferences(english, ours, ''),
    ...differing.map(
      (key) => `${key} names ${joinPlaceholders(ours[key])}, in English ${joinPlaceholders(english[key])}`,
    ),
  ].map((fault) => `help: ${fault}`);
}

/** Checks that the legal pages have the same sections with as many paragraphs as in English. */
function findLegalFaults(code) {
  const createTexts = loadFile(code, 'legal');
  /** Replaces each paragraph by the same word, so that only their numbers are compared. */
  const createOutline = (createPages) =>
    Object.fromEntries(
      Object.entries(createPages()).map(([page, sections]) => [
        page,
        sections.map(({ heading, paragraphs }) => ({
          [heading ?? 'beginning']: paragraphs.map(() => 'text'),
        })),
      ]),
    );
  return createTexts
    ? findDifferences(createOutline(loadFile('en', 'legal')), createOutline(createTexts), '').map(
        (fault) => `legal: ${fault}`,
      )
    : [];
}

/** Finds straight quotation marks, which end a text too early in the phones' native files. */
const findPermissionFaults = (code) =>
  Object.entries(loadFile(code, 'permissions') ?? {})
    .filter(([, text]) => text.includes('"'))
    .map(([key]) => `permissions: ${key} has a straight quotation mark`);

/** Lists the faults of a language's longer texts. Skips files that the language lacks. */
export const findPartFaults = (code) => [
  ...listFiles('assessments')
    .filter((file) => file !== 'assessments/index')
    .flatMap((file) => findAssessmentFaults(code, file)),
  ...findExerciseFaults(code),
  ...findDailyQuoteFaults(code),
  ...findHelpFaults(code),
  ...findLegalFaults(code),
  ...findPermissionFaults(code),
];
