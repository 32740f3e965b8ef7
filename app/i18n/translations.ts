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

/** Gives a language its texts. Where it has none, English stands in. */
export function addTexts(code: LanguageCode, texts: Partial<Texts>): void {
  textsByLanguage.set(code, Object.assign(Object.create(english), texts));
}

/** Fetches what a language needs; awaited before the first screen, so that no other language flashes by. */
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

/** What the lists of a language say tells what its words in older records mean, also to somebody who reads another one. */
export async function loadRecordedLanguages(): Promise<void> {
  const missing = languages.filter(
    ({ code, isInOldRecords }) => isInOldRecords && !findListText(code, 'names'),
  );
  for (const { code } of missing) {
    const { lists } = await loadLanguageParts(code);
    if (lists) addListTexts(code, lists);
  }
}

/** Shows the language's texts and dates, unless another one has been chosen since. */
function showLanguage(code: LanguageCode): void {
  const texts = textsByLanguage.get(code);
  if (!texts || current.chosen !== code) return;
  dayjs.locale(languageOf(code).dateLocale);
  runInAction(() => Object.assign(current, { code, texts }));
}

/**
 * Changes the language as soon as its texts are there. Until then the former one stays as a whole: what somebody types
 * is still in its words. If the texts can't be fetched, the next call tries again.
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

/** What the person wants. Its texts may still be on their way. */
export const chosenLanguage = (): LanguageCode => current.chosen;

/** Every text of the app, by its key, in the current language. Screens that read one are redrawn when it changes. */
const translations = new Proxy(methods, {
  get: (own, key) => (key in own ? own[key as keyof typeof own] : current.texts[key as TextKey]),
}) as typeof methods & Readonly<Texts>;
export default translations;

/** Whether nobody has translated the text: English is shown. */
export const isUntranslated = (key: TextKey): boolean =>
  !Object.hasOwn(current.texts, key) || current.texts === english;

/** Puts values into a text's places: fill('{count} days', { count: 3 }). */
export const fill = (text: string, values: Record<string, string | number>): string =>
  text.replace(/\{(\w+)\}/g, (place, name) => String(values[name] ?? place));

type NumberedFamily<Key> = Key extends `${infer Name}1` ? Name : never;

/** The texts of a numbered family, in order: textsOf('careques') are careques1, careques2 and so on. */
export const textsInFamily = (family: NumberedFamily<TextKey>): string[] =>
  (Object.keys(english) as TextKey[])
    .filter((key) => key.startsWith(family) && /^\d+$/.test(key.slice(family.length)))
    .sort((a, b) => Number(a.slice(family.length)) - Number(b.slice(family.length)))
    .map((key) => translations[key]);
