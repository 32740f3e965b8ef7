// Allows this file to import TypeScript.
import 'tsx/cjs';
import type { ConfigContext, ExpoConfig } from 'expo/config';
import { flavourConstants } from './app/config/flavourConstants';
import { outsideServices } from './app/config/outsideServices';
import { returnSchemes } from './app/config/returnSchemes';
import { permissionTexts } from './app/i18n/permissions';

const { BUNDLE_ID } = flavourConstants;
const { linkDomain } = outsideServices;

/** Settings that let shared links open the app on phones. */
const linkSettings = {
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
const links = linkDomain ? linkSettings : undefined;

/**
 * Lets reminders ring on muted iPhones. Apple must have approved this for the app, or the build can't be
 * signed.
 */
const criticalAlerts = () =>
  process.env.EXPO_PUBLIC_CRITICAL_ALERTS
    ? { 'com.apple.developer.usernotifications.critical-alerts': true }
    : {};

/** Phones choose the first of the user's languages that is listed here, so English must be listed, too. */
const locales = Object.fromEntries(
  Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }]),
);

/** Stores refuse a build number that was used before. Users see the version, which may stay the same. */
const buildNumber = Number(process.env.BUILD_NUMBER ?? 1);

/** Adds the settings of this build to app.json. */
const createPhoneConfig = (config: Partial<ExpoConfig>): Partial<ExpoConfig> => ({
  ...config,
  scheme: [config.scheme ?? [], returnSchemes].flat(),
  locales,
  ios: {
    ...config.ios,
    infoPlist: { ...config.ios?.infoPlist, ...permissionTexts.en },
    bundleIdentifier: BUNDLE_ID,
    appleTeamId: process.env.APPLE_TEAM_ID,
    buildNumber: String(buildNumber),
    entitlements: { ...config.ios?.entitlements, ...criticalAlerts() },
    ...links?.ios,
  },
  android: {
    ...config.android,
    package: BUNDLE_ID,
    versionCode: buildNumber,
    // Android needs this file for push messages.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    ...links?.android,
  },
});

/** Removes settings for phones: the browser's first download contains the rest, which is 4 kB smaller. */
const createBrowserConfig = ({ ios, android, plugins, ...config }: Partial<ExpoConfig>) => config;

export default ({ config }: ConfigContext): Partial<ExpoConfig> =>
  process.env.FOR_BROWSER ? createBrowserConfig(config) : createPhoneConfig(config);
