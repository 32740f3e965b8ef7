import { hasSameMeaning } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';

export const maxNameLength = 100;

/**
 * Returns why a name can't be saved. `otherNames` are without those of deleted items, whose names may be
 * used again.
 */
export function findNameProblem(name: string, otherNames: readonly string[]): string | undefined {
  const typed = name.trim();
  if (!typed) return translations.factor_categories_alert;
  return otherNames.some((other) => hasSameMeaning(other, typed))
    ? fill(translations.already_exist, { name: typed })
    : undefined;
}
