/*
 * Turns the mood entries of the report's range into one insight object and spreads it over several
 * cards. The screen computes the insight once and hands it down, so the cards hold no data of
 * their own and stay in step with each other. A face is chosen by a band index, which selects its
 * color in the palette as well as its picture. The weekday chart depends on two checks made by the
 * screen, and the calendar card repeats one of them to offer a longer range.
 */
import { observer } from 'mobx-react';
import { useMemo } from 'react';
import { View } from 'react-native';
import { LazyChart } from '@/components/charts/LazyChart';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { Face } from '@/components/look/Face';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { MonthDays, type DayMark } from '@/components/times/Calendar';
import { faceColors } from '@/config/palette';
import { daysIn } from '@/domain/basics/dateRange';
import { firstOfMonth } from '@/domain/basics/dates';
import { percentage } from '@/domain/basics/statistics';
import { percentText } from '@/domain/charts/units';
import { hasTooFewDates } from '@/domain/insights/groups';
import { createMoodInsight, type MoodInsight } from '@/domain/insights/moods';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { moodLevel, moodName } from '@/domain/logKinds/mood';
import { capitalize, monthText, weekdayName } from '@/i18n/dates';
import translations, { fill, textsInFamily } from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { KeyFigure } from './KeyFigure';
import { NameCounts } from './NameCounts';
import { InsightFrame, useReport } from './InsightFrame';
import { LongerRangeHint } from './LongerRangeHint';
import { ShareColumns } from './ShareColumns';
import { createGroupChart, createGroupLabels } from './groupChart';
import { timesCountText } from '@/i18n/plural';

/** The insight about moods: how often each was logged, on which weekdays, and with which feelings. */
const MoodInsights = observer(({ navigation, route }: ScreenProps<'MoodInsights'>) => {
  const report = useReport(route.params);
  const { entries } = report;
  // Recomputed only when `entries` is another object. The weekday chart memoizes on parts of this
  // insight, so creating the insight anew in each render would rebuild the chart's data each time
  // too.
  const insight = useMemo(() => createMoodInsight(entries), [entries]);
  const { count, good, withGood, withLow, notes } = insight;
  // If all moods are good, or none is, the weekdays don't differ.
  const hasDifferences = good > 0 && good < count;
  // The weekday chart needs good and other moods side by side, as well as enough dates. With 10
  // entries, 0 or 10 good ones leave it out, while 4 good ones show it if the dates suffice. Of
  // the three name lists, only the notes are scaled by frequency.
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.mood_insights_title}
      tracker="mood"
      newEntry={translations.mood_insight_log}
      source="mood_insight"
      isEmpty={count === 0}
    >
      <MoodsCard insight={insight} />
      <MoodCalendarCard insight={insight} report={report} />
      {hasDifferences && !hasTooFewDates(insight.weekdays.map(({ dates }) => dates)) && (
        <WeekdayChart insight={insight} units={report.units} />
      )}
      <NameCounts title={translations.mood_insight_positive} counts={withGood} />
      <NameCounts title={translations.mood_insight_negative} counts={withLow} />
      <NameCounts title={translations.mood_insight_notes} counts={notes} isScaled />
    </InsightFrame>
  );
});
export default withSharedReports(MoodInsights);

/** The middle value of each face. */
const faceValues = [1, 3, 5, 7, 9];

/** Shows the share of good moods, and how often each of the five faces was logged. */
function MoodsCard({ insight: { count, good, bands } }: { insight: MoodInsight }) {
  // If all moods are the same, a share would always be 100%.
  const onlyFace = bands.indexOf(count);
  // A band that holds all entries has the same number as `count`, so `indexOf` finds it: bands of
  // 0, 0, 0, 4, 0 with a count of 4 give index 3, and the name is that of value 7. With 0, 0, 1,
  // 3, 0 no band equals 4, the index is -1, and the share of good moods is shown.
  return (
    <Card padded>
      {onlyFace >= 0 ? (
        <KeyFigure figure={timesCountText(count)} words={moodName(faceValues[onlyFace])} />
      ) : (
        <KeyFigure
          figure={percentText(percentage(good, count)!)}
          words={fill(translations.mood_insight_good, { count: good, total: count })}
        />
      )}
      <ShareColumns
        columns={bands.map((often, band) => ({
          name: moodName(faceValues[band]),
          count: often,
          color: faceColors[band],
          picture: <Face mood={band} color={faceColors[band]} state="chosen" />,
        }))}
      />
    </Card>
  );
}

