import { sum } from '@/domain/basics/statistics';
import { askedIn, scoreNamed, type Answers, type Assessment, type ScorePart } from './index';

export interface Score {
  /** The measurement that keeps it. */
  measurement: string;
  value: number;
  /** The lowest and the highest that there is. */
  range: readonly [number, number];
}

const asItIs = (whole: number): number => whole;

function rangeOf({ counts }: ScorePart, { rounded = asItIs, range }: Assessment): Score['range'] {
  const edge = (of: (...numbers: number[]) => number) => rounded(sum(counts.map((row) => of(...row))));
  return range ?? [edge(Math.min), edge(Math.max)];
}

function scoreOf(part: ScorePart, assessment: Assessment, answers: Answers): Score {
  const { rounded = asItIs } = assessment;
  const asked = askedIn(assessment, answers);
  return {
    measurement: part.measurement,
    value: rounded(sum(asked.map((place) => part.counts[place][answers[place]!]))),
    range: rangeOf(part, assessment),
  };
}

/** Of a measurement that keeps a score: the lowest and the highest that there is. */
export function scoreRange(name: string): Score['range'] | undefined {
  const score = scoreNamed(name);
  return score && rangeOf(score.part, score.assessment);
}

/** The first question that is still open. */
export const openQuestion = (assessment: Assessment, answers: Answers): number | undefined =>
  askedIn(assessment, answers).find((place) => answers[place] === undefined);

/** What the answers come to. Each question that is asked must have one. */
export function scoresOf(assessment: Assessment, answers: Answers): Score[] {
  const scores = assessment.parts.map((part) => scoreOf(part, assessment, answers));
  // Those that are equal keep their order.
  return assessment.isRanking ? scores.sort((one, other) => other.value - one.value) : scores;
}

/** The person needs to know now where there is help, whatever the score says. */
export const saysSelfHarm = ({ selfHarm, parts }: Assessment, answers: Answers): boolean =>
  selfHarm !== undefined && parts[0].counts[selfHarm][answers[selfHarm]!] > 0;
