import dayjs from 'dayjs';
import { languageOf } from './languages';
import { numberText } from './numbers';
import translations, { fill, isUntranslated, type TextKey } from './translations';

/** Separates the plural forms of a text. */
export const formSeparator = ' | ';

/** Returns the plural form for a number, with its placeholders. */
export function pluralForm(key: TextKey, count: number): string {
  const text = translations[key];
  const { pluralIndex } = languageOf(isUntranslated(key) ? 'en' : translations.getLanguage());
  const forms = text.split(formSeparator);
  return forms[pluralIndex(count)] ?? forms[forms.length - 1];
}

/**
 * Returns a text with a number: plural('plan_items', 3) is "3 items". The text has all forms of its
 * language, "1 item | {count} items", in the order of `pluralIndex`.
 */
export const plural = (key: TextKey, count: number, values: Record<string, string | number> = {}): string =>
  fill(pluralForm(key, count), { ...values, count: numberText(count) });

/** Languages in which "5×" means "wrong". */
const languagesWithoutTimesSign = ['ja', 'ko', 'zh'];

/** "5×" or "5回": how often something happens. */
export const timesCountText = (count: number): string =>
  languagesWithoutTimesSign.includes(dayjs.locale())
    ? plural('counted_times', count)
    : `${numberText(count)}×`;
