import { createContext } from 'react';

/**
 * True while the surrounding window slides in. Android doesn't open the keyboard for its fields until then.
 */
export const IsWindowOpening = createContext(false);
