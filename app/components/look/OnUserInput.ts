import { createContext } from 'react';

/**
 * Called by fields and choices when the user enters something. The sheet around them then asks before it
 * closes. A choice may be saved already; typed text never is.
 */
export const OnUserInput = createContext((_what: 'text' | 'choice'): void => undefined);
