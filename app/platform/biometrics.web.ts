import type { Biometrics } from './biometrics.types';

/** Browsers can't authenticate the user. */
export const biometrics: Biometrics = {
  available: async () => false,
  kind: async () => '',
  authenticate: async () => 'unavailable',
};
