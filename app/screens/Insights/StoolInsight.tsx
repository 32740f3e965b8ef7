/*
 * Turns the logged bowel movements of a report into one insight, from which each card shows one
 * side: forms, times, looks or durations. Logs of no movement count among the forms, so the forms
 * card can appear alone, while the next three need a real movement. The first of `stoolValues`
 * means no movement and stored values start at 1, so lookups of names, colors and counts each need
 * their own offset.
 */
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
import { percentage, sum } from '@/domain/basics/statistics';
import { percentText, chartValueText } from '@/domain/charts/units';
import { stoolFormNames } from '@/domain/charts/valueNames';
import {
  createStoolInsight,
  stoolValues,
  type StoolInsight as Insight,
  type UsualHours,
} from '@/domain/insights/stools';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { noMovement, stoolSizeName, stoolTypeName } from '@/domain/logKinds/stool';
import { titleAndText } from '@/i18n/punctuation';
import translations, { fill, textsInFamily } from '@/i18n/translations';
import { KeyFigure } from './KeyFigure';
import { NameCounts } from './NameCounts';
import { createGroupChart, createGroupLabels, hourText } from './groupChart';
import { InsightFrame, useReport } from './InsightFrame';
import { daysBefore, useCountedDays } from './useCountedDays';
import { ShareBar } from './ShareBar';
import { ShareColumns } from './ShareColumns';
import { timesCountText } from '@/i18n/plural';

/** The insight about bowel movements: their forms, times, looks and durations. */
const StoolInsight = observer(({ navigation, route }: ScreenProps<'StoolInsight'>) => {
  const report = useReport(route.params, daysBefore);
  const { entries, units } = report;
  const { inRange: days } = useCountedDays(report);
  // Entries and days are both dependencies, as a new range can change the days. The cards share
  // this one object, so their counts agree.
  const insight = useMemo(() => createStoolInsight(entries, days), [entries, days]);
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.stool_insights_title}
      tracker="stool"
      newEntry={translations.stool_insight_log}
      source="stool_insight"
      isEmpty={sum(insight.forms) === 0}
    >
      <FormsCard insight={insight} />
      {insight.movements > 0 && (
        <>
          <TimesCard insight={insight} units={units} />
          <AppearanceCard insight={insight} />
          <DurationCard insight={insight} />
        </>
      )}
      <NameCounts title={translations.insight_factors} counts={insight.factors} showsShares />
    </InsightFrame>
  );
});
export default withSharedReports(StoolInsight);

/**
 * Stored values start at 1 and the list at 0, so an `s_type` of 5 reads entry 4. `FormsCard` also
 * asks for the color of `noMovement`, so the list needs an entry for it.
 */
const colorOf = (s_type: number): string => stoolFormNames.colors[s_type - 1][1];

/** Returns the name of a stored `s_type` with its description: "Type 4: Smooth and soft" for 5. */
const describeForm = (s_type: number): string =>
  s_type === noMovement
    ? stoolTypeName(s_type)
    : fill(translations.stool_insight_type, {
        type: stoolTypeName(s_type),
        look: textsInFamily('stool_type_label_')[s_type - 2],
      });

