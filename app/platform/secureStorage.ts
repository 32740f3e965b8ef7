import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './secureStorage.types';

/**
 * Readable while the phone is locked, as background pushes may need the sign-in. Only locked between a
 * restart and the first unlock. iPhones don't add it to backups.
 */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStorage: SecureStorage = {
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
};
