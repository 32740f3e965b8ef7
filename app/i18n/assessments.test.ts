import { assessments, type Assessment } from '@/domain/catalogues/assessments';
import { loadQuestionnaire, questionAt, type Question } from './assessments';

async function questionsIn(assessment: Assessment, code: string): Promise<Question[][]> {
  const texts = await loadQuestionnaire(assessment.slot, code);
  const forms = texts.others ? [texts.questions, texts.others] : [texts.questions];
  expect([assessment.slot, texts.forms?.length ?? 1]).toEqual([assessment.slot, forms.length]);
  return forms.map((questions, form) => questions.map((_, place) => questionAt(texts, form, place)));
}

/** How many options each question has: those that the scoring counts. Days and scales count by themselves. */
const expected = ({ input, parts: [{ points }] }: Assessment): number[] =>
  points.map(({ length }) => ({ days: 5, scale: 0 })[input!] ?? length);

test.each(assessments)('$slot asks what the scoring counts, in both languages', async (assessment) => {
  const [english, german] = [await questionsIn(assessment, 'en'), await questionsIn(assessment, 'gr')];
  for (const forms of [english, german]) {
    for (const questions of forms) {
      expect(questions.map(({ options = [] }) => options.length)).toEqual(expected(assessment));
      const said = questions.map(({ text, options = [] }) => [text, ...options].join('|'));
      // Asked twice, a question was forgotten.
      expect(said.filter((text, place) => said.indexOf(text) !== place)).toEqual([]);
    }
  }
  expect(german.length).toBe(english.length);
});
