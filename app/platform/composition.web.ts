import type { Composition } from './composition.types';

/**
 * True if the composed text can't be searched yet. Phone keyboards compose English words, too, and Korean
 * syllables are readable at once: only Japanese and Chinese have to wait.
 */
const mustWait = (typed: string): boolean =>
  /^(ja|zh)/.test(document.documentElement.lang) || /[\u3040-\u30ff]/.test(typed);

const composingFields = new WeakSet<EventTarget>();
/** Browsers set `isComposing` on keydown only. Remember it for the keyup. */
let wasLastKeyComposing = false;

export const composition: Composition = {
  /** Calls `onEnd` only for texts that couldn't be searched while they were composed. */
  watch(field, onEnd) {
    const input = field as HTMLInputElement;
    const begin = ({ data }: CompositionEvent) => void (mustWait(data) && composingFields.add(input));
    const end = () => composingFields.delete(input) && onEnd(input.value);
    input.addEventListener('compositionupdate', begin);
    input.addEventListener('compositionend', end);
    return () => {
      input.removeEventListener('compositionupdate', begin);
      input.removeEventListener('compositionend', end);
    };
  },
  isComposing: (field) => composingFields.has(field as HTMLInputElement),
  isCompositionKey(event) {
    const { type, isComposing, keyCode } = event as KeyboardEvent;
    if (type === 'keydown') wasLastKeyComposing = isComposing || keyCode === 229;
    return wasLastKeyComposing;
  },
};
