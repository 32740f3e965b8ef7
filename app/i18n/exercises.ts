import type english from './en/exercises';
import { LazyTexts } from './LazyTexts';

export type ExerciseTexts = typeof english;

/** Fetched when somebody first reads how an exercise is done. Its name comes with the language's lists. */
export const exerciseTexts = new LazyTexts((parts) => parts.exercises());
