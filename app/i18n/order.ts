import dayjs from 'dayjs';

const collators = new Map<string, Intl.Collator>();

/** For sorting texts as the chosen language does, whatever the phone's own is. */
export function inOrder(one: string, other: string): number {
  const tag = dayjs.locale();
  if (!collators.has(tag)) collators.set(tag, new Intl.Collator(tag));
  return collators.get(tag)!.compare(one, other);
}
