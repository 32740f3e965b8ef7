/** The name of this build, and its ids for app stores, systems and sign-in providers. */
export const flavourConstants = {
  APP_NAME: 'Ravelton',
  APP_STORE_ID: process.env.EXPO_PUBLIC_APP_STORE_ID ?? '',
  BUNDLE_ID: process.env.EXPO_PUBLIC_BUNDLE_ID ?? 'com.ravelton.journal',
  CHANNEL_ID: 'ravelton-notifications',
  CHANNEL_NAME: 'Ravelton',
  GOOGLE_IOS_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '',
  GOOGLE_ANDROID_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID ?? '',
} as const;
