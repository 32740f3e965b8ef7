import type { Series } from './types';

type Named = Pick<Series, 'name' | 'unit'>;

/** "Walking (Steps)". Only series with a unit other than the chart's have one. */
export const nameWithUnit = ({ name, unit }: Named): string => (unit ? `${name} (${unit})` : name);

/** Returns the name. Adds the unit only if another series has the same name. */
export const distinctName = (all: readonly Named[], series: Named): string =>
  all.some((other) => other !== series && other.name === series.name) ? nameWithUnit(series) : series.name;
