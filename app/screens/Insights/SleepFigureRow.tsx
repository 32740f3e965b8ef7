/*
 * Shows one sleep figure as a row that opens to a chart. The row definition names the figure, its
 * unit and its texts, while the insight supplies the average, the spread and the single nights.
 * The closed row combines a tiny picture of recent nights, a description and the average.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { LazyChart } from '@/components/charts/LazyChart';
import { Accordion } from '@/components/lists/Accordion';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { Icon } from '@/components/look/Icon';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { shortDuration } from '@/domain/basics/durations';
import { chartValueText } from '@/domain/charts/units';
import type { SleepFigure, SleepInsight } from '@/domain/insights/sleep';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import translations, { fill } from '@/i18n/translations';
import { createFigureChart, type FigureRow } from './sleepFigures';

interface SleepFigureRowProps {
  insight: SleepInsight;
  row: FigureRow;
  units: HistoryUnits;
}

/** The row of a figure, with its average. It expands to a chart and an explanation. */
export function SleepFigureRow({ insight, row, units }: SleepFigureRowProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow(minWidthForWeekdays);
  const { kind, data } = useMemo(() => createFigureChart(insight, row), [insight, row]);
  const title = translations[row.title];
  const state = getDescription(insight, row);
  // The average of the row's figure must exist, as the `!` skips the check. Only rows whose figure
  // has an average should be passed in.
  const value = chartValueText(row.unit, insight.average[row.figure]!, units);
  const slept = chartValueText(row.unit, insight.average.slept ?? 0, units);
  // The row already shows the need, so the chart shows the time asleep.
  const answer = row.figure === 'need' ? { figure: slept, words: translations.sleep_need_got } : undefined;
  // Built once and placed in one of two spots: between icon and value, or, on a narrow screen,
  // after them. There, its basis of 100% makes it wrap to a line of its own.
  const words = (
    <View style={[styles.words, isNarrow && styles.below]}>
      <AppText type="row">{title}</AppText>
      <AppText type="note">{state}</AppText>
    </View>
  );
  return (
    <Accordion
      label={[title, state, value].join(', ')}
      headerContent={(isOpen) => (
        <View style={[styles.head, isNarrow && styles.wrapped]}>
          <NightsIcon insight={insight} figure={row.figure} />
          {!isNarrow && words}
          <View style={styles.end}>
            <AppText type="row" color="strong">
              {value}
            </AppText>
            <Icon name={isOpen ? 'up' : 'down'} size={16} color="placeholder" />
          </View>
          {isNarrow && words}
        </View>
      )}
    >
      <LazyChart {...{ kind, data, units, summary: answer }} height={110} />
      <AppText type="note">{translations[row.info]}</AppText>
    </Accordion>
  );
}

/** Returns the text below the figure's name. For bedtime and wake time, it tells how much they vary. */
function getDescription({ spread, count }: SleepInsight, { figure, state }: FigureRow): string {
  if (figure !== 'bed' && figure !== 'up') return translations[state];
  if (count === 1) return translations.sleep_one_night;
  // The spread is in hours: 0.75 becomes 45 minutes. One below half a minute, such as 0.004,
  // rounds to 0 and is described as the same time.
  const minutes = Math.round(60 * (spread[figure] ?? 0));
  return minutes > 0
    ? fill(translations[state], { time: shortDuration(minutes) })
    : translations.sleep_same_time;
}

/**
 * Each night gets a slot of 4, with a bar of 3 and a gap of 1, so the picture is 28 wide.
 */
const nightsDrawn = 7;
const [highest, lowest, width] = [26, 7, 3];

/** A tiny bar chart of the last nights. */
function NightsIcon({ insight: { nights }, figure }: { insight: SleepInsight; figure: SleepFigure }) {
  const styles = useStyles();
  // A night without a value stays in the list as undefined, so it leaves a gap and the others keep
  // their places. Fewer than seven nights fill the picture from the left.
  const values = nights.slice(-nightsDrawn).map((night) => night[figure]);
  // Drops undefined but keeps 0, which a test for falsy values would lose.
  const known = values.flatMap((value) => value ?? []);
  const [low, high] = [Math.min(...known), Math.max(...known)];
  // Scales between the lowest and highest known night, not from 0, so small differences stay
  // visible. With nights of 6 and 8, a 7 gets 7 + 0.5 × 19 = 16.5. If all are equal, the bars have
  // full height, which also avoids dividing by 0.
  const heightOf = (value: number) =>
    high > low ? lowest + ((value - low) / (high - low)) * (highest - lowest) : highest;
  return (
    <Tile tracker="sleep">
      <Svg width={nightsDrawn * 4} height={highest}>
        {values.map((value, place) =>
          value === undefined ? null : (
            <Rect
              key={place}
              {...{ x: place * 4, y: highest - heightOf(value), width, height: heightOf(value) }}
              rx={width / 2}
              fill={styles.bar.color}
            />
          ),
        )}
      </Svg>
    </Tile>
  );
}

/**
 * `bar` isn't applied as a style: only its color is read, as the fill of the drawn bars.
 */
const useStyles = themedStyles(({ space, chartColor }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wrapped: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.s },
  words: { flex: 1, gap: 1 },
  end: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  below: { flexBasis: '100%' },
  bar: { color: chartColor('#555de3') },
}));
