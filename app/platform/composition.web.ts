import type { Composition } from './composition.types';

/**
 * Phones' keyboards compose every English word, too, and Korean syllables stand at once: there a search goes along.
 * Japanese and Chinese can't be read before they stand.
 */
const isUnread = (typed: string): boolean =>
  /^(ja|zh)/.test(document.documentElement.lang) || /[\u3040-\u30ff]/.test(typed);

const open = new WeakSet<EventTarget>();
/** A browser says it when a key goes down, and has forgotten when it comes up. */
let lastKeyChose = false;

export const composition: Composition = {
  follow(field, onEnd) {
    const input = field as HTMLInputElement;
    const begin = ({ data }: CompositionEvent) => void (isUnread(data) && open.add(input));
    const end = () => open.delete(input) && onEnd(input.value);
    input.addEventListener('compositionupdate', begin);
    input.addEventListener('compositionend', end);
    return () => {
      input.removeEventListener('compositionupdate', begin);
      input.removeEventListener('compositionend', end);
    };
  },
  isOpen: (field) => open.has(field as HTMLInputElement),
  takesKey(event) {
    const { type, isComposing, keyCode } = event as KeyboardEvent;
    if (type === 'keydown') lastKeyChose = isComposing || keyCode === 229;
    return lastKeyChose;
  },
};
