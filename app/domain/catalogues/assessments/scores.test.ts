/*
 * Checks questionnaire scoring from fixed answer patterns. An answer is the index of the chosen
 * option, so the helpers build one index per question, and `computeScores` turns these into
 * points, sums and ranges. A table covers the questionnaires with uniform answers, and the tests
 * after it cover special rules, ranking, open questions and the warnings about self-harm and
 * seeing a doctor. Expected numbers are written out by hand, so a changed points table shows up
 * here as a failing row.
 */
import {
  assessments,
  askedQuestions,
  assessmentById,
  countQuestions,
  type Answers,
  type Assessment,
} from './index';
import { findOpenQuestion, indicatesSelfHarm, computeScores } from './scores';

/**
 * The same index can mean different points in different questions, because some questions count in
 * reverse.
 */
const sameAnswers = (assessment: Assessment, answer: number): Answers =>
  Array.from({ length: countQuestions(assessment) }, () => answer);
const valuesOf = (assessment: Assessment, answers: Answers): number[] =>
  computeScores(assessment, answers).map(({ value }) => value);

/** The scores if all questions get their first, second or last answer, and the possible range. */
const examples: [id: number, first: number[], second: number[], last: number[], range: [number, number]][] = [
  [1, [0], [18], [72], [0, 72]],
  [2, [0], [21], [63], [0, 63]],
  [3, [0], [7], [21], [0, 21]],
  [4, [0], [15], [17], [0, 17]],
  [5, [0], [9], [27], [0, 27]],
  [6, [-8], [14], [80], [-44, 116]],
  [7, [0], [20], [80], [0, 80]],
  [8, [14], [20], [26], [10, 30]],
  [9, [10], [20], [50], [10, 50]],
  [10, [10], [0], [0], [0, 10]],
  [11, [0], [13], [156], [0, 156]],
  [12, [28], [21], [0], [0, 28]],
  [13, [24], [22], [18], [0, 42]],
  [14, [0], [13], [39], [0, 39]],
  [15, [0], [10], [20], [0, 20]],
  [16, [0], [0], [8], [0, 8]],
  [17, [0], [8], [24], [0, 24]],
  [18, [10], [20], [40], [10, 40]],
  [20, [0], [15], [90], [0, 90]],
  [21, [25], [20], [0], [0, 25]],
  [22, [0], [5], [460], [0, 460]],
  [23, [23], [17], [17], [0, 40]],
  [24, [0], [70], [0], [0, 210]],
  [25, [0], [55], [165], [0, 165]],
  [26, [0], [10], [30], [0, 30]],
  [27, [0], [1], [10], [0, 10]],
  [28, [189], [143], [51], [0, 240]],
  [29, [0], [22], [132], [0, 132]],
  [30, [0], [10], [100], [0, 100]],
  [31, [0], [23], [92], [0, 92]],
  [32, [100], [60], [10], [10, 100]],
  [33, [6, 6, 6, 6, 6], [6, 6, 6, 6, 6], [6, 6, 6, 6, 6], [0, 12]],
  [34, [25, 46, 71], [50, 92, 142], [75, 138, 213], [25, 75]],
];

// Only the range of the first score is compared. For questionnaire 34 that is 25 to 75, although
// its third score reaches 213.
test.each(examples)('scores questionnaire %i', (id, first, second, last, range) => {
  const assessment = assessmentById(id)!;
  const [{ points }] = assessment.parts;
  expect(valuesOf(assessment, sameAnswers(assessment, 0))).toEqual(first);
  expect(valuesOf(assessment, sameAnswers(assessment, 1))).toEqual(second);
  // Questions can have different numbers of options, so the last index is taken from each row. The
  // last option needn't give the most points: in questionnaire 24 it gives 0, while the range goes
  // up to 210.
  expect(valuesOf(assessment, points.map((row) => row.length - 1))).toEqual(last); // prettier-ignore
  expect(computeScores(assessment, sameAnswers(assessment, 0))[0].range).toEqual(range);
});
// Ids must also be in the same order as in `assessments`, so a new questionnaire needs its row at
// the matching place.
test('tests every questionnaire in the table above', () =>
  expect(examples.map(([id]) => id)).toEqual(assessments.map(({ id }) => id)));

/** The given answers, and 0 for all other questions. */
const answersAt = (assessment: Assessment, given: Record<number, number>): Answers =>
  sameAnswers(assessment, 0).map((answer, index) => given[index] ?? answer);

