import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** What the phone says of itself; a text is empty where it says nothing. A browser is asked only when it matters. */
export const deviceInfo = {
  platform: Platform.OS as 'ios' | 'android' | 'web',
  get brand() {
    return Device.brand ?? Device.manufacturer ?? '';
  },
  get model() {
    return Device.modelName ?? '';
  },
  get systemVersion() {
    return Device.osVersion ?? '';
  },
  /** Android's API level; 0 elsewhere. */
  get apiLevel() {
    return Device.platformApiLevel ?? 0;
  },
  appVersion: Constants.expoConfig?.version ?? '',
};
