import type { LazyParts } from '../languageParts';

/** English. Its texts and lists come with the app: they stand in wherever a language has none. */
export default {
  quotes: () => import('./quotes'),
  help: () => import('./help'),
  legal: () => import('./legal'),
  emoji: () => import('./emoji.json'),
  exercises: () => import('./exercises'),
  assessments: () => import('./assessments'),
} satisfies LazyParts;
