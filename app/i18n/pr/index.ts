import type { OwnParts } from '../parts';
import lists from './lists';
import texts from './texts';

/** Portuguese */
export default {
  texts,
  lists,
  emoji: () => import('./emoji.json'),
  assessments: () => import('./assessments'),
} satisfies OwnParts;
