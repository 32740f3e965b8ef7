// Lets this file read the app's own settings.
import 'tsx/cjs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import { flavourConstants } from './app/config/flavourConstants';
import { outsideServices } from './app/config/outsideServices';
import { returnSchemes } from './app/config/returnSchemes';

const { BUNDLE_ID } = flavourConstants;
const { linkDomain } = outsideServices;

/** Shared links open the app on a phone. */
const sharedLinks = {
  ios: { associatedDomains: [`applinks:${linkDomain}`] },
  android: {
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkDomain }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
};
const links = linkDomain ? sharedLinks : undefined;

/** Reminders ring on a muted iPhone. A build that claims this without its maker's permission can't be signed. */
const criticalAlerts = () =>
  process.env.EXPO_PUBLIC_CRITICAL_ALERTS
    ? { 'com.apple.developer.usernotifications.critical-alerts': true }
    : {};

/** app.json, and what depends on the settings of the build. */
export default ({ config }: ConfigContext): Partial<ExpoConfig> => ({
  ...config,
  scheme: [config.scheme ?? [], returnSchemes].flat(),
  ios: {
    ...config.ios,
    bundleIdentifier: BUNDLE_ID,
    entitlements: { ...config.ios?.entitlements, ...criticalAlerts() },
    ...links?.ios,
  },
  android: {
    ...config.android,
    package: BUNDLE_ID,
    // Without it there are no push messages on Android.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    ...links?.android,
  },
});
