import { sum } from '@/domain/basics/statistics';
import { askedQuestions, findScore, type Answers, type Assessment, type ScorePart } from './index';

export interface Score {
  /** The name of the measurement that stores the score. */
  measurement: string;
  value: number;
  /** The lowest and the highest possible score. */
  range: readonly [number, number];
}

const keepSum = (total: number): number => total;

/** Returns the lowest and the highest possible score. */
function rangeOf({ points }: ScorePart, { toScore = keepSum, range }: Assessment): Score['range'] {
  const limit = (pick: (...numbers: number[]) => number) => toScore(sum(points.map((row) => pick(...row))));
  return range ?? [limit(Math.min), limit(Math.max)];
}

/** Computes one score of a questionnaire from the points of the answers. */
function computeScore(part: ScorePart, assessment: Assessment, answers: Answers): Score {
  const { toScore = keepSum } = assessment;
  const askedIndexes = askedQuestions(assessment, answers);
  return {
    measurement: part.measurement,
    value: toScore(sum(askedIndexes.map((index) => part.points[index][answers[index]!]))),
    range: rangeOf(part, assessment),
  };
}

/** Returns the lowest and the highest possible score for a measurement that stores one. */
export function scoreRange(name: string): Score['range'] | undefined {
  const score = findScore(name);
  return score && rangeOf(score.part, score.assessment);
}

/** Returns the index of the first question without an answer; undefined if all are answered. */
export const findOpenQuestion = (assessment: Assessment, answers: Answers): number | undefined =>
  askedQuestions(assessment, answers).find((index) => answers[index] === undefined);

/** Computes all scores of a questionnaire. Each question that is asked must have an answer. */
export function computeScores(assessment: Assessment, answers: Answers): Score[] {
  const scores = assessment.parts.map((part) => computeScore(part, assessment, answers));
  return assessment.isRanking ? scores.sort((a, b) => b.value - a.value) : scores;
}

/**
 * True if the answer about self-harm isn't "never". The user must then see at once where to get help,
 * whatever the score is.
 */
export const indicatesSelfHarm = ({ selfHarm, parts }: Assessment, answers: Answers): boolean =>
  selfHarm !== undefined && parts[0].points[selfHarm][answers[selfHarm]!] > 0;
