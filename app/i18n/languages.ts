import type { LanguageOverrides, LanguageParts } from './languageParts';

export type LanguageCode =
  'en' | 'fr' | 'sp' | 'gr' | 'it' | 'rs' | 'hn' | 'ch' | 'pr' | 'kr' | 'jp' | 'dn' | 'ind' | 'no' | 'fr_ca';

export interface Language {
  code: LanguageCode;
  /** The language's name in the language itself. */
  name: string;
  /** The codes that phones use for the language, without the region. Some phones still use older codes. */
  deviceCodes: readonly string[];
  /**
   * The locale for dates, sorting and numbers, in its shortest form: Android doesn't know "zh-cn", and uses
   * the phone's language instead.
   */
  dateLocale: string;
  /** Returns the index of the plural form for a number: 0 is "1 item" in "1 item | {count} items". */
  pluralIndex: (count: number) => number;
  /**
   * The minimum line height as a multiple of the font size, for scripts that are taller or denser than
   * Latin.
   */
  lineHeight?: number;
  loadDateLocale?: () => Promise<unknown>;
  /** The base language of a variant, whose folder contains only the differences. */
  basedOn?: LanguageCode;
  /** Loads the language's parts. Missing if nobody has translated them yet, which shows English. */
  load?: () => Promise<{ default: LanguageParts | LanguageOverrides }>;
  /** True while the translation is incomplete: users can't choose the language. */
  isUnfinished?: boolean;
  /** True if old records contain names from the language's lists. New records contain the English names. */
  isInOldRecords?: boolean;
}

const oneIsSingular = (count: number): number => (count === 1 ? 0 : 1);
/** 0 and fractions below 2 are singular, too. */
const belowTwoIsSingular = (count: number): number => (count < 2 ? 0 : 1);
const upToOneIsSingular = (count: number): number => (count <= 1 ? 0 : 1);
/** 0 is plural, and fractions below 2 are singular. */
const danishPlural = (count: number): number => (count > 0 && count < 2 ? 0 : 1);
const onlyForm = (): number => 0;

/**
 * The first form is for 1, 21 and 101, the second for 2 to 4, 22 and fractions, the third for all
 * others.
 */
function russianPlural(count: number): number {
  if (!Number.isInteger(count)) return 1;
  const [last, lastTwo] = [count % 10, count % 100];
  if (last === 1 && lastTwo !== 11) return 0;
  return last >= 2 && last <= 4 && (lastTwo < 12 || lastTwo > 14) ? 1 : 2;
}

