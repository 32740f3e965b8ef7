import type { Biometrics } from './biometrics.types';

/** A browser does not tell its owner. */
export const biometrics: Biometrics = {
  available: async () => false,
  kind: async () => '',
  authenticate: async () => 'unavailable',
};
