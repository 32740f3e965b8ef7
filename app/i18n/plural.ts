import dayjs from 'dayjs';
import { languageOf } from './languages';
import { numberText } from './numbers';
import translations, { fill, isUntranslated, type TextKey } from './translations';

/** Stands between the forms of a counted text. */
export const formSeparator = ' | ';

/** The form that goes with a number, its places still empty. */
export function pluralForm(key: TextKey, count: number): string {
  const text = translations[key];
  const { pluralIndex } = languageOf(isUntranslated(key) ? 'en' : translations.getLanguage());
  const forms = text.split(formSeparator);
  return forms[pluralIndex(count)] ?? forms[forms.length - 1];
}

/**
 * A counted text with its number: plural('plan_items', 3) is "3 items". The text holds as many forms as its language
 * has, "1 item | {count} items", in the order of the language's `formOf`.
 */
export const plural = (key: TextKey, count: number, values: Record<string, string | number> = {}): string =>
  fill(pluralForm(key, count), { ...values, count: numberText(count) });

/** Languages in which "5×" says that it is wrong. */
const languagesWithoutTimesSign = ['ja', 'ko', 'zh-cn'];

/** "5×", "5回": how often. */
export const timesCountText = (count: number): string =>
  languagesWithoutTimesSign.includes(dayjs.locale())
    ? plural('counted_times', count)
    : `${numberText(count)}×`;
