import { createContext } from 'react';

/**
 * What a field or a choice tells the sheet around it: the person has entered something. A choice may have been stored at
 * once, what is typed never is.
 */
export const Entering = createContext((_what: 'text' | 'choice'): void => undefined);
