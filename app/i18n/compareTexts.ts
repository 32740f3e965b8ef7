import dayjs from 'dayjs';

const collators = new Map<string, Intl.Collator>();

/** For sorting texts as the chosen language does, whatever the phone's own is. */
export function compareTexts(a: string, b: string): number {
  const language = dayjs.locale();
  if (!collators.has(language)) collators.set(language, new Intl.Collator(language));
  return collators.get(language)!.compare(a, b);
}
