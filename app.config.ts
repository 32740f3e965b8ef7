// Lets this file read the app's own settings.
import 'tsx/cjs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import { flavourConstants } from './app/config/flavourConstants';
import { outsideServices } from './app/config/outsideServices';
import { returnSchemes } from './app/config/returnSchemes';
import { permissionTexts } from './app/i18n/permissions';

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

/** A phone takes the first of its owner's languages that is named here, so English is too. */
const locales = Object.fromEntries(
  Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }]),
);

/** A store refuses a build whose number it has seen. People read the version, which may stay the same. */
const buildNumber = Number(process.env.BUILD_NUMBER ?? 1);

/** app.json, and what depends on the settings of the build. */
const forPhones = (config: Partial<ExpoConfig>): Partial<ExpoConfig> => ({
  ...config,
  scheme: [config.scheme ?? [], returnSchemes].flat(),
  locales,
  ios: {
    ...config.ios,
    infoPlist: { ...config.ios?.infoPlist, ...permissionTexts.en },
    bundleIdentifier: BUNDLE_ID,
    buildNumber: String(buildNumber),
    entitlements: { ...config.ios?.entitlements, ...criticalAlerts() },
    ...links?.ios,
  },
  android: {
    ...config.android,
    package: BUNDLE_ID,
    versionCode: buildNumber,
    // Without it there are no push messages on Android.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    ...links?.android,
  },
});

/** A browser's first download carries these settings: without what is said to phones, it is 4 kB smaller. */
const forBrowser = ({ ios, android, plugins, ...config }: Partial<ExpoConfig>) => config;

export default ({ config }: ConfigContext): Partial<ExpoConfig> =>
  process.env.FOR_BROWSER ? forBrowser(config) : forPhones(config);