/** Shows how often each form was logged. */
function FormsCard({ insight: { forms } }: { insight: Insight }) {
  const { colors, chartColor } = useTheme();
  // This total includes the logs of no movement, so the percentage below is a share of all logs,
  // not of the movements alone.
  const all = sum(forms);
  const most = Math.max(...forms);
  // Keeps each value that reaches the maximum. Counts of 1, 4 and 4 leave two values, and then no
  // form is named as the most frequent.
  const mostFrequent = stoolValues.filter((_, place) => forms[place] === most);
  // The forms in their order, then the days without a movement.
  const columns = [...stoolValues.slice(1), noMovement].map((value) => ({
    name: value === noMovement ? translations.stool_without : String(value - 1),
    label: describeForm(value),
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
  // A percentage needs a single leader that isn't the only form: 6 of 10 gives 60%. If all logs
  // have the same form, `most` equals `all`, and the total is shown with that form's description.
  // A tie shows the total with a general word. In the first case `all` exceeds `most`, so the
  // percentage never divides by zero.
  return (
    <Card padded>
      {mostFrequent.length === 1 && most < all ? (
        <KeyFigure
          figure={percentText(percentage(most, all)!)}
          words={describeForm(mostFrequent[0])}
          more={fill(translations.some_of, { count: most, total: all })}
        />
      ) : (
        <KeyFigure
          figure={timesCountText(all)}
          words={mostFrequent.length === 1 ? describeForm(mostFrequent[0]) : translations.stool}
        />
      )}
      <ShareColumns columns={columns} />
    </Card>
  );
}

interface TimesCardProps {
  insight: Insight;
  units: HistoryUnits;
}

/** Shows the movements by weekday or by hour, in the colors of their forms. */
function TimesCard({ insight, units }: TimesCardProps) {
  const [grouping, setGrouping] = useState<'weekday' | 'hour'>('weekday');
  const { movements, usualHours } = insight;
  const isByDay = grouping === 'weekday';
  // False for a single movement, from which no daily rate is stated. The summary below turns this
  // false into undefined. The assertion on `insight.perDay` is reached only with two or more
  // movements.
  const perDay = movements > 1 && {
    figure: chartValueText('rate', insight.perDay!, units),
    words: translations.stool_insight_a_day,
  };
  const { kind, data } = useMemo(() => createTimesChart(insight, grouping), [insight, grouping]);
  // The `key` mounts a new chart for each grouping, so no state of the weekday chart carries over
  // to the hours. By hour, the summary is left out if there are no usual hours.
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
        summary={(isByDay ? perDay : usualHours && describeUsualHours(usualHours, movements)) || undefined}
        hasTable
      />
    </Card>
  );
}

/** Returns "12 of 23 between 7:00 AM and 9:00 AM". */
const describeUsualHours = ({ from, to, count }: UsualHours, total: number) => ({
  figure: fill(translations.some_of, { count, total }),
  words: fill(translations.stool_insight_usual, { from: hourText(from), to: hourText(to) }),
});

/**
 * Both `weekdays` and `hours` hold one row per form, without a row for no movement: row 0 belongs
 * to `stoolValues[1]`. The slice must therefore come before the map, and the filter after it, or
 * names and colors would meet the wrong rows. The filter drops forms that have no value in any
 * group. The hour labels are simply the places in the first row.
 */
function createTimesChart({ weekdays, hours }: Insight, grouping: 'weekday' | 'hour') {
  const isByDay = grouping === 'weekday';
  const values = isByDay ? weekdays : hours;
  return createGroupChart({
    title: isByDay ? 'by_weekday' : 'by_time_of_day',
    tracker: 'stool',
    unit: isByDay ? 'rate' : 'times',
    labels: createGroupLabels(grouping, isByDay ? weekdaysInOrder() : hours[0].map((_, hour) => hour)),
    bars: stoolValues
      .slice(1)
      .map((value, place) => ({ name: stoolTypeName(value), color: colorOf(value), values: values[place] }))
      .filter((bar) => bar.values.some(Boolean)),
  });
}

/** The opacity of the color for each size, as hex digits. */
const sizeOpacities = ['59', 'a6', 'ff'];

/** Shows the shares of colors and sizes. */
const AppearanceCard = ({ insight: { colors, sizes } }: { insight: Insight }) => (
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
        name: stoolSizeName(place + 1),
        color: trackerColors.stool + sizeOpacities[place],
        count,
      }))}
    />
  </Card>
);

/** Returns the minutes as text, "6m"; at least one minute. */
const minutesText = (minutes: number): string => shortDuration(Math.max(1, Math.round(minutes)));

/**
 * As a function, this reads the translations when called, not when the module loads. The order of
 * the four names must match the places in `timed.lengths`.
 */
const durationNames = () => [
  ...['1–2', '2–5', '5–10'].map((minutes) => fill(translations.min, { count: minutes })),
  translations.stool_over,
];

/** Shows how long movements took, or that no duration was logged. */
function DurationCard({ insight: { movements, timed } }: { insight: Insight }) {
  const { count, minutes, average, lengths } = timed;
  // Undefined means that no duration was logged. An average of 0 would pass this test, and
  // `minutesText` would show it as one minute.
  if (average === undefined)
    return (
      <Card padded>
        <KeyFigure words={translations.stool_insight_duration} more={translations.stool_insight_untimed} />
      </Card>
    );
  // The total time is added only if several movements were timed, since for one it would equal the
  // average. With 5 movements of which 3 were timed, the note at the end counts the other 2.
  return (
    <Card padded>
      <KeyFigure
        figure={minutesText(average)}
        words={translations.chart_average}
        more={
          count > 1
            ? fill(translations.stool_insight_timed, { time: minutesText(minutes), count })
            : undefined
        }
      />
      <ShareColumns
        columns={durationNames().map((name, place) => ({
          name,
          count: lengths[place],
          color: trackerColors.stool,
        }))}
      />
      {count < movements && (
        <AppText type="note">
          {titleAndText(translations.stool_no_duration, timesCountText(movements - count))}
        </AppText>
      )}
    </Card>
  );
}
