import { useMemo, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useIsTurned } from '@/components/Lengthwise';
import Svg, { G, Line, Text } from 'react-native-svg';
import { themedStyles, useTheme } from '@/components/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, ChartGoal, Series } from '@/domain/charts/types';
import { tickText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logHistory/types';
import translations from '@/i18n/translations';
import { ChartTable } from './ChartTable';
import { dayName, labelOf, valuesOn } from './dayWords';
import { Drawing } from './Drawing';
import { Figures } from './Figures';
import { Ground } from './Ground';
import { inShort } from './inShort';
import { Names } from './Names';
import type { Places } from './paths';
import { valueScale } from './scales';
import { TouchedDay } from './TouchedDay';
import { useTouchedDay, type SharedDay } from './useTouchedDay';

export interface ChartProps {
  kind: ChartKind;
  data: ChartData;
  units: HistoryUnits;
  /** Of the part with the values; the days stand below it. */
  height?: number;
  /** For charts below each other: a touched day is the same in all, and their days stand in line. */
  shared?: SharedDay;
  /** Says above what the days come to, and holds below the same days to read. */
  hasTable?: boolean;
}

const letterWidth = 7;
/** "12:00" */
const longestLabel = 5;
const labelHeight = 26;
/** Half a line of letters stands above the highest value. */
const overhead = 8;

/** What was logged on these days, as lines, bars or dots. A touched day says its values; names can be hidden. */
export function Chart({ kind, data, units, height = 180, shared, hasTable }: ChartProps) {
  const styles = useStyles();
  const isTurned = useIsTurned();
  const [width, setWidth] = useState(0);
  const [hidden, setHidden] = useState<readonly string[]>([]);
  const { days, goals } = data;
  const shown = useMemo(() => withoutHidden(data.series, hidden), [data, hidden]);
  const told = days.flatMap((_, place) => (shown.some((one) => one.days[place].length > 0) ? [place] : []));
  const { day, controls } = useTouchedDay(days, told, shared);
  const said = day === null ? [] : valuesOn(kind, shown, day, units);

  const { y, lines } = useMemo(() => valueScale(kind, shown, goals, height), [kind, shown, goals, height]);
  const labels = lines.map((line) => tickText(kind.unit, line));
  const letters = Math.max(shared ? longestLabel : 0, ...labels.map(({ length }) => length));
  const left = letters * letterWidth + 8;
  const dayWidth = Math.max(0, width - left) / days.length;
  const places = useMemo(
    (): Places => ({ x: (place) => left + (place + 0.5) * dayWidth, y, dayWidth, height }),
    [left, dayWidth, y, height],
  );

  return (
    <View>
      {hasTable && <Figures figures={inShort(kind, { days, series: shown }, units)} />}
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height: overhead + height + labelHeight }}
      >
        {width > 0 && (
          <View
            role="slider"
            aria-label={translations[kind.title]}
            aria-valuemin={0}
            aria-valuemax={days.length - 1}
            aria-valuenow={day ?? 0}
            aria-valuetext={
              day === null
                ? '–'
                : [dayName(days[day]), ...said.map(({ name, text }) => `${name} ${text}`)].join(', ')
            }
            accessible
            tabIndex={0}
            {...controls({ left, dayWidth })}
            style={[styles.days, isTurned && takesAll]}
          >
            <Svg width={width} height={overhead + height + labelHeight} pointerEvents="none" aria-hidden>
              <G y={overhead}>
                <Ground {...{ places, left, width, days, lines, labels }} />
                {day !== null && <TouchedLine x={places.x(day)} height={height} />}
                <Drawing draw={kind.draw} series={shown} places={places} />
                {goals.map((goal) => (
                  <Goal key={goal.name} goal={goal} y={y(goal.value)} left={left} right={width} />
                ))}
              </G>
            </Svg>
          </View>
        )}
        {day !== null && (
          <TouchedDay day={dayName(days[day])} values={said} isLeft={places.x(day) > width / 2} />
        )}
      </View>
      <Names series={data.series} shown={shown} onChange={setHidden} />
      {hasTable && <ChartTable kind={kind} data={data} units={units} />}
    </View>
  );
}

/** Other days may have other names: one of them is always there. */
function withoutHidden(series: readonly Series[], hidden: readonly string[]): readonly Series[] {
  const left = series.filter((one) => !hidden.includes(labelOf(one)));
  return left.length > 0 ? left : series;
}

function TouchedLine({ x, height }: { x: number; height: number }) {
  const { colors } = useTheme();
  return <Line x1={x} x2={x} y1={0} y2={height} stroke={colors.placeholder} strokeWidth={1.5} />;
}

interface GoalProps {
  goal: ChartGoal;
  y: number;
  left: number;
  right: number;
}

function Goal({ goal: { color }, y, left, right }: GoalProps) {
  const { type } = useTheme();
  return (
    <>
      <Line x1={left} x2={right} y1={y} y2={y} stroke={color} strokeWidth={1.5} strokeDasharray="4 5" />
      <Text
        x={right}
        y={y - 5}
        textAnchor="end"
        fill={color}
        fontSize={11}
        fontFamily={type.caption.fontFamily}
      >
        {translations.goal}
      </Text>
    </>
  );
}

// In a browser a finger that goes up or down scrolls the page, and one that goes along the days reads them.
const useStyles = themedStyles(({ radius }) => ({
  days: { borderRadius: radius.field, touchAction: 'pan-y', cursor: 'pointer' } as ViewStyle,
}));
/** Of a turned chart, its days go up and down. */
const takesAll = { touchAction: 'pan-x' } as ViewStyle;
