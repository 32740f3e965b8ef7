import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

/** Readable once the phone was unlocked since its start: a push may ask for a sign-in while it lies locked. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const secureStorage: SecureStorage = {
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
};
