/*
 * Shows a person's sleep for one report: a nights chart with its headline, average figures grouped
 * by question, and an offer to connect health data. A view model merges the logs with health
 * readings, and the observing screen passes its insight down as props. Readings load from the
 * mounting effect until unmount. Adding a night runs the other way, from the button of the missing
 * nights up through `onAdd` to the tracker.
 */
import { observer } from 'mobx-react';
import { Fragment, useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { LazyChart } from '@/components/charts/LazyChart';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { chartValueText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { historyDays, findMissingNights, type SleepInsight as Insight } from '@/domain/insights/sleep';
import { capitalize, weekdayDateText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { openTrackerOrNewPlan } from '@/store/openTracker';
import { InsightFrame, useReport } from './InsightFrame';
import { SleepFigureRow } from './SleepFigureRow';
import { createNightsChart, sleepQuestions } from './sleepFigures';
import { SleepReport } from './SleepReport';

/** The insight about sleep: how long, how well and how regularly the person slept. */
const SleepInsight = observer(({ navigation, route }: ScreenProps<'SleepInsight'>) => {
  const report = useReport(route.params, historyDays);
  // The lazy initializer runs once, so the loaded readings and a refusal survive later renders.
  // The view model stays bound to the report of the first render.
  const [sleep] = useState(() => new SleepReport(report));
  // `follow` returns the function that stops its reactions. The effect passes it on to React as
  // its cleanup, so loading ends when the screen unmounts.
  useEffect(() => sleep.follow(), [sleep]);
  const { insight, isLoadingReadings } = sleep;
  const { units } = report;
  // Passes noon of the chosen day, such as `2024-05-03 12:00:00`, together with the plan that the
  // report names for logging.
  const logNight = (day: string) =>
    openTrackerOrNewPlan(navigation, 'sleep', { planId: report.planToLog, time: `${day} 12:00:00` });
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.sleep_insights_title}
      tracker="sleep"
      newEntry={translations.sleep_insight_log}
      source="sleep_insight"
      isEmpty={insight.count === 0}
      isLoading={isLoadingReadings}
      above={
        sleep.isReadingMissing && (
          <AppText type="note" style={{ textAlign: 'center' }}>
            {translations.sleep_insight_unread}
          </AppText>
        )
      }
      below={<WatchCard sleep={sleep} />}
    >
      <NightsCard {...{ insight, units }} today={report.today} onAdd={report.isOwn ? logNight : undefined} />
      {sleepQuestions.map(({ title, rows }) => {
        // Only undefined counts as unknown, so an average of 0 keeps its row. A question without
        // any known figure disappears with its title, which avoids an empty card.
        const known = rows.filter(({ figure }) => insight.average[figure] !== undefined);
        if (known.length === 0) return null;
        return (
          <Fragment key={title}>
            <Section title={translations[title]} />
            <Card>
              {known.map((row) => (
                <SleepFigureRow key={row.figure} {...{ insight, row, units }} />
              ))}
            </Card>
          </Fragment>
        );
      })}
    </InsightFrame>
  );
});
export default withSharedReports(SleepInsight);

interface NightsCardProps {
  insight: Insight;
  units: HistoryUnits;
  /** The current day in the time zone of the journal. */
  today: string;
  /** Called when the user wants to add the night of a day. Undefined in another person's journal. */
  onAdd?: (day: string) => void;
}

/** Shows when the nights began and ended, their average length, and nights that are missing. */
function NightsCard({ insight, units, today, onAdd }: NightsCardProps) {
  const { slept, need } = insight.average;
  // The insight is a computed value of the view model, so the chart data keeps its identity until
  // something it is computed from changes.
  const { kind, data } = useMemo(() => createNightsChart(insight), [insight]);
  // The figure is the average sleep in both cases. A known need changes only the words beside it:
  // if it is 8, the formatted 8 hours are filled into them.
  const answer = useMemo(() => {
    const formatHours = (hours: number) => chartValueText('duration', hours, units);
    const words =
      need === undefined
        ? translations.sleep_need_got
        : fill(translations.sleep_insight_need, { time: formatHours(need) });
    // `slept` must be known when this card renders. The assertion only satisfies the type checker
    // and doesn't test the value.
    return { figure: formatHours(slept!), words };
  }, [slept, need, units]);
  return (
    <Card padded>
      <LazyChart {...{ kind, data, units, summary: answer }} hasTable />
      <AppText type="note">{translations.together_night}</AppText>
      <MissingNightRow insight={insight} today={today} onAdd={onAdd} />
    </Card>
  );
}

/** Tells which nights weren't logged. Last night doesn't count, as the main button logs it. */
function MissingNightRow({ insight, today, onAdd }: Pick<NightsCardProps, 'insight' | 'today' | 'onAdd'>) {
  const styles = useStyles();
  const missing = findMissingNights(insight, today);
  // The text counts all missing nights, but names and offers only the last in the list. With three
  // missing nights it says three, and the button adds one. An empty list gives undefined here,
  // which hides the row.
  const day = missing.at(-1);
  if (!day) return null;
  return (
    <View style={styles.missing}>
      <AppText type="note" style={styles.words}>
        {capitalize(plural('sleep_insight_missing', missing.length, { day: weekdayDateText(day) }))}
      </AppText>
      {onAdd && (
        <TextButton
          text={translations.sleep_insight_add}
          label={fill(translations.sleep_insight_add_day, { day: weekdayDateText(day) })}
          onPress={() => onAdd(day)}
        />
      )}
    </View>
  );
}

/** Offers to connect a watch or phone for more figures. */
const WatchCard = observer(({ sleep }: { sleep: SleepReport }) => {
  const styles = useStyles();
  // Reading these inside an observer makes the card render again when access is granted or
  // refused.
  const { offeredKinds, addedMeasurements, isRefused } = sleep;
  // Nothing is left to offer once each readable kind is connected, or if the report isn't about
  // the user. Hooks must run on each render, so this return comes after `useStyles`.
  if (offeredKinds.length === 0) return null;
  // After a refusal the card stays, with the problem on its row, and another press calls `connect`
  // again.
  return (
    <Card>
      <Row
        emoji="⌚️"
        tracker="sleep"
        name={translations.sleep_insight_watch}
        state={translations.sleep_insight_watch_text}
        problem={isRefused ? translations.jact_acces : undefined}
        whole
        onPress={() => void sleep.connect()}
      />
      {addedMeasurements.length > 0 && (
        <AppText type="note" style={styles.added}>
          {fill(translations.sleep_insight_watch_adds, { names: joinWithCommas(addedMeasurements) })}
        </AppText>
      )}
    </Card>
  );
});

/**
 * In `missing`, the negative margin widens the row on both sides and the equal padding moves its
 * content back, so only the top line reaches further out. The words start from a width of 180, and
 * the button wraps below them if both don't fit.
 */
const useStyles = themedStyles(({ colors, space }) => ({
  added: { paddingHorizontal: space.l, paddingBottom: space.m },
  missing: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.m,
    marginHorizontal: -space.l,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
}));
