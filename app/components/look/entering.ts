import { createContext } from 'react';

/**
 * Fields and choices call this when the user enters something, so that the sheet around them isn't closed by accident.
 * A choice may be saved already; typed text never is.
 */
export const Entering = createContext((_what: 'text' | 'choice'): void => undefined);
