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

/** iPhones distinguish the scripts of Chinese. */
const iosLanguage = (language: string): string => (language === 'zh' ? 'zh-Hans' : language);

/**
 * The reasons that phones show when the app asks for a permission, by the phones' language codes. Only
 * the build reads them. Languages without a file for this are left out.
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
