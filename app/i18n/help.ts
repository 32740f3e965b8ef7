import { LazyTexts } from './LazyTexts';
import type english from './en/help';

export type HelpTexts = ReturnType<typeof english>;
export type HelpKey = keyof HelpTexts;

/**
 * Questions and answers. Each file is a function, as answers contain the current names of the app's
 * controls.
 */
export const helpTexts = new LazyTexts((parts) => parts.help());
