import type { Series } from './types';

type Named = Pick<Series, 'name' | 'unit'>;

/** "Walking (Steps)", where the chart's other values are kilometres: without the unit, two have the same name. */
export const nameWithUnit = ({ name, unit }: Named): string => (unit ? `${name} (${unit})` : name);

/** Where the value says the unit anyway: only of two with the same name, the name says it, too. */
export const distinctName = (all: readonly Named[], series: Named): string =>
  all.some((other) => other !== series && other.name === series.name) ? nameWithUnit(series) : series.name;
