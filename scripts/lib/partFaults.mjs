// Compares a language's longer parts with the English ones.
import { namesIn, partOf, read } from './languageFiles.mjs';
import { placeholders } from './textFaults.mjs';

/** What two texts must have in common: all but their words. */
function differences(english, own, place) {
  if (own === undefined || own === '') return [`${place} is missing`];
  if (english === null || typeof english !== 'object') return [];
  if (Array.isArray(english) && english.length !== own.length)
    return [`${place} has ${own.length}, not ${english.length}`];
  const unknown = Object.keys(own).filter((key) => !(key in english));
  return [
    ...Object.keys(english).flatMap((key) =>
      differences(english[key], own[key], `${place}${place && ' › '}${key}`),
    ),
    ...unknown.map((key) => `${place}${place && ' › '}${key} is not known in English`),
  ];
}

function exerciseFaults(code) {
  const own = partOf(code, 'exercises');
  return own ? differences(partOf('en', 'exercises'), own, '').map((fault) => `exercises: ${fault}`) : [];
}

/** A question may say its options itself, or leave them to all. */
function assessmentFaults(code, file) {
  const own = partOf(code, file);
  if (!own) return [];
  const { questionIn } = read('app/i18n/assessments.ts');
  const shape = ({ questions, others, forms, ...rest }) => ({
    forms: forms?.length,
    questions: [questions, others ?? []].map((all, form) =>
      all.map((_, place) => questionIn({ questions, others, ...rest }, form, place).options?.length ?? 0),
    ),
  });
  const [english, ours] = [shape(partOf('en', file)), shape(own)];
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
  const said = [...own.questions, ...(own.others ?? [])].map((one) => JSON.stringify(one));
  faults.push(
    ...said
      .filter((one, place) => !own.others && said.indexOf(one) !== place)
      .map((one) => `asked twice: ${one}`),
  );
  return faults.map((fault) => `${file}: ${fault}`);
}

/** A phone's widget has room for this much. */
const longestQuote = 140;
const fewestQuotes = 12;

function quoteFaults(code) {
  const own = partOf(code, 'quotes');
  if (!own) return [];
  const all = Object.values(own).flat();
  return [
    ...Object.keys(partOf('en', 'quotes'))
      .filter((list) => (own[list] ?? []).length < fewestQuotes)
      .map((list) => `${list} has ${(own[list] ?? []).length}, not ${fewestQuotes} or more`),
    ...all.filter((text) => text.length > longestQuote).map((text) => `longer than ${longestQuote}: ${text}`),
    ...all
      .filter((text) => !text || text !== text.trim())
      .map((text) => `empty, or with blanks at an end: “${text}”`),
    ...all.filter((text, place) => all.indexOf(text) !== place).map((text) => `stands twice: ${text}`),
  ].map((fault) => `quotes: ${fault}`);
}

/** Answers name controls by the controls' own texts: each has to name the same ones as in English. */
function helpFaults(code) {
  const own = partOf(code, 'help');
  if (!own) return [];
  const { default: translations, addTexts } = read('app/i18n/translations.ts');
  const keys = Object.keys(partOf('en', 'texts/index'));
  addTexts('en', Object.fromEntries(keys.map((key) => [key, `{${key}}`])));
  translations.setLanguage('en');
  const [english, ours] = [partOf('en', 'help')(), own()];
  const others = Object.keys(english).filter(
    (key) => ours[key] && placeholders(ours[key]) !== placeholders(english[key]),
  );
  return [
    ...differences(english, ours, ''),
    ...others.map(
      (key) => `${key} names ${placeholders(ours[key])}, in English ${placeholders(english[key])}`,
    ),
  ].map((fault) => `help: ${fault}`);
}

function legalFaults(code) {
  const own = partOf(code, 'legal');
  const shape = (texts) =>
    Object.fromEntries(
      Object.entries(texts()).map(([page, sections]) => [
        page,
        sections.map(({ heading, paragraphs }) => ({
          [heading ?? 'beginning']: paragraphs.map(() => 'text'),
        })),
      ]),
    );
  return own
    ? differences(shape(partOf('en', 'legal')), shape(own), '').map((fault) => `legal: ${fault}`)
    : [];
}

/** The phone's own files put the texts between such marks. */
const permissionFaults = (code) =>
  Object.entries(partOf(code, 'permissions') ?? {})
    .filter(([, text]) => text.includes('"'))
    .map(([key]) => `permissions: ${key} has a straight quotation mark`);

export const partFaults = (code) => [
  ...namesIn('assessments')
    .filter((file) => file !== 'assessments/index')
    .flatMap((file) => assessmentFaults(code, file)),
  ...exerciseFaults(code),
  ...quoteFaults(code),
  ...helpFaults(code),
  ...legalFaults(code),
  ...permissionFaults(code),
];
