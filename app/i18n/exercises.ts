import type english from './en/exercises';
import { LaterTexts } from './laterTexts';

export type ExerciseTexts = typeof english;

/** Fetched when somebody first reads how an exercise is done. Its name comes with the language's lists. */
export const exerciseTexts = new LaterTexts((parts) => parts.exercises());
