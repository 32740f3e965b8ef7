/** What the phone remembers about asking for a rating. Each value is stored as JSON text. */
export interface RatingState {
  /** The number of starts. */
  times: string;
  /** "true" once the question was answered or dismissed. */
  shown: string;
  rated: string;
}

interface RatingStep {
  isQuestionDue: boolean;
  /** True if the menu has "Rate the app". If missing, the menu doesn't change. */
  isButtonShown?: boolean;
  next?: RatingState;
}

const createState = (times: number): RatingState => ({
  times: String(times),
  shown: 'false',
  rated: 'false',
});

/**
 * Returns whether a start of the app asks for a rating, and the state to store: it asks from the fifth
 * start on, until the question is answered. A stored count of 8 or more never asks.
 */
export function ratingStep(state: RatingState | undefined): RatingStep {
  if (!state) return { isQuestionDue: false, next: createState(1) };
  if (state.shown === 'true') return { isQuestionDue: false };
  const times = Number(state.times);
  if (times >= 8) return { isQuestionDue: false, isButtonShown: false };
  if (times >= 4) return { isQuestionDue: true };
  return { isQuestionDue: false, isButtonShown: times % 2 === 1, next: createState(times + 1) };
}
