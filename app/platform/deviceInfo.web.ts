import Constants from 'expo-constants';

/** A browser names the computer it runs on, and little else. */
export const deviceInfo = {
  platform: 'web' as 'ios' | 'android' | 'web',
  brand: '',
  get model(): string {
    return navigator.platform ?? '';
  },
  systemVersion: '',
  apiLevel: 0,
  appVersion: Constants.expoConfig?.version ?? '',
};
