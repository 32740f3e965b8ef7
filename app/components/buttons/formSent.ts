import { createContext } from 'react';

/**
 * What the main button at the foot of a page or sheet tells after each press, with what the press gave: then the form leads
 * to its first mistake.
 */
export const FormSent = createContext<((sent: unknown) => void) | null>(null);
