/** Whoever writes Japanese or Chinese types sounds first, and then chooses among signs for them. */
export interface Composition {
  /** Calls `onEnd` with the text whenever the signs of a word stand. Returns how to stop. */
  follow(field: unknown, onEnd: (text: string) => void): () => void;
  /** Whether what stands in the field is still being composed. */
  isOpen(field: unknown): boolean;
  /** Whether a key, pressed or let go, chose among signs. It means nothing else then. */
  takesKey(event: unknown): boolean;
}
