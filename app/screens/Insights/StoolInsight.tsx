import { observer } from 'mobx-react';
import { useMemo, useState } from 'react';
import { Tabs } from '@/components/buttons/Tabs';
import { LazyChart } from '@/components/charts/LazyChart';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { useTheme } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { StoolPicture } from '@/components/pictures/StoolPicture';
import { trackerColors } from '@/config/palette';
import { weekdaysInOrder } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import { stoolColors } from '@/domain/basics/sharedConstants';
import { percentOf, sum } from '@/domain/basics/statistics';
import { percentText, valueText } from '@/domain/charts/units';
import { stoolForms } from '@/domain/charts/words';
import {
  stoolInsight,
  stoolValues,
  type StoolInsight as Insight,
  type UsualHours,
} from '@/domain/insights/stools';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { noMovement, stoolSize, stoolType } from '@/domain/logKinds/stool';
import { titled } from '@/i18n/punctuation';
import translations, { fill, textsOf } from '@/i18n/translations';
import { Answer } from './Answer';
import { CountedWords } from './CountedWords';
import { groupChart, groupWords, hourText } from './groupChart';
import { InsightFrame, useReport } from './InsightFrame';
import { daysBefore, useCountedDays } from './useCountedDays';
import { ShareBar } from './ShareBar';
import { ShareColumns } from './ShareColumns';
import { timesText } from '@/i18n/plural';

/** What the movements of these days were like, when they were, and how long they took. */
const StoolInsight = observer(({ navigation, route }: ScreenProps<'StoolInsight'>) => {
  const report = useReport(route.params, daysBefore);
  const { entries, units } = report;
  const { inSight: days } = useCountedDays(report);
  const insight = useMemo(() => stoolInsight(entries, days), [entries, days]);
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.stool_insights_title}
      tracker="stool"
      newEntry={translations.stool_insight_log}
      source="stool_insight"
      isEmpty={sum(insight.forms) === 0}
    >
      <Forms insight={insight} />
      {insight.movements > 0 && (
        <>
          <When insight={insight} units={units} />
          <Looks insight={insight} />
          <HowLong insight={insight} />
        </>
      )}
      <CountedWords title={translations.insight_factors} words={insight.factors} inShares />
    </InsightFrame>
  );
});
export default withSharedReports(StoolInsight);

const colorOf = (value: number): string => stoolForms.colors[value - 1][1];

/** "Type 4: Smooth and soft" */
const inWords = (value: number): string =>
  value === noMovement
    ? stoolType(value)
    : fill(translations.stool_insight_type, {
        type: stoolType(value),
        look: textsOf('stool_type_label_')[value - 2],
      });

function Forms({ insight: { forms } }: { insight: Insight }) {
  const { colors, chartColor } = useTheme();
  const all = sum(forms);
  const most = Math.max(...forms);
  const first = stoolValues.filter((_, place) => forms[place] === most);
  // The forms in their order, and last the days without any.
  const columns = [...stoolValues.slice(1), noMovement].map((value) => ({
    name: value === noMovement ? translations.stool_without : String(value - 1),
    label: inWords(value),
    count: forms[value - 1],
    color: chartColor(colorOf(value)),
    picture:
      value === noMovement ? (
        <></>
      ) : (
        <StoolPicture
          form={value - 1}
          color={chartColor(colorOf(value))}
          ground={colors.card}
          edge={chartColor(colorOf(value))}
          size={28}
        />
      ),
  }));
  return (
    <Card padded>
      {first.length === 1 && most < all ? (
        <Answer
          figure={percentText(percentOf(most, all)!)}
          words={inWords(first[0])}
          more={fill(translations.some_of, { count: most, total: all })}
        />
      ) : (
        <Answer figure={timesText(all)} words={first.length === 1 ? inWords(first[0]) : translations.stool} />
      )}
      <ShareColumns columns={columns} />
    </Card>
  );
}

