/** The points of each option of a question, in the order of the options. */
export type OptionPoints = readonly number[];

/** The numbers 0, 1, … up to `highest`. */
export const zeroTo = (highest: number): OptionPoints =>
  Array.from({ length: highest + 1 }, (_, index) => index);
export const downFrom = (highest: number): OptionPoints => [...zeroTo(highest)].reverse();

/** Gives `questionCount` questions the same points. */
export const repeatPoints = (questionCount: number, points: OptionPoints): OptionPoints[] =>
  Array.from({ length: questionCount }, () => points);

/** Returns the points of all questions, with other points for the questions at these indexes. */
export const withPointsAt = (
  questions: OptionPoints[],
  indexes: readonly number[],
  points: OptionPoints,
): OptionPoints[] => questions.map((current, index) => (indexes.includes(index) ? points : current));
