import type { Composition } from './composition.types';

/**
 * On phones, Enter only reaches the app when no word is being composed. Lists follow each typed sound, as they do for any
 * other letter.
 */
export const composition: Composition = {
  watch: () => () => undefined,
  isComposing: () => false,
  isCompositionKey: () => false,
};
