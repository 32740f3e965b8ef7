import { createContext } from 'react';

/** False inside a screen that another one covers. Its sheets and toasts are hidden then. */
export const IsScreenShown = createContext(true);