interface WhenProps {
  insight: Insight;
  units: HistoryUnits;
}

/** On which weekdays and at which hours, by form. */
function When({ insight, units }: WhenProps) {
  const [grouping, setGrouping] = useState<'weekday' | 'hour'>('weekday');
  const { movements, usualHours } = insight;
  const isByDay = grouping === 'weekday';
  const aDay = movements > 1 && {
    figure: valueText('rate', insight.aDay!, units),
    words: translations.stool_insight_a_day,
  };
  const { kind, data } = useMemo(() => whenChart(insight, grouping), [insight, grouping]);
  return (
    <Card padded>
      <Tabs
        options={[
          { key: 'weekday', label: translations.by_weekday },
          { key: 'hour', label: translations.by_time_of_day },
        ]}
        value={grouping}
        onChange={setGrouping}
      />
      <LazyChart
        key={grouping}
        {...{ kind, data, units }}
        height={120}
        summary={(isByDay ? aDay : usualHours && mostly(usualHours, movements)) || undefined}
        hasTable
      />
    </Card>
  );
}

/** "12 of 23 between 7:00 AM and 9:00 AM" */
const mostly = ({ from, to, count }: UsualHours, total: number) => ({
  figure: fill(translations.some_of, { count, total }),
  words: fill(translations.stool_insight_usual, { from: hourText(from), to: hourText(to) }),
});

function whenChart({ weekdays, hours }: Insight, grouping: 'weekday' | 'hour') {
  const isByDay = grouping === 'weekday';
  const values = isByDay ? weekdays : hours;
  return groupChart({
    title: isByDay ? 'by_weekday' : 'by_time_of_day',
    tracker: 'stool',
    unit: isByDay ? 'rate' : 'times',
    words: groupWords(grouping, isByDay ? weekdaysInOrder() : hours[0].map((_, hour) => hour)),
    bars: stoolValues
      .slice(1)
      .map((value, place) => ({ name: stoolType(value), color: colorOf(value), values: values[place] }))
      .filter((bar) => bar.values.some(Boolean)),
  });
}

/** From pale to strong. */
const depths = ['59', 'a6', 'ff'];

const Looks = ({ insight: { colors, sizes } }: { insight: Insight }) => (
  <Card padded>
    <ShareBar
      title={translations.stool_insight_colors}
      parts={stoolColors.map(({ name, colorcode }, place) => ({
        name,
        color: colorcode,
        count: colors[place],
      }))}
    />
    <ShareBar
      title={translations.stool_insight_sizes}
      parts={sizes.map((count, place) => ({
        name: stoolSize(place + 1),
        color: trackerColors.stool + depths[place],
        count,
      }))}
    />
  </Card>
);

/** "6m", and never nothing. */
const inMinutes = (minutes: number): string => shortDuration(Math.max(1, Math.round(minutes)));

const lengthNames = () => [
  ...['1–2', '2–5', '5–10'].map((minutes) => fill(translations.min, { count: minutes })),
  translations.stool_over,
];

function HowLong({ insight: { movements, timed } }: { insight: Insight }) {
  const { count, minutes, average, lengths } = timed;
  if (average === undefined)
    return (
      <Card padded>
        <Answer words={translations.stool_insight_duration} more={translations.stool_insight_untimed} />
      </Card>
    );
  return (
    <Card padded>
      <Answer
        figure={inMinutes(average)}
        words={translations.chart_average}
        more={
          count > 1 ? fill(translations.stool_insight_timed, { time: inMinutes(minutes), count }) : undefined
        }
      />
      <ShareColumns
        columns={lengthNames().map((name, place) => ({
          name,
          count: lengths[place],
          color: trackerColors.stool,
        }))}
      />
      {count < movements && (
        <AppText type="note">{titled(translations.stool_no_duration, timesText(movements - count))}</AppText>
      )}
    </Card>
  );
}
