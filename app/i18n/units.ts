import { computed } from 'mobx';
import { findListText, listTextsInAllLanguages } from './lists/listTexts';
import { parseNamePairs } from './lists/parseRows';
import { normalizeUnit, translateUnit, parseUnitNames } from './lists/unitNames';
import translations from './translations';

// Records have units in English, and some the words in which a person typed them. People read their own: "мг/дл".

const displayUnitNames = computed(() => parseUnitNames(findListText(translations.getLanguage(), 'units')), {
  keepAlive: true,
});

/** What some languages write for "mcg" and "cal" are units of their own, too. */
const sharedUnits = ['µg', 'kcal'];

/** Of several that are written alike the first counts. */
const englishUnitNames = computed(
  () =>
    new Map(
      listTextsInAllLanguages('units')
        .flatMap(parseNamePairs)
        .reverse()
        .filter(([, unit]) => !sharedUnits.includes(unit))
        .map(([name, unit]) => [normalizeUnit(unit), name]),
    ),
  { keepAlive: true },
);

/** "mg/dl" for "мг/дл": what any language that is here calls so. Others stay as they are. */
export const englishUnit = (unit: string): string => translateUnit(englishUnitNames.get(), unit);

/** A unit as the current language writes it. */
export const displayUnit = (unit: string): string => translateUnit(displayUnitNames.get(), englishUnit(unit));

/** A typed unit as records keep it, if it can be shown again just as it was typed. */
export function storedUnit(typed: string): string {
  const unit = englishUnit(typed);
  return displayUnit(unit) === typed ? unit : typed;
}
