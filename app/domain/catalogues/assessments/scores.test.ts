import { assessments, askedIn, assessmentById, questionsOf, type Answers, type Assessment } from './index';
import { openQuestion, saysSelfHarm, scoresOf } from './scores';

const all = (assessment: Assessment, answer: number): Answers =>
  Array.from({ length: questionsOf(assessment) }, () => answer);
const valuesOf = (assessment: Assessment, answers: Answers): number[] =>
  scoresOf(assessment, answers).map(({ value }) => value);

/** The scores when each question gets its first, its second and its last answer, and the range. */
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

test.each(examples)('questionnaire %i', (id, first, second, last, range) => {
  const assessment = assessmentById(id)!;
  const [{ counts }] = assessment.parts;
  expect(valuesOf(assessment, all(assessment, 0))).toEqual(first);
  expect(valuesOf(assessment, all(assessment, 1))).toEqual(second);
  expect(valuesOf(assessment, counts.map((row) => row.length - 1))).toEqual(last); // prettier-ignore
  expect(scoresOf(assessment, all(assessment, 0))[0].range).toEqual(range);
});
test('all of them are in the table above', () =>
  expect(examples.map(([id]) => id)).toEqual(assessments.map(({ id }) => id)));

/** Answers at some places, and 0 at all others. */
const some = (assessment: Assessment, given: Record<number, number>): Answers =>
  all(assessment, 0).map((answer, place) => given[place] ?? answer);

test.each<[what: string, id: number, given: Record<number, number>, scores: number[]]>([
  ['days are added as they were typed', 22, { 0: 12, 4: 3 }, [15]],
  ['the last two of the scale count half', 27, { 0: 7, 4: 3, 5: 4 }, [2.1]],
  ['halves are rounded up', 30, { 3: 7 }, [3]],
  ['some questions are no part of the score', 29, { 11: 6, 12: 6, 17: 6, 18: 6 }, [12]],
  ['of three groups the chosen one counts', 32, { 0: 1, 1: 2, 2: 2 }, [50]],
  ['the second of a pair counts at its places', 23, { 0: 1, 3: 1 }, [23]],
  ['what does not apply counts nothing', 24, { 0: 3, 1: 4 }, [3]],
])('%s', (_, id, given, scores) => {
  const assessment = assessmentById(id)!;
  expect(valuesOf(assessment, some(assessment, given))).toEqual(scores);
});

test('what is loved most comes first, and equals keep their order', () => {
  const love = assessmentById(33)!;
  const touch = love.parts[4].counts.map((counts) => Math.max(0, counts.indexOf(1)));
  const scores = scoresOf(love, touch).map(({ measurement, value }) => [measurement.slice(15), value]);
  expect(scores[0]).toEqual(['Physical Touch', 12]);
  expect(scoresOf(love, all(love, 0))[0].measurement).toBe('Love Language: Words of Affirmation');
});

test('nothing is scored before every question that is asked has its answer', () => {
  const [phq, kps] = [assessmentById(5)!, assessmentById(32)!];
  expect(openQuestion(phq, [0, 1, undefined, 2])).toBe(2);
  expect(openQuestion(phq, all(phq, 0))).toBeUndefined();
  expect([askedIn(kps, []), askedIn(kps, [2]), openQuestion(kps, [2, 1])]).toEqual([[0], [0, 3], 3]);
});

test('any answer but "never" about hurting oneself asks for help at once, whatever the score', () => {
  const asking = assessments.filter(({ selfHarm }) => selfHarm !== undefined);
  expect(asking.map(({ slot }) => slot)).toEqual(['bdi', 'phq', 'bpd']);
  const [bdi, phq, bpd] = asking;
  const cases: [Assessment, Answers][] = [[bdi, some(bdi, { 8: 1 })], [phq, some(phq, { 8: 1 })], [bpd, all(bpd, 0)]]; // prettier-ignore
  expect(cases.map(([one, answers]) => saysSelfHarm(one, answers))).toEqual([true, true, true]);
  const never: Answers[] = [all(bdi, 0), some(phq, { 7: 3 }), some(bpd, { 1: 1 })];
  expect(asking.map((one, place) => saysSelfHarm(one, never[place]))).toEqual([false, false, false]);
});

test('many signs at the same time, or attention that is often lost in many ways, are worth a talk with a doctor', () => {
  const [asrs, mdq] = [assessmentById(1)!, assessmentById(4)!];
  const signs = (count: number, answer = 1) =>
    Object.fromEntries(Array.from({ length: count }, (_, place) => [place, answer]));
  const flags = [
    asrs.flags!(all(asrs, 2)),
    asrs.flags!(some(asrs, signs(5, 4))),
    asrs.flags!(some(asrs, signs(6, 3))),
    mdq.flags!(some(mdq, { ...signs(6), 13: 1, 14: 2 })),
    mdq.flags!(some(mdq, { ...signs(7), 13: 1, 14: 1 })),
    mdq.flags!(some(mdq, { ...signs(7), 13: 1, 14: 2 })),
  ];
  expect(flags).toEqual([false, false, true, false, false, true]);
});
