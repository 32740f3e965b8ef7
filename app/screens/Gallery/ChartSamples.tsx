import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { LazyChart } from '@/components/charts/LazyChart';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { chartColors } from '@/config/palette';
import { getChartKind, chartKinds, type ChartKind } from '@/domain/charts/chartKinds';
import { assignColors, findPillColors } from '@/domain/charts/colors';
import type { ChartData, Series } from '@/domain/charts/types';
import type { UnitName } from '@/domain/charts/units';
import { addDays } from '@/domain/basics/dates';
import translations from '@/i18n/translations';

const units = { isCelsius: true, weight: 'kg' };

/** The range of sample values for each unit. */
const usualValues: Partial<Record<UnitName, readonly [number, number]>> = {
  times: [0, 4],
  clock: [6, 23],
  percent: [40, 100],
  quality: [1, 5],
  duration: [5, 9.5],
  days: [4, 12],
  weight: [69.2, 71],
  distance: [1, 8],
  degrees: [-8, 4],
  inHg: [29.6, 30.2],
  mmHg: [78, 132],
  kcal: [1500, 2400],
  grams: [20, 90],
  ml: [250, 1800],
  perItem: [36.2, 37.4],
};

const sampleNames = ['Abdominal pain', 'Bloating', 'Headache after a long day at work', 'Nausea'];

type SeriesName = Pick<Series, 'name' | 'color'>;

/**
 * Returns the names and colours of the sample series: those that the chart always has, or `count`
 * made-up ones.
 */
function createSeriesNames({ parts, valueNames }: ChartKind, count: number): SeriesName[] {
  if (parts) return parts.map(({ title, color }) => ({ name: translations[title], color }));
  if (valueNames)
    return valueNames.colors.map(([value, color]) => ({ name: valueNames.nameOf(value), color }));
  return chartColors
    .slice(0, count)
    .map((color, place) => ({ name: sampleNames[place] ?? `Name ${place + 1}`, color }));
}

function createChartData(
  kind: ChartKind,
  length: number,
  count: number,
  isLogged = (_day: number) => true,
): ChartData {
  const days = Array.from({ length }, (_, day) => addDays('2024-05-16', day));
  const [low, high] = usualValues[kind.unit] ?? [1, 9];
  const valueOn = (day: number, place: number) => {
    const value = low + ((high - low) * (1 + Math.sin(day * 1.7 + place * 2.4) * Math.cos(day * 0.31))) / 2;
    return kind.unit === 'times' || kind.unit === 'days' ? Math.round(value) : value;
  };
  const series = createSeriesNames(kind, count).map((name, place, all): Series => {
    // Each day has only one mood.
    const isNamedOn = (day: number) => !kind.valueNames || day % all.length === place;
    return {
      ...name,
      valuesByDay: days.map((_, day) =>
        isLogged(day + place) && isNamedOn(day) ? [valueOn(day, place)] : [],
      ),
    };
  });
  const goals = (kind.parts ?? []).flatMap(({ title, color, goal }) =>
    goal ? [{ name: translations[title], color, value: (2 * low + high) / 3 }] : [],
  );
  return { days, series, goals };
}

/** Creates the sample data of a single day, by hours. */
function createHourlyData(kind: ChartKind): ChartData {
  const data = createChartData(kind, 24, 1, (hour) => hour % 5 === 2);
  return { ...data, days: data.days.map((_, hour) => `2024-05-16 ${String(hour).padStart(2, '0')}`) };
}

const createWhitePillData = () => {
  const medications = [
    { id: 1, stack_id: 1, ele_name: 'White pill', dose_color: '#FFFFFF', tracker_frequency: [] },
  ];
  const color = assignColors(['White pill'], findPillColors(medications)).get('white pill')!;
  const { series, ...data } = createChartData(getChartKind(2), 14, 1);
  return { ...data, series: [{ ...series[0], name: 'White pill', color }] };
};

/** Cases that charts must draw well, such as a single entry, gaps, two months and many names. */
const specialCases: [string, ChartKind, ChartData][] = [
  ['A week', getChartKind(4), createChartData(getChartKind(4), 7, 2)],
  ['One entry', getChartKind(4), createChartData(getChartKind(4), 7, 1, (day) => day === 4)],
  ['Two months with gaps', getChartKind(4), createChartData(getChartKind(4), 62, 1, (day) => day % 13 < 8)],
  [
    'Two months of thirty medications',
    getChartKind(1),
    createChartData(getChartKind(1), 62, 30, (day) => day % 3 > 0),
  ],
  ['One day by the hour', getChartKind(22), createHourlyData(getChartKind(22))],
  ['A winter', getChartKind(28), createChartData(getChartKind(28), 31, 1)],
  ['A white pill', getChartKind(2), createWhitePillData()],
];

function ChartCard({ title, kind, data }: { title: string; kind: ChartKind; data: ChartData }) {
  return (
    <Card padded>
      <AppText type="row">{title}</AppText>
      <LazyChart kind={kind} data={data} units={units} hasTable />
    </Card>
  );
}

/** Sample charts of all kinds. */
export function ChartSamples() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Section title="Charts" />
      {specialCases.slice(0, isOpen ? undefined : 1).map(([title, kind, data]) => (
        <ChartCard key={title} title={title} kind={kind} data={data} />
      ))}
      {isOpen &&
        chartKinds.map((kind) => (
          <ChartCard
            key={kind.id}
            title={`${kind.id} ${translations[kind.title]}`}
            kind={kind}
            data={createChartData(kind, 14, 2)}
          />
        ))}
      <Button kind="quiet" text={isOpen ? 'Fewer charts' : 'All charts'} onPress={() => setOpen(!isOpen)} />
    </>
  );
}
