/*
 * Checks that each questionnaire's texts fit the scoring, which relies on their order. Every
 * assessment is loaded in both languages, and its questions pass through `questionAt`, so options
 * shared by the whole questionnaire count for each question.
 */
import { assessments, type Assessment } from '@/domain/catalogues/assessments';
import { loadQuestionnaire, questionAt, type Question } from './assessments';

async function loadQuestions(assessment: Assessment, code: string): Promise<Question[][]> {
  const texts = await loadQuestionnaire(assessment.slot, code);
  const forms = texts.others ? [texts.questions, texts.others] : [texts.questions];
  // Two names need a second list of questions, and no names mean one form. The slot is in both
  // arrays only to show in a failure.
  expect([assessment.slot, texts.forms?.length ?? 1]).toEqual([assessment.slot, forms.length]);
  return forms.map((questions, form) => questions.map((_, place) => questionAt(texts, form, place)));
}

/**
 * Returns how many options the scoring expects for each question. Questions about days and scales have a
 * fixed number.
 */
const countOptions = ({ input, parts: [{ points }] }: Assessment): number[] =>
  points.map(({ length }) => ({ days: 5, scale: 0 })[input!] ?? length);

test.each(assessments)(
  'has the questions and options that the scoring of $slot expects, in both languages',
  async (assessment) => {
    const [english, german] = [await loadQuestions(assessment, 'en'), await loadQuestions(assessment, 'gr')];
    for (const forms of [english, german]) {
      for (const questions of forms) {
        // Compares the number of questions too, as there is one count per question.
        expect(questions.map(({ options = [] }) => options.length)).toEqual(countOptions(assessment));
        const questionTexts = questions.map(({ text, options = [] }) => [text, ...options].join('|'));
        // A repeated question means that another one is missing.
        expect(questionTexts.filter((text, place) => questionTexts.indexOf(text) !== place)).toEqual([]);
      }
    }
    // Catches a second form that only one language has.
    expect(german.length).toBe(english.length);
  },
);
