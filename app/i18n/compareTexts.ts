import dayjs from 'dayjs';

const collators = new Map<string, Intl.Collator>();

/** Compares texts by the sorting rules of the chosen language, whatever the phone's language. */
export function compareTexts(a: string, b: string): number {
  const language = dayjs.locale();
  if (!collators.has(language)) collators.set(language, new Intl.Collator(language));
  return collators.get(language)!.compare(a, b);
}
