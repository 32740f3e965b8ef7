import type { LanguageOverrides } from '../languageParts';
import lists from './lists';
import texts from './texts';

/** Canadian French: what differs from French. */
export default { texts, lists } satisfies LanguageOverrides;
