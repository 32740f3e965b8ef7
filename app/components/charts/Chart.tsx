import { useMemo } from 'react';
import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData } from '@/domain/charts/types';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { ChartTable } from './ChartTable';
import { Plot } from './Plot';
import { categoryName, valuesOn } from './dayWords';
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
  return (
    <View>
      <View style={[styles.answer, hasTable && styles.large]}>
        <ChartSummary figures={figures} isSmall={!hasTable} />
        {day !== null && <DayValues day={categoryName(data, day)} values={hasRows ? [] : dayValues} />}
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

const useStyles = themedStyles(({ space }) => ({
  answer: {
    minHeight: 22,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.l,
  },
  note: { paddingVertical: space.m },
  large: { minHeight: 38, paddingBottom: space.s },
}));
