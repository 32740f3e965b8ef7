import { existsSync } from 'node:fs';
import path from 'node:path';
import english from './en/permissions';
import { languages } from './languages';

type Permissions = typeof english;

const toInfoPlistKeys = ({ calendar, ...others }: Permissions) => ({
  NSCalendarsFullAccessUsageDescription: calendar,
  // Before iOS 17
  NSCalendarsUsageDescription: calendar,
  ...others,
});

/** An iPhone tells apart how Chinese is written. */
const iosLanguage = (language: string): string => (language === 'zh' ? 'zh-Hans' : language);

/**
 * Why the app asks for something, by the phone's names for languages and for what is asked. Only the build reads this: it
 * takes the languages whose folders say it.
 */
export const permissionTexts = Object.fromEntries(
  languages.flatMap(({ code, deviceCodes }) => {
    const file = path.join(__dirname, code, 'permissions.ts');
    if (!existsSync(file)) return [];
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- which files there are is only known here
    const translated = (require(file) as { default: Partial<Permissions> }).default;
    const texts = toInfoPlistKeys({ ...english, ...translated });
    return deviceCodes.map((language) => [iosLanguage(language), texts]);
  }),
);
