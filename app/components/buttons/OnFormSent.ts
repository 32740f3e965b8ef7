import { createContext } from 'react';

/**
 * Called by the main button of a page or sheet with the result of each press. The form then scrolls to its
 * first error.
 */
export const OnFormSent = createContext<((sent: unknown) => void) | null>(null);
