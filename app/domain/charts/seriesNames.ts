import type { Series } from './types';

type Named = Pick<Series, 'name' | 'unit'>;

/** "Walking (Steps)", where the chart's other values are kilometres: without the unit, two have the same name. */
export const labelOf = ({ name, unit }: Named): string => (unit ? `${name} (${unit})` : name);

/** Where the value says the unit anyway: only of two with the same name, the name says it, too. */
export const nameAmong = (all: readonly Named[], one: Named): string =>
  all.some((other) => other !== one && other.name === one.name) ? labelOf(one) : one.name;
