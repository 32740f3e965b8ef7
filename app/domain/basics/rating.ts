/** How far the app has come in asking for a rating; stored with every value as its JSON text. */
export interface RatingState {
  /** Starts counted so far. */
  times: string;
  /** The question was answered or waved away. */
  shown: string;
  rated: string;
}

interface RatingStep {
  isQuestionDue: boolean;
  /** Whether the menu offers to rate; unchanged when left out. */
  isButtonShown?: boolean;
  next?: RatingState;
}

const counted = (times: number): RatingState => ({ times: String(times), shown: 'false', rated: 'false' });

/** What a start of the app means for the question: the first four count, then it is due until it is answered. */
export function ratingStep(state: RatingState | undefined): RatingStep {
  if (!state) return { isQuestionDue: false, next: counted(1) };
  if (state.shown === 'true') return { isQuestionDue: false };
  const times = Number(state.times);
  if (times >= 8) return { isQuestionDue: false, isButtonShown: false };
  if (times >= 4) return { isQuestionDue: true };
  return { isQuestionDue: false, isButtonShown: times % 2 === 1, next: counted(times + 1) };
}
