import { LazyTexts } from './LazyTexts';
import type english from './en/help';

export type HelpTexts = ReturnType<typeof english>;
export type HelpKey = keyof HelpTexts;

/**
 * Questions and their answers. What a control is called comes from the control's own text, so that an answer follows
 * when that changes: each file is asked anew whenever it is shown.
 */
export const helpTexts = new LazyTexts((parts) => parts.help());
