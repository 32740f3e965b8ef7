import type { Differences } from '../parts';
import lists from './lists';
import texts from './texts';

/** Canadian French: what differs from French. */
export default { texts, lists } satisfies Differences;