// Each record maps question indexes to option indexes. For questionnaire 27, 7 + 3/2 + 4/2 is
// 10.5, and a fifth of that is 2.1. For questionnaire 32, answer 1 to question 0 makes question 2
// the one that counts, so the answer to question 1 has no effect.
test.each<[what: string, id: number, given: Record<number, number>, scores: number[]]>([
  ['adds up the entered days', 22, { 0: 12, 4: 3 }, [15]],
  ['counts the last two questions of the scale half', 27, { 0: 7, 4: 3, 5: 4 }, [2.1]],
  ['rounds halves up', 30, { 3: 7 }, [3]],
  ['leaves out questions without points', 29, { 11: 6, 12: 6, 17: 6, 18: 6 }, [12]],
  ['counts the question about the chosen group', 32, { 0: 1, 1: 2, 2: 2 }, [50]],
  ['counts the second statement of some pairs', 23, { 0: 1, 3: 1 }, [23]],
  ['gives "not applicable" no points', 24, { 0: 3, 1: 4 }, [3]],
])('%s', (_, id, given, scores) => {
  const assessment = assessmentById(id)!;
  expect(valuesOf(assessment, answersAt(assessment, given))).toEqual(scores);
});

test('lists the highest score first, and equal scores in their order', () => {
  const love = assessmentById(33)!;
  // Picks the option that gives a point to the fifth part. Questions without such an option yield
  // -1, which becomes 0 to stay a valid index.
  const touch = love.parts[4].points.map((counts) => Math.max(0, counts.indexOf(1)));
  // The 15 characters cut off are "Love Language: ".
  const scores = computeScores(love, touch).map(({ measurement, value }) => [measurement.slice(15), value]);
  expect(scores[0]).toEqual(['Physical Touch', 12]);
  // All five scores are 6 here, so the stable sort must keep the order of the parts.
  expect(computeScores(love, sameAnswers(love, 0))[0].measurement).toBe(
    'Love Language: Words of Affirmation',
  );
});

test('finds the first open question among those that are asked', () => {
  const [phq, kps] = [assessmentById(5)!, assessmentById(32)!];
  expect(findOpenQuestion(phq, [0, 1, undefined, 2])).toBe(2);
  expect(findOpenQuestion(phq, sameAnswers(phq, 0))).toBeUndefined();
  // After answer 2 to question 0, question 3 is asked. The answer to question 1 doesn't close that
  // gap.
  expect([askedQuestions(kps, []), askedQuestions(kps, [2]), findOpenQuestion(kps, [2, 1])]).toEqual([
    [0],
    [0, 3],
    3,
  ]);
});

test('detects self-harm by any answer but "never", whatever the score', () => {
  const asking = assessments.filter(({ selfHarm }) => selfHarm !== undefined);
  expect(asking.map(({ slot }) => slot)).toEqual(['bdi', 'phq', 'bpd']);
  const [bdi, phq, bpd] = asking;
  // In the third questionnaire the first option already gives points, so answering 0 throughout
  // counts as a sign.
  const cases: [Assessment, Answers][] = [[bdi, answersAt(bdi, { 8: 1 })], [phq, answersAt(phq, { 8: 1 })], [bpd, sameAnswers(bpd, 0)]]; // prettier-ignore
  expect(cases.map(([assessment, answers]) => indicatesSelfHarm(assessment, answers))).toEqual([
    true,
    true,
    true,
  ]);
  // Here option 1 of question 1 is the "never" of the third questionnaire. The high answer to
  // question 7 of the second one must not count, as it is next to the decisive question 8.
  const never: Answers[] = [sameAnswers(bdi, 0), answersAt(phq, { 7: 3 }), answersAt(bpd, { 1: 1 })];
  expect(asking.map((assessment, index) => indicatesSelfHarm(assessment, never[index]))).toEqual([
    false,
    false,
    false,
  ]);
});

test('suggests a doctor if signs of bipolar disorder or ADHD are frequent', () => {
  const [asrs, mdq] = [assessmentById(1)!, assessmentById(4)!];
  const signs = (count: number, answer = 1) =>
    Object.fromEntries(Array.from({ length: count }, (_, index) => [index, answer]));
  // Five of the first six signs aren't enough for the first questionnaire, even with the highest
  // answer used here. The other needs seven signs and also answer 2 to question 14.
  const flags = [
    asrs.suggestsDoctor!(sameAnswers(asrs, 2)),
    asrs.suggestsDoctor!(answersAt(asrs, signs(5, 4))),
    asrs.suggestsDoctor!(answersAt(asrs, signs(6, 3))),
    mdq.suggestsDoctor!(answersAt(mdq, { ...signs(6), 13: 1, 14: 2 })),
    mdq.suggestsDoctor!(answersAt(mdq, { ...signs(7), 13: 1, 14: 1 })),
    mdq.suggestsDoctor!(answersAt(mdq, { ...signs(7), 13: 1, 14: 2 })),
  ];
  expect(flags).toEqual([false, false, true, false, false, true]);
});
