/**
 * Input method composition: in Japanese and Chinese, the user types sounds and then picks characters for
 * them.
 */
export interface Composition {
  /**
   * Calls `onEnd` with the field's text whenever a composition ends. Returns a function that unsubscribes.
   */
  watch(field: unknown, onEnd: (text: string) => void): () => void;
  /** True while the field's text is still being composed. */
  isComposing(field: unknown): boolean;
  /**
   * True if the key event belongs to the input method, such as Enter to accept characters. The app must
   * ignore it.
   */
  isCompositionKey(event: unknown): boolean;
}
