import { observer } from 'mobx-react';
import { useMemo } from 'react';
import { View } from 'react-native';
import { LazyChart } from '@/components/charts/LazyChart';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { Face, faceColors } from '@/components/look/Face';
import { themedStyles } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { Calendar, type DayMark } from '@/components/times/Calendar';
import { percentOf } from '@/domain/basics/statistics';
import { percentText } from '@/domain/charts/units';
import { isTooEarly } from '@/domain/insights/groups';
import { moodInsight, type MoodInsight } from '@/domain/insights/moods';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { moodBand, moodWord } from '@/domain/logKinds/mood';
import { atStart, weekdayName } from '@/i18n/dates';
import translations, { fill, textsOf } from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { Answer } from './Answer';
import { CountedWords } from './CountedWords';
import { InsightFrame, useReport } from './InsightFrame';
import { MoreWeeks } from './MoreWeeks';
import { ShareColumns } from './ShareColumns';
import { groupChart, groupWords } from './groupChart';
import { timesText } from '@/i18n/plural';

/** How the moods of these days were: how often each came, on which weekdays, and what played a part. */
const MoodInsights = observer(({ navigation, route }: ScreenProps<'MoodInsights'>) => {
  const report = useReport(route.params);
  const { entries } = report;
  const insight = useMemo(() => moodInsight(entries), [entries]);
  const { count, good, withGood, withLow, notes } = insight;
  // Where all are good, or none, no weekday differs.
  const differs = good > 0 && good < count;
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.mood_insights_title}
      tracker="mood"
      newEntry={translations.mood_insight_log}
      source="mood_insight"
      isEmpty={count === 0}
    >
      <Moods insight={insight} />
      <DayByDay insight={insight} report={report} />
      {differs && !isTooEarly(insight.weekdays.map(({ dates }) => dates)) && (
        <ByWeekday insight={insight} units={report.units} />
      )}
      <CountedWords title={translations.mood_insight_positive} words={withGood} />
      <CountedWords title={translations.mood_insight_negative} words={withLow} />
      <CountedWords title={translations.mood_insight_notes} words={notes} growing />
    </InsightFrame>
  );
});
export default withSharedReports(MoodInsights);

/** The value in the middle of each of the five. */
const bandValues = [1, 3, 5, 7, 9];

function Moods({ insight: { count, good, bands } }: { insight: MoodInsight }) {
  // Where all are alike, or there is only one, no share is made of it.
  const only = bands.indexOf(count);
  return (
    <Card padded>
      {only >= 0 ? (
        <Answer figure={timesText(count)} words={moodWord(bandValues[only])} />
      ) : (
        <Answer
          figure={percentText(percentOf(good, count)!)}
          words={fill(translations.mood_insight_good, { count: good, total: count })}
        />
      )}
      <ShareColumns
        columns={bands.map((often, band) => ({
          name: moodWord(bandValues[band]),
          count: often,
          color: faceColors[band],
          picture: <Face mood={band} color={faceColors[band]} state="chosen" />,
        }))}
      />
    </Card>
  );
}

function DayByDay({
  insight: { days, happiest, weekdays },
  report,
}: {
  insight: MoodInsight;
  report: ReportScope;
}) {
  const styles = useStyles();
  const { range } = report;
  const markOf = (day: string): DayMark | undefined => {
    const value = days.get(day);
    if (value === undefined) return undefined;
    const band = moodBand(value);
    return {
      label: moodWord(value),
      picture: (
        <View style={styles.face}>
          <Face mood={band} color={faceColors[band]} state="chosen" />
        </View>
      ),
    };
  };
  return (
    <Card padded>
      {happiest ? (
        <Answer
          words={atStart(
            fill(translations.mood_insight_happiest_day, { day: weekdayName(happiest.weekday) }),
          )}
          more={fill(translations.mood_insight_good_on, { count: happiest.good, total: happiest.count })}
        />
      ) : (
        <Answer words={translations.mood_insight_calendar} />
      )}
      {isTooEarly(weekdays.map(({ dates }) => dates)) && <MoreWeeks report={report} />}
      <Calendar month={range.to} minimum={range.from} maximum={range.to} markOf={markOf} />
    </Card>
  );
}

type ByWeekdayProps = { insight: MoodInsight; units: HistoryUnits };

function ByWeekday({ insight: { weekdays, happiest }, units }: ByWeekdayProps) {
  const { kind, data } = useMemo(
    () =>
      groupChart({
        title: 'mood_insight_by_weekday',
        tracker: 'mood',
        unit: 'percent',
        words: groupWords(
          'weekday',
          weekdays.map(({ weekday }) => weekday),
        ),
        bars: [
          {
            name: translations.mood_insight_good_days,
            color: faceColors[3],
            values: weekdays.map(({ good, count }) => percentOf(good, count)),
          },
        ],
        named: happiest && weekdays.indexOf(happiest),
      }),
    [weekdays, happiest],
  );
  const answer = happiest && {
    figure: percentText(percentOf(happiest.good, happiest.count)!),
    words: textsOf('when_day_')[happiest.weekday],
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

const useStyles = themedStyles(() => ({ face: { width: '100%', maxWidth: 32, aspectRatio: 1 } }));
