import { Children, type ReactNode } from 'react';

/**
 * Gives each text an element of its own in browsers, for users who let them translate the page. A browser then
 * replaces the text nodes, and React would go on changing the replaced ones: "0 of 9 done" would stay.
 */
export function separateTexts(words: ReactNode): ReactNode {
  if (!Array.isArray(words)) return words;
  const pieces = Children.toArray(words);
  const isText = (piece: ReactNode) => typeof piece !== 'object';
  if (pieces.every(isText)) return pieces.join('');
  return pieces.map((piece, place) => (isText(piece) ? <span key={place}>{piece}</span> : piece));
}
