import { createContext } from 'react';

/** Whether the screen around is the one that the person sees. */
export const InFront = createContext(true);
