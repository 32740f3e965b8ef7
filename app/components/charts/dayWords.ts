import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, Series } from '@/domain/charts/types';
import { chartValueText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { clockText } from '@/i18n/clock';
import { capitalize, weekdayDateText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';

/** Returns "Friday, 23 December", or "8:00 AM" if the chart shows a single day by hours. */
export const dayName = (day: string): string =>
  day.includes(' ') ? clockText(`${day.slice(11)}:00:00`) : weekdayDateText(day);

/** Returns the name of a day or category in the chart. */
export const categoryName = ({ days, periods }: Pick<ChartData, 'days' | 'periods'>, place: number): string =>
  capitalize(periods ? periods[place].name : dayName(days[place]));

export interface DayValue {
  name: string;
  color: string;
  /** Such as "7", "8:00 AM, 8:00 PM" or "11:10 PM – 6:30 AM". */
  text: string;
}

/** Returns the values of all series on a day. Leaves out series without a value. */
export const valuesOn = (
  { unit, draw }: ChartKind,
  series: readonly Series[],
  place: number,
  units: HistoryUnits,
): DayValue[] =>
  series.flatMap(({ name, color, unit: seriesUnit, overlayStyle, valuesByDay, signs }) => {
    const texts = [...valuesByDay[place]]
      .sort((a, b) => a - b)
      .map(
        (value) =>
          (signs?.[place] ?? '') + chartValueText(overlayStyle?.unit ?? unit, value, units, seriesUnit),
      );
    if (texts.length === 0) return [];
    const isSpan = (overlayStyle?.draw ?? draw) === 'spans';
    return [{ name, color, text: isSpan ? texts.join(' – ') : joinWithCommas([...new Set(texts)]) }];
  });
