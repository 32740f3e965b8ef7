import type english from './en/exercises';
import { LazyTexts } from './LazyTexts';

export type ExerciseTexts = typeof english;

/** The instructions of exercises. Their names belong to the language's lists. */
export const exerciseTexts = new LazyTexts((parts) => parts.exercises());
