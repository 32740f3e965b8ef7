import type { ConfigContext, ExpoConfig } from 'expo/config';

/** app.json, and what depends on a setting of the build: shared links open the app on a phone. */
export default function appConfig({ config }: ConfigContext): Partial<ExpoConfig> {
  const host = process.env.EXPO_PUBLIC_LINK_DOMAIN;
  if (!host) return config;
  const sharedLinks = {
    action: 'VIEW',
    autoVerify: true,
    data: [{ scheme: 'https', host }],
    category: ['BROWSABLE', 'DEFAULT'],
  };
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
    android: { ...config.android, intentFilters: [sharedLinks] },
  };
}
