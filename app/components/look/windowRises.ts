import { createContext } from 'react';

/** While true, the window around is on its way up: Android gives its fields no keyboard yet. */
export const WindowRises = createContext(false);
