import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** What the phone says of itself; a text is empty where it says nothing. */
export const deviceInfo = {
  platform: Platform.OS as 'ios' | 'android' | 'web',
  brand: Device.brand ?? Device.manufacturer ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  /** Android's API level; 0 elsewhere. */
  apiLevel: Device.platformApiLevel ?? 0,
  appVersion: Constants.expoConfig?.version ?? '',
};
