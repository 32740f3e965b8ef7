import { useMemo } from 'react';
import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, Series } from '@/domain/charts/types';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { ChartTable } from './ChartTable';
import { Plot } from './Plot';
import { categoryName, valuesOn, type DayValue } from './dayWords';
import { ChartSummary } from './ChartSummary';
import { summarize, type Summary } from './summarize';
import { Legend } from './Legend';
import { DayValues } from './DayValues';
import { useShownSeries, type StoredSeriesChoices } from './useShownSeries';
import { useSelectedDay, type SharedDay } from './useSelectedDay';

export interface ChartProps {
  kind: ChartKind;
  data: ChartData;
  units: HistoryUnits;
  /** The height of the plot. The day labels are below it. */
  height?: number;
  /** Shares the selected day with other charts, and aligns the days of charts below each other. */
  shared?: SharedDay;
  /** Stores which series are shown, if another screen continues with the same chart. */
  storedChoices?: StoredSeriesChoices;
  /** Replaces the computed summary. */
  summary?: Summary;
  /** Shows the summary in large type above the chart, and a table with all values below it. */
  hasTable?: boolean;
  /** A remark below the chart. */
  note?: string;
}

/**
 * A chart of logged values as lines, bars or dots. Selecting a day shows its values. Series can be hidden.
 */
export function Chart({
  kind,
  data,
  units,
  height = 180,
  shared,
  storedChoices,
  summary,
  hasTable,
  note,
}: ChartProps) {
  const styles = useStyles();
  const { days, periods, summarySeries, openDay } = data;
  // A second scale would need room at the side, and the days of both charts would no longer align.
  const overlays = shared ? undefined : data.overlays;
  const all = useMemo(() => [...data.series, ...(overlays ?? [])], [data, overlays]);
  const { hasRows, names, shown, show } = useShownSeries(kind, all, storedChoices);
  const selection = useSelectedDay(kind.id, days, shown, shared);
  const { day } = selection;
  const dayValues = day === null ? [] : valuesOn(kind, shown, day, units);
  const fullestDay = useMemo(() => findFullestDay(data, shown), [data, shown]);
  const reservedValues = useMemo(
    () => valuesOn(kind, shown, fullestDay, units),
    [kind, shown, fullestDay, units],
  );
  // Rows have a summary each, so the chart as a whole needs one only if it can be added up.
  const figures = useMemo(() => {
    if (summary) return [summary];
    // Charts by weekday or hour have their summary in the screen's text.
    if (periods) return [];
    const baseSeries = (hasRows ? names : shown).filter(({ overlayStyle }) => !overlayStyle);
    const series = baseSeries.length === names.length ? (summarySeries ?? baseSeries) : baseSeries;
    const summaries = summarize(kind, { days, series, openDay }, units);
    return hasRows && summaries.length > 1 ? [] : summaries;
  }, [summary, kind, days, periods, summarySeries, openDay, hasRows, names, shown, units]);
  const isLarge = hasTable && figures.length > 0;
  /** True if only the name of a touched day stands above the rows. */
  const hasNoSummary = hasRows && figures.length === 0;
  const renderDay = (place: number, values: readonly DayValue[]) => (
    <DayValues
      day={categoryName(data, place)}
      values={hasRows ? [] : values}
      // With a value a day at most, it takes the place of the summary.
      isLarge={isLarge && reservedValues.length === 1}
      hasNames={names.length > 1}
    />
  );
  return (
    <View>
      <View style={[styles.answer, isLarge && styles.large, hasNoSummary && styles.low]}>
        <View style={[styles.summary, day !== null && styles.hidden]}>
          <ChartSummary figures={figures} isSmall={!hasTable} />
        </View>
        {/* Reserves the room for the values of nearly any day, so that touching one moves nothing. */}
        {!hasNoSummary && (
          <View style={[styles.reserved, styles.hidden]}>{renderDay(fullestDay, reservedValues)}</View>
        )}
        {day !== null && (
          <View pointerEvents="none" style={styles.selected}>
            {renderDay(day, dayValues)}
          </View>
        )}
      </View>
      <Plot {...{ kind, data, units, height, hasRows, shown, selection, dayValues }} isAligned={!!shared} />
      <Legend series={names} shown={shown} haveRows={hasRows} onChange={show} />
      {note && (
        <AppText type="note" style={styles.note}>
          {note}
        </AppText>
      )}
      {hasTable && <ChartTable kind={kind} data={{ days, periods, series: all }} units={units} />}
    </View>
  );
}

/** Returns the day whose values need the most room: one with the most series, and with a long name. */
function findFullestDay(data: ChartData, series: readonly Series[]): number {
  const counts = data.days.map(
    (_, day) => series.filter(({ valuesByDay }) => valuesByDay[day].length > 0).length,
  );
  const most = Math.max(...counts);
  // A week has all names of weekdays.
  const fullest = counts.flatMap((count, day) => (count === most ? [day] : [])).slice(-7);
  const lengths = fullest.map((day) => categoryName(data, day).length);
  return fullest[lengths.indexOf(Math.max(...lengths))];
}

const useStyles = themedStyles(({ colors, space }) => ({
  answer: { minHeight: 22, flexDirection: 'row', alignItems: 'flex-start', paddingBottom: space.xs },
  large: { minHeight: 38, paddingBottom: space.s },
  // The name of a touched day also uses the margin above.
  low: { minHeight: space.m, paddingBottom: 0 },
  summary: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.l,
  },
  // In the same place as the summary.
  reserved: { width: '100%', marginLeft: '-100%' },
  // Grows upwards if a day needs more room, and never covers the chart.
  selected: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: '100%',
    paddingBottom: space.xs,
    backgroundColor: colors.card,
  },
  hidden: { opacity: 0 },
  note: { paddingVertical: space.m },
}));
