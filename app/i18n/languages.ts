import type { Differences, OwnParts } from './parts';

export type LanguageCode =
  'en' | 'fr' | 'sp' | 'gr' | 'it' | 'rs' | 'hn' | 'ch' | 'pr' | 'kr' | 'jp' | 'dn' | 'ind' | 'no' | 'fr_ca';

export interface Language {
  code: LanguageCode;
  /** As its speakers call it. */
  name: string;
  /** What phones call it, the part of their tag before the region. Some still use the older codes. */
  onDevice: readonly string[];
  /** How dates are written in it. */
  dateLocale: string;
  /** Which of a counted text's forms goes with a number: 0 is the first, "1 item" of "1 item | {count} items". */
  formOf: (count: number) => number;
  /** The least height of a line, in sizes of its letters, where those are taller or denser than Latin ones. */
  lineHeight?: number;
  loadDates?: () => Promise<unknown>;
  /** Its folder holds only what differs from this one. */
  standsOn?: LanguageCode;
  /** All that its folder holds. Absent while nobody has translated it: English is shown. */
  load?: () => Promise<{ default: OwnParts | Differences }>;
  /** Somebody is translating it: nobody can choose it yet. */
  isUnfinished?: boolean;
  /** For years, what was chosen from its lists was recorded in its words. Now it is recorded in English. */
  wasRecorded?: boolean;
}

const oneOrMore = (count: number): number => (count === 1 ? 0 : 1);
/** None, and anything below two, is counted like one. */
const belowTwo = (count: number): number => (count < 2 ? 0 : 1);
const upToOne = (count: number): number => (count <= 1 ? 0 : 1);
/** None is counted like many, and half a one like one. */
const danish = (count: number): number => (count > 0 && count < 2 ? 0 : 1);
const always = (): number => 0;

/** 1, 21 and 101, then 2 to 4, 22 and 1.5, then all others. */
function russian(count: number): number {
  if (!Number.isInteger(count)) return 1;
  const [last, lastTwo] = [count % 10, count % 100];
  if (last === 1 && lastTwo !== 11) return 0;
  return last >= 2 && last <= 4 && (lastTwo < 12 || lastTwo > 14) ? 1 : 2;
}

export const languages: readonly Language[] = [
  {
    code: 'en',
    name: 'English',
    onDevice: ['en'],
    dateLocale: 'en',
    formOf: oneOrMore,
  },
  {
    code: 'fr',
    name: 'Français',
    onDevice: ['fr'],
    dateLocale: 'fr',
    formOf: belowTwo,
    loadDates: () => import('dayjs/locale/fr'),
    load: () => import('./fr'),
  },
  {
    code: 'fr_ca',
    name: 'Français (Canada)',
    onDevice: [],
    dateLocale: 'fr-ca',
    formOf: belowTwo,
    standsOn: 'fr',
    loadDates: () => import('dayjs/locale/fr-ca'),
    load: () => import('./fr_ca'),
  },
  {
    code: 'sp',
    name: 'Español',
    onDevice: ['es'],
    dateLocale: 'es',
    formOf: oneOrMore,
    loadDates: () => import('dayjs/locale/es'),
    load: () => import('./sp'),
  },
  {
    code: 'gr',
    name: 'Deutsch',
    onDevice: ['de'],
    dateLocale: 'de',
    formOf: oneOrMore,
    loadDates: () => import('dayjs/locale/de'),
    load: () => import('./gr'),
    wasRecorded: true,
  },
  {
    code: 'it',
    name: 'Italiano',
    onDevice: ['it'],
    dateLocale: 'it',
    formOf: oneOrMore,
    loadDates: () => import('dayjs/locale/it'),
    load: () => import('./it'),
  },
  {
    code: 'rs',
    name: 'Русский',
    onDevice: ['ru'],
    dateLocale: 'ru',
    formOf: russian,
    loadDates: () => import('dayjs/locale/ru'),
    load: () => import('./rs'),
  },
  {
    code: 'hn',
    name: 'हिन्दी',
    onDevice: ['hi'],
    dateLocale: 'hi',
    formOf: upToOne,
    lineHeight: 1.6,
    loadDates: () => import('dayjs/locale/hi'),
    load: () => import('./hn'),
  },
  {
    code: 'ch',
    name: '中文',
    onDevice: ['zh'],
    dateLocale: 'zh-cn',
    formOf: always,
    lineHeight: 1.45,
    loadDates: () => import('dayjs/locale/zh-cn'),
    load: () => import('./ch'),
  },
  {
    code: 'pr',
    name: 'Português',
    onDevice: ['pt'],
    dateLocale: 'pt',
    formOf: belowTwo,
    loadDates: () => import('dayjs/locale/pt'),
    load: () => import('./pr'),
  },
  {
    code: 'kr',
    name: '한국어',
    onDevice: ['ko'],
    dateLocale: 'ko',
    formOf: always,
    lineHeight: 1.45,
    loadDates: () => import('dayjs/locale/ko'),
    load: () => import('./kr'),
  },
  {
    code: 'jp',
    name: '日本語',
    onDevice: ['ja'],
    dateLocale: 'ja',
    formOf: always,
    lineHeight: 1.45,
    loadDates: () => import('dayjs/locale/ja'),
    load: () => import('./jp'),
  },
  {
    code: 'dn',
    name: 'Dansk',
    onDevice: ['da'],
    dateLocale: 'da',
    formOf: danish,
    loadDates: () => import('dayjs/locale/da'),
    load: () => import('./dn'),
  },
  {
    code: 'ind',
    name: 'Bahasa Indonesia',
    onDevice: ['in', 'id'],
    dateLocale: 'id',
    formOf: always,
    loadDates: () => import('dayjs/locale/id'),
    load: () => import('./ind'),
  },
  {
    code: 'no',
    name: 'Norsk',
    onDevice: ['nb', 'nn', 'no'],
    dateLocale: 'nb',
    formOf: oneOrMore,
    loadDates: () => import('dayjs/locale/nb'),
    load: () => import('./no'),
  },
];

/** The language of a code that came from a record or the service; English for one that we don't speak. */
export const languageOf = (code: string | null | undefined): Language =>
  languages.find((language) => language.code === code) ?? languages[0];

/** The languages whose files somebody needs who speaks this one. */
export function languagesBehind(code: LanguageCode): LanguageCode[] {
  const { standsOn, load, isUnfinished } = languageOf(code);
  const whole = code === 'en' || (load && !isUnfinished);
  return [
    ...new Set([...(whole ? [] : ['en' as const]), ...(standsOn ? languagesBehind(standsOn) : []), code]),
  ];
}

/** The app's language for a phone's locale, such as "pt-BR" or "de_AT". */
export function languageOfDevice(tag: string): LanguageCode {
  const spoken = tag.split(/[-_]/)[0].toLowerCase();
  return languages.find((language) => language.onDevice.includes(spoken))?.code ?? 'en';
}
