import { observer } from 'mobx-react';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Button, ButtonRow, IconButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { themedStyles } from '@/components/look/theme';
import type { Navigation } from '@/components/pages/navigation';
import { lastUpdateText, emptyChartText, reportCaption, planText } from '@/components/pages/reportCaption';
import { Screen } from '@/components/pages/Screen';
import { shareScreen } from '@/components/pages/shareScreen';
import { LogsMissing } from '@/components/times/LogsMissing';
import { ChartPlaceholder, MissingDays } from '@/components/times/WhenLogsLoaded';
import { RangeCard } from '@/components/times/RangeCard';
import { RangeSheet } from '@/components/times/RangeSheet';
import type { ReportParams } from '@/domain/catalogues/route';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { openTrackerOrNewPlan } from '@/store/openTracker';
import type { ReportScope } from '@/store/ReportScope';
import { scopeFor } from '@/store/scopeFor';

/** The days and the plan that another screen showed. They are kept up to date while this one is open. */
export function useReport(params: ReportParams | undefined, daysBefore = 0): ReportScope {
  const [report] = useState(() => scopeFor(params, daysBefore));
  useEffect(() => {
    report.setShown(true);
    return report.follow();
  }, [report]);
  return report;
}

interface InsightFrameProps {
  title: string;
  /** Beside the plan: what of it the screen is about. */
  about?: string;
  report: ReportScope;
  navigation: Pick<Navigation, 'navigate'>;
  /** What it is about: the main button leads to a new entry. */
  tracker: TrackerKind;
  newEntry: string;
  /** What a shared picture is counted as. */
  source: string;
  /** Nothing was logged that it could tell of. */
  isEmpty: boolean;
  /** What to do about that, where it isn't just to log something. */
  emptyText?: string;
  /** In place of these words. */
  empty?: ReactNode;
  /** More than the logs is still to come. */
  isLoading?: boolean;
  /** Stands above the answer, and is no part of the picture. */
  above?: ReactNode;
  /** Stands below all, and is no part of the picture. */
  below?: ReactNode;
  /** In place of the card with days, for who goes by months, and what a picture says of them. */
  days?: ReactNode;
  daysShown?: string;
  children: ReactNode;
}

/** What all insights have: days, what they lack, the answer with its reasons, a new entry and a picture to share. */
export const InsightFrame = observer((props: InsightFrameProps) => {
  const { title, report, navigation, tracker, newEntry, source, emptyText, days, children } = props;
  const styles = useStyles();
  const picture = useRef<View>(null);
  const isLoading = report.isLoading || props.isLoading;
  // Without all that there is, the figures would be others.
  const isEmpty = props.isEmpty || isLoading;
  const plan = props.about ? `${props.about} · ${planText(report)}` : planText(report);
  const share = () => {
    const name = props.about ? `${title}: ${props.about}` : title;
    void shareScreen(picture, source, { caption: reportCaption(name, report, props.daysShown) });
  };
  const log = () => openTrackerOrNewPlan(navigation, tracker, { planId: report.planToLog });
  return (
    <Screen
      back
      title={report.isOwn ? title : translations[trackerOfKind(tracker).title]}
      subtitle={[plan, lastUpdateText(report)].filter(Boolean).join('\n')}
      isOthers={!report.isOfOneself}
      action={
        report.isOwn && (
          <ButtonRow>
            <Button text={newEntry} onPress={log} style={styles.main} />
            {!isEmpty && (
              <IconButton icon="share" on="tint" label={translations.share_picture} onPress={share} />
            )}
          </ButtonRow>
        )
      }
    >
      {days ?? <ChosenDays report={report} />}
      {!isLoading && <MissingDays days={report.days} />}
      {props.above}
      {!isEmpty ? (
        <View ref={picture} collapsable={false} style={styles.content}>
          {children}
        </View>
      ) : isLoading ? (
        <ChartPlaceholder />
      ) : !report.isOwn ? (
        <NothingOfTheirs report={report} />
      ) : (
        (props.empty ?? (
          <EmptyState
            emoji="🔭"
            title={translations.insights_empty_title}
            subTitle={emptyText ?? translations.insights_empty_text}
          />
        ))
      )}
      {props.below}
    </Screen>
  );
});

export const ChosenDays = observer(({ report }: { report: ReportScope }) => {
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <RangeCard scope={report} onPress={() => setChoosing(true)} />
      <RangeSheet scope={report} visible={isChoosing} close={() => setChoosing(false)} />
    </>
  );
});

/** Somebody else's days: there is nothing that the person could log. */
const NothingOfTheirs = observer(({ report }: { report: ReportScope }) =>
  report.missing ? (
    <LogsMissing days={report.days} onRetry={report.refresh} />
  ) : (
    <EmptyState emoji="🔭" title={emptyChartText(report, translations.nodata_for_selected_dates)} />
  ),
);

const useStyles = themedStyles(({ colors, space }) => ({
  main: { flex: 1 },
  // A picture of it needs a ground.
  content: { gap: space.cards, backgroundColor: colors.ground },
}));