export const languages: readonly Language[] = [
  {
    code: 'en',
    name: 'English',
    deviceCodes: ['en'],
    dateLocale: 'en',
    pluralIndex: oneIsSingular,
  },
  {
    code: 'fr',
    name: 'Français',
    deviceCodes: ['fr'],
    dateLocale: 'fr',
    pluralIndex: belowTwoIsSingular,
    loadDateLocale: () => import('dayjs/locale/fr'),
    load: () => import('./fr'),
  },
  {
    code: 'fr_ca',
    name: 'Français (Canada)',
    deviceCodes: [],
    dateLocale: 'fr-ca',
    pluralIndex: belowTwoIsSingular,
    basedOn: 'fr',
    loadDateLocale: () => import('dayjs/locale/fr-ca'),
    load: () => import('./fr_ca'),
  },
  {
    code: 'sp',
    name: 'Español',
    deviceCodes: ['es'],
    dateLocale: 'es',
    pluralIndex: oneIsSingular,
    loadDateLocale: () => import('dayjs/locale/es'),
    load: () => import('./sp'),
  },
  {
    code: 'gr',
    name: 'Deutsch',
    deviceCodes: ['de'],
    dateLocale: 'de',
    pluralIndex: oneIsSingular,
    loadDateLocale: () => import('dayjs/locale/de'),
    load: () => import('./gr'),
    isInOldRecords: true,
  },
  {
    code: 'it',
    name: 'Italiano',
    deviceCodes: ['it'],
    dateLocale: 'it',
    pluralIndex: oneIsSingular,
    loadDateLocale: () => import('dayjs/locale/it'),
    load: () => import('./it'),
  },
  {
    code: 'rs',
    name: 'Русский',
    deviceCodes: ['ru'],
    dateLocale: 'ru',
    pluralIndex: russianPlural,
    loadDateLocale: () => import('dayjs/locale/ru'),
    load: () => import('./rs'),
  },
  {
    code: 'hn',
    name: 'हिन्दी',
    deviceCodes: ['hi'],
    dateLocale: 'hi',
    pluralIndex: upToOneIsSingular,
    lineHeight: 1.6,
    loadDateLocale: () => import('dayjs/locale/hi'),
    load: () => import('./hn'),
  },
  {
    code: 'ch',
    name: '中文',
    deviceCodes: ['zh'],
    dateLocale: 'zh',
    pluralIndex: onlyForm,
    lineHeight: 1.45,
    loadDateLocale: () => import('dayjs/locale/zh'),
    load: () => import('./ch'),
  },
  {
    code: 'pr',
    name: 'Português',
    deviceCodes: ['pt'],
    dateLocale: 'pt',
    pluralIndex: belowTwoIsSingular,
    loadDateLocale: () => import('dayjs/locale/pt'),
    load: () => import('./pr'),
  },
  {
    code: 'kr',
    name: '한국어',
    deviceCodes: ['ko'],
    dateLocale: 'ko',
    pluralIndex: onlyForm,
    lineHeight: 1.45,
    loadDateLocale: () => import('dayjs/locale/ko'),
    load: () => import('./kr'),
  },
  {
    code: 'jp',
    name: '日本語',
    deviceCodes: ['ja'],
    dateLocale: 'ja',
    pluralIndex: onlyForm,
    lineHeight: 1.45,
    loadDateLocale: () => import('dayjs/locale/ja'),
    load: () => import('./jp'),
  },
  {
    code: 'dn',
    name: 'Dansk',
    deviceCodes: ['da'],
    dateLocale: 'da',
    pluralIndex: danishPlural,
    loadDateLocale: () => import('dayjs/locale/da'),
    load: () => import('./dn'),
  },
  {
    code: 'ind',
    name: 'Bahasa Indonesia',
    deviceCodes: ['in', 'id'],
    dateLocale: 'id',
    pluralIndex: onlyForm,
    loadDateLocale: () => import('dayjs/locale/id'),
    load: () => import('./ind'),
  },
  {
    code: 'no',
    name: 'Norsk',
    deviceCodes: ['nb', 'nn', 'no'],
    dateLocale: 'nb',
    pluralIndex: oneIsSingular,
    loadDateLocale: () => import('dayjs/locale/nb'),
    load: () => import('./no'),
  },
];

/** Finds a language by its code in a record. Returns English for unknown codes. */
export const languageOf = (code: string | null | undefined): Language =>
  languages.find((language) => language.code === code) ?? languages[0];

/**
 * Lists the languages whose files the browser caches if this one is chosen: the language, its base
 * language, and English if the translation is incomplete.
 */
export function languagesToCache(code: LanguageCode): LanguageCode[] {
  const { basedOn, load, isUnfinished } = languageOf(code);
  const isComplete = code === 'en' || (load && !isUnfinished);
  return [
    ...new Set([...(isComplete ? [] : ['en' as const]), ...(basedOn ? languagesToCache(basedOn) : []), code]),
  ];
}

/**
 * Finds the app's language for a phone's locale, such as "pt-BR" or "de_AT". Ignores the region: "fr-CA"
 * is "fr", because users choose "fr_ca" in the settings.
 */
export function languageOfLocale(tag: string): LanguageCode {
  const deviceCode = tag.split(/[-_]/)[0].toLowerCase();
  return languages.find((language) => language.deviceCodes.includes(deviceCode))?.code ?? 'en';
}
