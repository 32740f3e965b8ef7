import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** What the phone tells about itself. Unknown texts are empty. */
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
  /** Android's API level. 0 on other systems. */
  get apiLevel() {
    return Device.platformApiLevel ?? 0;
  },
};
