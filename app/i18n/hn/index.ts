import type { OwnParts } from '../parts';
import texts from './texts';

/** Hindi */
export default { texts, emoji: () => import('./emoji.json') } satisfies OwnParts;
