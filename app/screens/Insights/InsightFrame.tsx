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

/**
 * Returns the report for the range and plan that the previous screen showed. It is kept up to date while this
 * screen is open. `daysBefore` are loaded besides the range.
 */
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
  /** What the screen is about, shown next to the plan's name. */
  about?: string;
  report: ReportScope;
  navigation: Pick<Navigation, 'navigate'>;
  /** The main button opens a new entry of this tracker. */
  tracker: TrackerKind;
  newEntry: string;
  /** The name for analytics when the picture is shared. */
  source: string;
  /** True if there is nothing to show. */
  isEmpty: boolean;
  /** Replaces the text that tells the user to log something. */
  emptyText?: string;
  /** Replaces the whole empty state. */
  empty?: ReactNode;
  /** True while data other than the logs is loading. */
  isLoading?: boolean;
  /** Shown above the insight. Not part of the shared picture. */
  above?: ReactNode;
  /** Shown below the insight. Not part of the shared picture. */
  below?: ReactNode;
  /**
   * Replaces the card with the range, on screens that show months. `daysShown` is the text for the shared
   * picture.
   */
  days?: ReactNode;
  daysShown?: string;
  children: ReactNode;
}

/**
 * The frame of all insight screens: the range, missing days, the insight itself, and buttons to log a new
 * entry and to share a picture.
 */
export const InsightFrame = observer((props: InsightFrameProps) => {
  const { title, report, navigation, tracker, newEntry, source, emptyText, days, children } = props;
  const styles = useStyles();
  const picture = useRef<View>(null);
  const isLoading = report.isLoading || props.isLoading;
  // While data is missing, the figures would be wrong.
  const isEmpty = props.isEmpty || isLoading;
  const plan = props.about ? `${props.about} · ${planText(report)}` : planText(report);
  // In some languages, the title says “Your symptoms”. Others would take these for their own. “Trends” fits all.
  const titleForOthers = props.about ? title : translations[trackerOfKind(tracker).title];
  const sharePicture = () => {
    const name = props.about ? `${titleForOthers}: ${props.about}` : titleForOthers;
    void shareScreen(picture, source, { caption: reportCaption(name, report, props.daysShown) });
  };
  const logEntry = () => openTrackerOrNewPlan(navigation, tracker, { planId: report.planToLog });
  return (
    <Screen
      back
      title={report.isOwn ? title : titleForOthers}
      subtitle={[plan, lastUpdateText(report)].filter(Boolean).join('\n')}
      isOthers={!report.isOfOneself}
      action={
        report.isOwn && (
          <ButtonRow>
            <Button text={newEntry} onPress={logEntry} style={styles.main} />
            {!isEmpty && (
              <IconButton icon="share" on="tint" label={translations.share_picture} onPress={sharePicture} />
            )}
          </ButtonRow>
        )
      }
    >
      {days ?? <RangeChoice report={report} />}
      {!isLoading && <MissingDays days={report.days} />}
      {props.above}
      {!isEmpty ? (
        <View ref={picture} collapsable={false} style={styles.content}>
          {children}
        </View>
      ) : isLoading ? (
        <ChartPlaceholder />
      ) : !report.isOwn ? (
        <NoSharedLogs report={report} />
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

export const RangeChoice = observer(({ report }: { report: ReportScope }) => {
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <RangeCard scope={report} onPress={() => setChoosing(true)} />
      <RangeSheet scope={report} visible={isChoosing} close={() => setChoosing(false)} />
    </>
  );
});

/** The empty state for another user's journal, in which this user can't log anything. */
const NoSharedLogs = observer(({ report }: { report: ReportScope }) =>
  report.missing ? (
    <LogsMissing days={report.days} onRetry={report.refresh} />
  ) : (
    <EmptyState emoji="🔭" title={emptyChartText(report, translations.nodata_for_selected_dates)} />
  ),
);

const useStyles = themedStyles(({ colors, space }) => ({
  main: { flex: 1 },
  // The shared picture needs a background.
  content: { gap: space.cards, backgroundColor: colors.ground },
}));
