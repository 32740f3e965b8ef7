import type { Id } from '@/domain/records/records';
import type { FactorCategory, KnownFactor } from './catalogue';

export const weatherCategory = 13;
export const moonCategory = 14;

/** The factors of a condition as the weather service words it. The first word that fits decides. */
const conditions: readonly [words: string[], factors: Id[]][] = [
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

/** "MostlyCloudy" is cloudy. */
export function factorsOfCondition(condition: unknown): readonly Id[] {
  const text = typeof condition === 'string' ? condition.toLowerCase() : '';
  return conditions.find(([words]) => words.some((word) => text.includes(word)))?.[1] ?? [];
}

export function factorsOfMoonPhase(phase: unknown): readonly Id[] {
  const text = typeof phase === 'string' ? phase : '';
  return moonPhases
    .filter(([name]) => text.includes(name))
    .map(([, id]) => id)
    .slice(0, 1);
}

interface Brought {
  /** The factors in their new order, those looked for first. */
  data: KnownFactor[];
  chosen: KnownFactor[];
  /** What the service must be told. */
  changed: KnownFactor[];
}

/** Puts factors at the head of their category and offers them, also when somebody had hidden them. */
export function bringForward({ data }: Pick<FactorCategory, 'data'>, ids: readonly Id[]): Brought {
  const isWanted = ({ id, isDeleted }: KnownFactor) => !isDeleted && ids.includes(id);
  const wanted = data.filter(isWanted).reverse();
  if (wanted.length === 0) return { data, chosen: [], changed: [] };
  const ordered = [...wanted, ...data.filter((factor) => !isWanted(factor))].map((factor, position) => ({
    ...factor,
    position,
    enable: factor.enable || isWanted(factor),
  }));
  const before = new Map(data.map((factor) => [factor.id, factor]));
  const changed = ordered.filter(({ id, position, enable }) => {
    const known = before.get(id)!;
    return known.position !== position || known.enable !== enable;
  });
  return { data: ordered, chosen: ordered.filter(isWanted), changed };
}
