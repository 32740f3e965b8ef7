import { createContext } from 'react';

/** The account's number of somebody else, on a page of theirs. None of its pictures may stay on this phone. */
export const WhosePage = createContext<number | string | undefined>(undefined);
