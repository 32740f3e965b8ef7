import type { Id } from '@/domain/records/records';
import type { FactorCategory, CatalogueFactor } from './catalogue';

export const weatherCategoryId = 13;
export const moonCategoryId = 14;

/** The factors of weather conditions. The first row with a word that the condition's name contains wins. */
const conditionFactors: readonly [words: string[], factors: Id[]][] = [
  [['cloud'], [111]],
  [['sunny'], [109]],
  [['hurricane'], [530]],
  [['flurries'], [520]],
  [['sleet'], [521]],
  [['clear'], [514]],
  [['dust'], [513]],
  [['storm'], [513, 120]],
  [['fog'], [515]],
  [['haze'], [516]],
  [
    ['frigid', 'cold', 'wintry'],
    [113, 122],
  ],
  [['smok'], [517]],
  [['snow'], [115, 522]],
  [['hot'], [112, 121]],
  [['breez', 'wind'], [114]],
  [
    ['drizzle', 'rain'],
    [110, 518, 519],
  ],
];

const moonPhases: readonly [name: string, factor: Id][] = [
  ['waxingCrescent', 131],
  ['firstQuarter', 125],
  ['full', 127],
  ['waxingGibbous', 130],
  ['waningGibbous', 129],
  ['thirdQuarter', 128],
  ['waningCrescent', 132],
  ['new', 123],
];

/** Returns the factors of a weather condition: "Cloudy" for "MostlyCloudy". */
export function factorsOfCondition(condition: unknown): readonly Id[] {
  const text = typeof condition === 'string' ? condition.toLowerCase() : '';
  return conditionFactors.find(([words]) => words.some((word) => text.includes(word)))?.[1] ?? [];
}

/** Returns the factor of a moon phase, if the phase is known. */
export function factorsOfMoonPhase(phase: unknown): readonly Id[] {
  const text = typeof phase === 'string' ? phase : '';
  return moonPhases
    .filter(([name]) => text.includes(name))
    .map(([, id]) => id)
    .slice(0, 1);
}

interface MovedFactors {
  /** All factors of the category, in their new order. */
  data: CatalogueFactor[];
  /** The factors with the requested ids. */
  chosen: CatalogueFactor[];
  /** The factors to save, because their position changed or they were disabled. */
  changed: CatalogueFactor[];
}

/**
 * Moves the factors with these ids to the top of their category, in reverse order, and enables them.
 * Deleted factors stay where they are.
 */
export function moveFactorsToTop({ data }: Pick<FactorCategory, 'data'>, ids: readonly Id[]): MovedFactors {
  const isWanted = ({ id, isDeleted }: CatalogueFactor) => !isDeleted && ids.includes(id);
  const wanted = data.filter(isWanted).reverse();
  if (wanted.length === 0) return { data, chosen: [], changed: [] };
  const ordered = [...wanted, ...data.filter((factor) => !isWanted(factor))].map((factor, position) => ({
    ...factor,
    position,
    enable: factor.enable || isWanted(factor),
  }));
  const previous = new Map(data.map((factor) => [factor.id, factor]));
  const changed = ordered.filter(({ id, position, enable }) => {
    const known = previous.get(id)!;
    return known.position !== position || known.enable !== enable;
  });
  return { data: ordered, chosen: ordered.filter(isWanted), changed };
}
