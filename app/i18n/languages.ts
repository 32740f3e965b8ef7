import type { LanguageOverrides, LanguageParts } from './languageParts';

export type LanguageCode =
  'en' | 'fr' | 'sp' | 'gr' | 'it' | 'rs' | 'hn' | 'ch' | 'pr' | 'kr' | 'jp' | 'dn' | 'ind' | 'no' | 'fr_ca';

export interface Language {
  code: LanguageCode;
  /** As its speakers call it. */
  name: string;
  /** What phones call it, the part of their tag before the region. Some still use the older codes. */
  deviceCodes: readonly string[];
  /** How dates are written in it. */
  dateLocale: string;
  /** Which of a counted text's forms goes with a number: 0 is the first, "1 item" of "1 item | {count} items". */
  pluralIndex: (count: number) => number;
  /** The least height of a line, in sizes of its letters, where those are taller or denser than Latin ones. */
  lineHeight?: number;
  loadDateLocale?: () => Promise<unknown>;
  /** Its folder holds only what differs from this one. */
  basedOn?: LanguageCode;
  /** All that its folder holds. Absent while nobody has translated it: English is shown. */
  load?: () => Promise<{ default: LanguageParts | LanguageOverrides }>;
  /** Somebody is translating it: nobody can choose it yet. */
  isUnfinished?: boolean;
  /** For years, what was chosen from its lists was recorded in its words. Now it is recorded in English. */
  isInOldRecords?: boolean;
}

const oneIsSingular = (count: number): number => (count === 1 ? 0 : 1);
/** None, and anything below two, is counted like one. */
const belowTwoIsSingular = (count: number): number => (count < 2 ? 0 : 1);
const upToOneIsSingular = (count: number): number => (count <= 1 ? 0 : 1);
/** None is counted like many, and half a one like one. */
const danishPlural = (count: number): number => (count > 0 && count < 2 ? 0 : 1);
const onlyForm = (): number => 0;

/** 1, 21 and 101, then 2 to 4, 22 and 1.5, then all others. */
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
    dateLocale: 'zh-cn',
    pluralIndex: onlyForm,
    lineHeight: 1.45,
    loadDateLocale: () => import('dayjs/locale/zh-cn'),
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

/** The language of a code that came from a record or the service; English for one that we don't speak. */
export const languageOf = (code: string | null | undefined): Language =>
  languages.find((language) => language.code === code) ?? languages[0];

/** The languages whose files somebody needs who speaks this one. */
export function languagesToCache(code: LanguageCode): LanguageCode[] {
  const { basedOn, load, isUnfinished } = languageOf(code);
  const isComplete = code === 'en' || (load && !isUnfinished);
  return [
    ...new Set([...(isComplete ? [] : ['en' as const]), ...(basedOn ? languagesToCache(basedOn) : []), code]),
  ];
}

/** The app's language for a phone's locale, such as "pt-BR" or "de_AT". */
export function languageOfLocale(tag: string): LanguageCode {
  const deviceCode = tag.split(/[-_]/)[0].toLowerCase();
  return languages.find((language) => language.deviceCodes.includes(deviceCode))?.code ?? 'en';
}
