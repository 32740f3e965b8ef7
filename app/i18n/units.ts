import { computed } from 'mobx';
import { findListText, findLoadedListTexts } from './lists/listTexts';
import { parseNamePairs } from './lists/parseRows';
import { normalizeUnit, translateUnit, parseUnitNames } from './lists/unitNames';
import translations from './translations';

// Records have English units, and some have units as a user typed them. The app shows units in the current
// language: "мг/дл".

const displayUnitNames = computed(() => parseUnitNames(findListText(translations.getLanguage(), 'units')), {
  keepAlive: true,
});

/** Some languages write these for "mcg" and "cal", but they are units of their own, too. */
const sharedUnits = ['µg', 'kcal'];

/** The English name of each translated unit. If two translations are the same, the first one counts. */
const englishUnitNames = computed(
  () =>
    new Map(
      findLoadedListTexts('units')
        .flatMap(parseNamePairs)
        .reverse()
        .filter(([, unit]) => !sharedUnits.includes(unit))
        .map(([name, unit]) => [normalizeUnit(unit), name]),
    ),
  { keepAlive: true },
);

/**
 * Finds a unit's English name in all loaded languages: "mg/dl" for "мг/дл". Returns unknown units
 * unchanged.
 */
export const englishUnit = (unit: string): string => translateUnit(englishUnitNames.get(), unit);

/** Translates a unit to the current language. */
export const displayUnit = (unit: string): string => translateUnit(displayUnitNames.get(), englishUnit(unit));

/**
 * Converts a typed unit to English for records, unless it would then show differently from what was
 * typed.
 */
export function storedUnit(typed: string): string {
  const unit = englishUnit(typed);
  return displayUnit(unit) === typed ? unit : typed;
}
