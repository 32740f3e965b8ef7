import type { Composition } from './composition.types';

/** Phones handle composition in the keyboard: the app sees only finished words. */
export const composition: Composition = {
  watch: () => () => undefined,
  isComposing: () => false,
  isCompositionKey: () => false,
};
