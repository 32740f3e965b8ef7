import { Fragment, type ReactNode } from 'react';

/** A text whose places hold links or coloured words, wherever the language puts them. */
export const filled = (text: string, parts: Record<string, ReactNode>): ReactNode[] =>
  text
    .split(/\{(\w+)\}/)
    .map((piece, place) => <Fragment key={place}>{place % 2 === 1 ? parts[piece] : piece}</Fragment>);
