/** What each option of a question counts, by its place. */
export type Counts = readonly number[];

/** 0 for the first option, 1 for the second, up to the highest. */
export const upTo = (highest: number): Counts => Array.from({ length: highest + 1 }, (_, place) => place);
export const downFrom = (highest: number): Counts => [...upTo(highest)].reverse();

/** So many questions that all count alike. */
export const each = (questions: number, counts: Counts): Counts[] =>
  Array.from({ length: questions }, () => counts);

/** So many questions of which some count in another way, by their places from 0. */
export const except = (questions: Counts[], places: readonly number[], counts: Counts): Counts[] =>
  questions.map((usual, place) => (places.includes(place) ? counts : usual));
