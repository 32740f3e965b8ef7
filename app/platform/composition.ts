import type { Composition } from './composition.types';

/** A phone's keyboard keeps its keys to itself until a word stands. */
export const composition: Composition = {
  follow: () => () => undefined,
  isOpen: () => false,
  takesKey: () => false,
};
