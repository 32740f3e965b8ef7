import { hasSameMeaning } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';

export const longestName = 100;

/** What is wrong with a name, in words. That of a removed one is free again: leave it out of the others. */
export function nameProblem(name: string, others: readonly string[]): string | undefined {
  const typed = name.trim();
  if (!typed) return translations.factor_categories_alert;
  return others.some((other) => hasSameMeaning(other, typed))
    ? fill(translations.already_exist, { name: typed })
    : undefined;
}