/** Shows the average mood of each day in a calendar, and the weekday with the best moods. */
function MoodCalendarCard({
  insight: { days, happiest, weekdays },
  report,
}: {
  insight: MoodInsight;
  report: ReportScope;
}) {
  const styles = useStyles();
  const { range } = report;
  // Each day is reduced to the first of its month, and the set keeps one of each: 30 January to 2
  // February are four days, but two months. `reverse` then turns the order of `daysIn` around. It
  // works on the fresh array made by the spread, so nothing shared is changed.
  const months = [...new Set(daysIn(range).map(firstOfMonth))].reverse();
  const markOf = (day: string): DayMark | undefined => {
    const value = days.get(day);
    // Compares with undefined instead of testing for a falsy value, so an average of 0 would still
    // get its face. A day without a value gets no mark.
    if (value === undefined) return undefined;
    // The band must be a valid index of `faceColors`, as it picks both the face and its color. The
    // label is taken from the average itself, not from the band.
    const band = moodLevel(value);
    return {
      label: moodName(value),
      picture: (
        <View style={styles.face}>
          <Face mood={band} color={faceColors[band]} state="chosen" />
        </View>
      ),
    };
  };
  // Without a happiest weekday, the card falls back to a plain heading. The hint for a longer
  // range is decided separately, by the same check on dates that hides the weekday chart, so it
  // can appear under either heading.
  return (
    <Card padded>
      {happiest ? (
        <KeyFigure
          words={capitalize(
            fill(translations.mood_insight_happiest_day, { day: weekdayName(happiest.weekday) }),
          )}
          more={fill(translations.mood_insight_good_on, { count: happiest.good, total: happiest.count })}
        />
      ) : (
        <KeyFigure words={translations.mood_insight_calendar} />
      )}
      {hasTooFewDates(weekdays.map(({ dates }) => dates)) && <LongerRangeHint report={report} />}
      {months.map((month) => (
        <View key={month}>
          <AppText type="row" role="heading" aria-level={3} style={styles.month}>
            {capitalize(monthText(month))}
          </AppText>
          <MonthDays month={month} minimum={range.from} maximum={range.to} markOf={markOf} />
        </View>
      ))}
    </Card>
  );
}

type WeekdayChartProps = { insight: MoodInsight; units: HistoryUnits };

/** Shows the share of good moods for each weekday. */
function WeekdayChart({ insight: { weekdays, happiest }, units }: WeekdayChartProps) {
  // Labels and values are both mapped from `weekdays`, so a bar and its label share a position.
  // `indexOf` compares by identity: `happiest` has to be the very object that is in `weekdays`, as
  // an equal copy would give -1. `units` isn't a dependency because it goes to the chart
  // component, not into this data.
  const { kind, data } = useMemo(
    () =>
      createGroupChart({
        title: 'mood_insight_by_weekday',
        tracker: 'mood',
        unit: 'percent',
        labels: createGroupLabels(
          'weekday',
          weekdays.map(({ weekday }) => weekday),
        ),
        bars: [
          {
            name: translations.mood_insight_good_days,
            color: faceColors[3],
            values: weekdays.map(({ good, count }) => percentage(good, count)),
          },
        ],
        highlighted: happiest && weekdays.indexOf(happiest),
      }),
    [weekdays, happiest],
  );
  // Sums up the chart in one figure: a happiest weekday with 3 good moods out of 4 gives 75
  // percent. Without such a weekday, the chart gets no summary.
  const answer = happiest && {
    figure: percentText(percentage(happiest.good, happiest.count)!),
    words: textsInFamily('when_day_')[happiest.weekday],
  };
  return (
    <>
      <Section title={translations.mood_insight_by_weekday} />
      <Card padded>
        <LazyChart {...{ kind, data, units }} height={120} summary={answer} hasTable />
      </Card>
    </>
  );
}

/**
 * The face fills the width it is given up to 32, and the aspect ratio keeps it square when there
 * is less room.
 */
const useStyles = themedStyles(({ space }) => ({
  month: { textAlign: 'center', paddingVertical: space.m },
  face: { width: '100%', maxWidth: 32, aspectRatio: 1 },
}));
