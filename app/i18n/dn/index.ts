/*
 * Bundles the Danish language: texts, lists and search words load with this module, while the
 * remaining parts are functions that import theirs when called.
 */
import type { CompleteLanguage } from '../languageParts';
import lists from './lists';
import searchWords from './searchWords';
import texts from './texts';

/** Danish */
export default {
  texts,
  lists,
  searchWords,
  quotes: () => import('./quotes'),
  help: () => import('./help'),
  legal: () => import('./legal'),
  emoji: () => import('./emoji.json'),
  exercises: () => import('./exercises'),
  assessments: () => import('./assessments'),
} satisfies CompleteLanguage;
