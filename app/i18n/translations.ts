import dayjs from 'dayjs';
import { observable, runInAction } from 'mobx';
import { type LanguageCode, languageOf, languages } from './languages';
import { addListTexts, findListText } from './lists/listTexts';
import english, { type Texts } from './en/texts';
import { loadLanguageParts } from './languageParts';
import { addSearchWords } from './searchWords';

export type TextKey = keyof Texts;

const textsByLanguage = new Map<LanguageCode, Texts>([['en', english]]);
const current = observable<{ chosen: LanguageCode; code: LanguageCode; texts: Texts }>(
  { chosen: 'en', code: 'en', texts: english },
  {},
  { deep: false },
);

/** Sets the texts of a language. Missing ones show in English. */
export function addTexts(code: LanguageCode, texts: Partial<Texts>): void {
  textsByLanguage.set(code, Object.assign(Object.create(english), texts));
}

/**
 * Loads a language without showing it. `setLanguage` can then show it at once. The app waits for this
 * before the first screen, so that no other language shows for a moment.
 */
export async function loadLanguage(code: string | null | undefined): Promise<void> {
  const language = languageOf(code);
  if (textsByLanguage.has(language.code)) return;
  const [{ texts = {}, lists, searchWords }] = await Promise.all([
    loadLanguageParts(language.code),
    language.loadDateLocale?.(),
  ]);
  if (lists) addListTexts(language.code, lists);
  if (searchWords) addSearchWords(language.code, searchWords);
  addTexts(language.code, texts);
}

/**
 * Loads the lists of the languages that are marked `isInOldRecords`. Old records contain their words, so
 * they are needed in any language.
 */
export async function loadRecordedLanguages(): Promise<void> {
  const missing = languages.filter(
    ({ code, isInOldRecords }) => isInOldRecords && !findListText(code, 'names'),
  );
  for (const { code } of missing) {
    const { lists } = await loadLanguageParts(code);
    if (lists) addListTexts(code, lists);
  }
}

/** Shows the texts and dates of a loaded language, unless another one was chosen since. */
function showLanguage(code: LanguageCode): void {
  const texts = textsByLanguage.get(code);
  if (!texts || current.chosen !== code) return;
  dayjs.locale(languageOf(code).dateLocale);
  runInAction(() => Object.assign(current, { code, texts }));
}

/**
 * Changes the language when its texts are loaded. Until then, everything stays in the former language,
 * also for reading what the user types. If loading fails, the next call tries again.
 */
function setLanguage(code: string | null | undefined): void {
  const chosen = languageOf(code).code;
  runInAction(() => (current.chosen = chosen));
  if (textsByLanguage.has(chosen)) showLanguage(chosen);
  else
    loadLanguage(chosen).then(
      () => showLanguage(chosen),
      () => undefined,
    );
}

const methods = { setLanguage, getLanguage: (): LanguageCode => current.code };

/** The language that the user has chosen. Its texts may still be loading. */
export const chosenLanguage = (): LanguageCode => current.chosen;

/**
 * All texts of the app by their keys, in the current language. Observable: screens update when the
 * language changes.
 */
const translations = new Proxy(methods, {
  get: (own, key) => (key in own ? own[key as keyof typeof own] : current.texts[key as TextKey]),
}) as typeof methods & Readonly<Texts>;
export default translations;

/** True if the text shows in English: that is the current language, or the translation is missing. */
export const isUntranslated = (key: TextKey): boolean =>
  !Object.hasOwn(current.texts, key) || current.texts === english;

/** Fills in a text's placeholders: fill('{count} days', { count: 3 }). */
export const fill = (text: string, values: Record<string, string | number>): string =>
  text.replace(/\{(\w+)\}/g, (place, name) => String(values[name] ?? place));

type NumberedFamily<Key> = Key extends `${infer Name}1` ? Name : never;

/** Lists texts with numbered keys: textsInFamily('careques') returns careques1, careques2 and so on. */
export const textsInFamily = (family: NumberedFamily<TextKey>): string[] =>
  (Object.keys(english) as TextKey[])
    .filter((key) => key.startsWith(family) && /^\d+$/.test(key.slice(family.length)))
    .sort((a, b) => Number(a.slice(family.length)) - Number(b.slice(family.length)))
    .map((key) => translations[key]);
