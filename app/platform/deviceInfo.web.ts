/** Browsers tell only the type of computer. */
export const deviceInfo = {
  platform: 'web' as 'ios' | 'android' | 'web',
  brand: '',
  get model(): string {
    return navigator.platform ?? '';
  },
  systemVersion: '',
  apiLevel: 0,
};
