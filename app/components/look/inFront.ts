import { createContext } from 'react';

/** False below a screen that another screen covers. Sheets and toasts of a covered screen are hidden. */
export const InFront = createContext(true);
