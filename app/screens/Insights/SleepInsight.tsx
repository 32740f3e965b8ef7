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
import { valueText } from '@/domain/charts/units';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { daysBefore, missingNights, type SleepInsight as Insight } from '@/domain/insights/sleep';
import { atStart, weekdayText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { openTrackerOrNewPlan } from '@/store/openTracker';
import { InsightFrame, useReport } from './InsightFrame';
import { SleepFigureRow } from './SleepFigureRow';
import { nightsChart, sleepQuestions } from './sleepFigures';
import { SleepReport } from './SleepReport';

/** How long, how well and how regularly somebody slept. */
const SleepInsight = observer(({ navigation, route }: ScreenProps<'SleepInsight'>) => {
  const report = useReport(route.params, daysBefore);
  const [sleep] = useState(() => new SleepReport(report));
  useEffect(() => sleep.follow(), [sleep]);
  const { insight, isReading } = sleep;
  const { units } = report;
  const log = (day: string) =>
    openTrackerOrNewPlan(navigation, 'sleep', { planId: report.planToLog, time: `${day} 12:00:00` });
  return (
    <InsightFrame
      {...{ report, navigation }}
      title={translations.sleep_insights_title}
      tracker="sleep"
      newEntry={translations.sleep_insight_log}
      source="sleep_insight"
      isEmpty={insight.count === 0}
      isLoading={isReading}
      above={
        sleep.isUnread && (
          <AppText type="note" style={{ textAlign: 'center' }}>
            {translations.sleep_insight_unread}
          </AppText>
        )
      }
      below={<Watch sleep={sleep} />}
    >
      <Nights {...{ insight, units }} today={report.today} onAdd={report.isOwn ? log : undefined} />
      {sleepQuestions.map(({ title, rows }) => {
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

interface NightsProps {
  insight: Insight;
  units: HistoryUnits;
  /** The day that isn't over yet where they are. */
  today: string;
  /** Leads to an entry for a day. Nobody adds one for somebody else. */
  onAdd?: (day: string) => void;
}

/** How long the nights were, from when to when, and which one is missing. */
function Nights({ insight, units, today, onAdd }: NightsProps) {
  const { slept, need } = insight.average;
  const { kind, data } = useMemo(() => nightsChart(insight), [insight]);
  const answer = useMemo(() => {
    const say = (hours: number) => valueText('duration', hours, units);
    const words =
      need === undefined
        ? translations.sleep_need_got
        : fill(translations.sleep_insight_need, { time: say(need) });
    return { figure: say(slept!), words };
  }, [slept, need, units]);
  return (
    <Card padded>
      <LazyChart {...{ kind, data, units, summary: answer }} hasTable />
      <AppText type="note">{translations.together_night}</AppText>
      <Missing insight={insight} today={today} onAdd={onAdd} />
    </Card>
  );
}

/** Nights without an entry. That of today has the button below. */
function Missing({ insight, today, onAdd }: Pick<NightsProps, 'insight' | 'today' | 'onAdd'>) {
  const styles = useStyles();
  const missing = missingNights(insight, today);
  const day = missing.at(-1);
  if (!day) return null;
  return (
    <View style={styles.missing}>
      <AppText type="note" style={styles.words}>
        {atStart(plural('sleep_insight_missing', missing.length, { day: weekdayText(day) }))}
      </AppText>
      {onAdd && (
        <TextButton
          text={translations.sleep_insight_add}
          label={fill(translations.sleep_insight_add_day, { day: weekdayText(day) })}
          onPress={() => onAdd(day)}
        />
      )}
    </View>
  );
}

/** What only a watch can tell, and how to get it. */
const Watch = observer(({ sleep }: { sleep: SleepReport }) => {
  const styles = useStyles();
  const { offered, added, isRefused } = sleep;
  if (offered.length === 0) return null;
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
      {added.length > 0 && (
        <AppText type="note" style={styles.added}>
          {fill(translations.sleep_insight_watch_adds, { names: commaText(added) })}
        </AppText>
      )}
    </Card>
  );
});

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
