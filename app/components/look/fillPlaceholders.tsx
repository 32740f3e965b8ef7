import { Fragment, type ReactNode } from 'react';

/** Fills the placeholders of a translation with elements: "{name} invited you" with a link for `name`. */
export const fillPlaceholders = (text: string, parts: Record<string, ReactNode>): ReactNode[] =>
  text
    .split(/\{(\w+)\}/)
    .map((piece, place) => (place % 2 === 1 ? <Fragment key={place}>{parts[piece]}</Fragment> : piece));
