/*
 * Shows one chart of a report with the chips, tabs and links around it. Choices of a chart or view
 * are written to the `ReportView`, and `ShownChart`, built on the same object and the scope, says
 * what to draw. The parts read from it as separate observers. Parts that assert a kind or chart
 * with `!` are rendered only in the branch where `hasChart` holds, so they must not be moved out
 * of it. The sleep card stands outside that branch and therefore doesn't read the kind.
 */
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Button, ButtonRow } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { LazyChart } from '@/components/charts/LazyChart';
import { ChipRow } from '@/components/buttons/Chip';
import { EmptyState } from '@/components/lists/EmptyState';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { reportCaption } from '@/components/pages/reportCaption';
import { LogsMissing } from '@/components/times/LogsMissing';
import { ChartPlaceholder, WhenLogsLoaded } from '@/components/times/WhenLogsLoaded';
import { RangeCard } from '@/components/times/RangeCard';
import { RangeSheet } from '@/components/times/RangeSheet';
import { Row } from '@/components/lists/Row';
import { shareScreen } from '@/components/pages/shareScreen';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import { Tabs } from '@/components/buttons/Tabs';
import { themedStyles } from '@/components/look/theme';
import { useStableCallback } from '@/components/look/useStableCallback';
import { rangeOf } from '@/domain/basics/dateRange';
import { getChartKind } from '@/domain/charts/chartKinds';
import { chartTitle } from '@/domain/charts/historyKindsOfChart';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { correlationDays } from '@/domain/insights/correlations';
import { trendTypeOf } from '@/domain/insights/trendTypes';
import { insightScreenOf } from '@/domain/waysIn/insightScreens';
import translations from '@/i18n/translations';
import { AnalyticsService, startTrace } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import type { ReportScope } from '@/store/ReportScope';
import type { EmptyStateAction } from '../DayList';
import type { ReportView } from '../ReportView';
import { ChartChoiceSheet } from './ChartChoiceSheet';
import { chartParams } from './ComparedCharts';
import { boldComparisonIdea, comparisonIdeaText } from './comparisonIdea';
import { ShownChart } from './ShownChart';

interface ChartsViewProps {
  scope: ReportScope;
  /**
   * Holds the chosen chart and view. It is also told to keep the current chart when the range is
   * about to change.
   */
  view: ReportView;
  /**
   * Used when no chart at all can be shown. A chosen chart without entries has its own empty
   * state, whose button logs an entry for its tracker.
   */
  empty: EmptyStateAction;
  /** Called to show the entries behind the chart. */
  onShowEntries: (chart: number) => void;
  /** Called to log an entry for the chart. Missing for another user's reports. */
  onNewEntry?: (tracker: TrackerKind) => void;
  navigation: Pick<Navigation, 'navigate'>;
}

/**
 * The charts tab: one chart at a time, over the same days and plans as the timeline. Its parts are
 * separate observers, so that another chart shows at once.
 */
export const ChartsView = observer((props: ChartsViewProps) => {
  const { scope, view, empty } = props;
  // Started during the first render and stopped by the effect below once that render is on the
  // screen. The initializer function keeps later renders from starting further traces.
  const [loadTrace] = useState(() => startTrace('reports_charts_load_time'));
  // Created once per mount from the first scope and view. Both must stay the same objects while
  // the tab is mounted, as others passed later wouldn't reach it.
  const [shownChart] = useState(() => new ShownChart(scope, view));
  useEffect(() => loadTrace.stop(), [loadTrace]);
  // The order of the cases matters. A chart that is already known stays while the scope loads;
  // only without one does loading show a placeholder, then missing logs offer a retry, and the
  // empty state comes last. Otherwise the tab would claim that there are no entries before it
  // knows.
  return (
    <>
      <ChartRange scope={scope} onOpen={() => shownChart.isEmpty || view.keepChart(shownChart.chart)} />
      {shownChart.hasChart ? (
        <>
          <ChartChips shown={shownChart} view={view} />
          <WhenLogsLoaded days={scope.days}>
            {shownChart.isEmpty ? (
              <EmptyState
                emoji="📈"
                title={translations.placeholder_report_title}
                btnText={translations.chart_new_entry}
                btnPress={() => props.onNewEntry?.(shownChart.kind!.tracker)}
              />
            ) : (
              <ChartCard shown={shownChart} {...props} />
            )}
          </WhenLogsLoaded>
          <ChartLinks shown={shownChart} {...props} />
        </>
      ) : scope.isLoading ? (
        <ChartPlaceholder />
      ) : scope.missing ? (
        <LogsMissing days={scope.days} onRetry={scope.refresh} />
      ) : (
        <EmptyState emoji="📈" title={translations.placeholder_report_title} {...empty} />
      )}
      <SleepInsightsCard {...props} shown={shownChart} />
    </>
  );
});

/**
 * Keeps the open state of the range sheet to itself, so opening or closing it doesn't draw the
 * chart again.
 */
const ChartRange = observer(({ scope, onOpen }: { scope: ReportScope; onOpen: () => void }) => {
  const [isRangeSheetOpen, setRangeSheetOpen] = useState(false);
  const openRangeSheet = () => {
    // Must run before the range can change: the parent uses it to keep the current chart, unless
    // that is empty, and afterwards the old range's chart could no longer be told.
    onOpen();
    setRangeSheetOpen(true);
  };
  return (
    <>
      <RangeCard scope={scope} onPress={openRangeSheet} />
      <RangeSheet scope={scope} visible={isRangeSheetOpen} close={() => setRangeSheetOpen(false)} />
    </>
  );
});

/** The charts to choose from. A single chart has its chip, too, which is its only title. */
const ChartChips = observer(({ shown, view }: { shown: ShownChart; view: ReportView }) => (
  <ChipRow
    label={translations.charts}
    options={shown.chartChoices.map((key) => ({ key, label: translations[chartTitle(key)] }))}
    value={shown.chart!}
    onPress={view.chooseChart}
  />
));

/**
 * The parts get the tab's own props and the one shared `ShownChart`. They must not create their
 * own.
 */
type PartProps = ChartsViewProps & { shown: ShownChart };

/**
 * Draws the selected view with its tabs and buttons. The chart has entries here, but the selected
 * view may still have none; then the tabs stay, so that the user can switch back, and the buttons
 * go, as there is nothing to enlarge or share.
 */
const ChartCard = observer(({ shown, scope: report, view, navigation }: PartProps) => {
  // Points at the view around the chart alone. That view has `collapsable={false}`, as Android may
  // otherwise drop a view that only does layout, and no picture could be taken of it.
  const picture = useRef<View>(null);
  const { views, kind, data, chart, scope } = shown;
  // Passes the id of the selected view, not the key of the chart, so the full screen opens with
  // the same tab's content.
  const openFull = useStableCallback(() => navigation.navigate('FullChart', chartParams(report, kind!.id)));
  const sharePicture = useStableCallback(() => {
    // The caption is built at the press, so it names the view and range that are shown at that
    // moment.
    const caption = reportCaption(translations[kind!.title], report);
    void shareScreen(picture, 'charts', { caption });
  });
  const styles = useStyles();
  return (
    <Card padded>
      {views.length > 1 && (
        <Tabs
          options={views.map(({ id, view: title }) => ({ key: id, label: translations[title] }))}
          value={kind!.id}
          onChange={(id) => view.chooseView(chart!, id)}
        />
      )}
      <View ref={picture} collapsable={false} style={styles.picture}>
        {shown.isViewEmpty ? (
          <EmptyState emoji="📈" title={translations.placeholder_report_title} />
        ) : (
          <LazyChart
            kind={kind!}
            data={data!}
            units={scope.units}
            hasTable
            note={shown.hasTooFewDays ? translations.chart_few_days : undefined}
          />
        )}
      </View>
      {!shown.isViewEmpty && (
        <ChartButtons onShare={report.isOwn ? sharePicture : undefined} onFullScreen={openFull} />
      )}
    </Card>
  );
});

interface ChartButtonsProps {
  /** Missing for another user's reports, whose pictures must not stay on this phone. */
  onShare?: () => void;
  onFullScreen: () => void;
}

const ChartButtons = observer(({ onShare, onFullScreen }: ChartButtonsProps) => {
  // Both buttons grow equally. With two, each takes half of the row; without the share button, the
  // other fills it.
  const halfWidth = { flex: 1 };
  return (
    <ButtonRow>
      <Button
        kind="quiet"
        icon="expand"
        text={translations.full_screen}
        onPress={onFullScreen}
        style={halfWidth}
      />
      {onShare && (
        <Button
          kind="quiet"
          icon="share"
          text={translations.share}
          label={translations.share_picture}
          onPress={onShare}
          style={halfWidth}
        />
      )}
    </ButtonRow>
  );
});

type InsightsProps = Pick<PartProps, 'shown' | 'scope' | 'navigation'>;

/** Opens the insights for the chart's tracker. */
const InsightsRow = observer(({ shown, scope: { params }, navigation }: InsightsProps) => {
  // Several charts can share a tracker, so the tracker alone can't decide whether the insights
  // fit. The kind's trend type is checked first, and the tracker then gives the screen.
  const { tracker } = shown.kind!;
  // The insights about stool don't cover urine, which has the same tracker.
  const screen = trendTypeOf(shown.kind!) && insightScreenOf(tracker);
  if (!screen || !hasScreen(screen)) return null;
  const openInsights = () => {
    // Only the tracker's kind is sent along, no entries or dates.
    AnalyticsService.trackSingleEvent('s_insights', { type: tracker });
    navigation.navigate(screen, params);
  };
  return <Row emoji="🔭" name={translations.insight} onPress={openInsights} />;
});

/**
 * Opens the sleep insights if a watch records the nights. Without logged nights, no sleep chart links to
 * them.
 */
const SleepInsightsCard = observer(({ shown, scope, navigation }: InsightsProps) => {
  const { isOfOneself, params, isLoading } = scope;
  // The store is asked only for the user's own reports, as the source on this phone says nothing
  // about somebody else's nights.
  const hasSleepSource = isOfOneself && GlobalStore.healthSource('sleep') !== null;
  if (
    !hasSleepSource ||
    isLoading ||
    shown.chartChoices.some((chart) => getChartKind(chart).tracker === 'sleep')
  )
    return null;
  // Reached only when the choices are complete and none is a sleep chart. While loading, a sleep
  // chart might still turn up, and the card would appear and vanish again.
  return (
    <Card>
      <Row
        emoji="🌙"
        tracker="sleep"
        name={translations.sleep_insights_title}
        onPress={() => navigation.navigate('SleepInsight', params)}
      />
    </Card>
  );
});

/** Opens the correlations of the chart's kind of entries. */
const TrendsRow = observer(({ shown, scope: { params }, navigation }: InsightsProps) => {
  // Without a trend type, the Trends screen would have nothing to select, so there is no row.
  const selectedType = trendTypeOf(shown.kind!);
  if (!selectedType) return null;
  // The type is spread in last, so it wins over one that the report's params may carry.
  const open = () => navigation.navigate('Trends', { ...params, selectedType });
  return <Row emoji="🔗" name={translations.trends1} onPress={open} />;
});

/** The links below the chart: to a comparison, insights, its entries, and a new entry. */
const ChartLinks = observer(({ shown, scope, onShowEntries, onNewEntry, navigation }: PartProps) => (
  <Card>
    <CompareRow shown={shown} scope={scope} navigation={navigation} />
    <InsightsRow shown={shown} scope={scope} navigation={navigation} />
    {scope.isOwn && <TrendsRow shown={shown} scope={scope} navigation={navigation} />}
    {shown.kind!.tracker === 'cycle' && <CycleCalendarRow scope={scope} navigation={navigation} />}
    <Row icon="list" name={translations.timeline} onPress={() => onShowEntries(shown.chart!)} />
    {onNewEntry && (
      <Row icon="plus" name={translations.chart_new_entry} onPress={() => onNewEntry(shown.kind!.tracker)} />
    )}
  </Card>
));

/** Opens the cycle calendar of the first shown plan that has cycles, or else of the first one. */
const CycleCalendarRow = observer(({ scope, navigation }: Pick<PartProps, 'scope' | 'navigation'>) => {
  const { plans, source } = scope;
  // Each plan is asked about alone, to learn which one has the cycles. With plans A and B and
  // cycles only in B, this gives B; with no cycles in either, it gives A; without plans, it gives
  // undefined, and the row is left out.
  const plan = plans.find((candidate) => source.cyclesOf([candidate], scope.range).length > 0) ?? plans[0];
  if (!plan) return null;
  return (
    <Row
      icon="calendar"
      name={translations.cycle_insights}
      onPress={() => navigation.navigate('CycleInsights', { plan_id: plan.key, user_id: source.userId })}
    />
  );
});

type CompareRowProps = Pick<PartProps, 'shown' | 'scope' | 'navigation'>;

/**
 * Asks for a second chart and opens both in a comparison. The idea for a comparison is shown only
 * in the user's own reports. The comparison keeps the report's last day but not its length:
 * `rangeOf` is spread after the chart params, so its dates replace theirs.
 */
const CompareRow = observer(({ shown, scope, navigation }: CompareRowProps) => {
  const [isChoosing, setChoosing] = useState(false);
  // Used twice: the sheet leaves it out, so a chart can't be compared with itself, and it becomes
  // the first chart of the comparison.
  const kind = shown.kind!;
  return (
    <>
      <Row
        emoji="🔍"
        name={translations.reports_compare}
        state={scope.isOwn ? comparisonIdeaText(kind) : undefined}
        shownState={scope.isOwn && boldComparisonIdea(kind, 'strongNote')}
        whole
        onPress={() => setChoosing(true)}
      />
      <ChartChoiceSheet
        visible={isChoosing}
        close={() => setChoosing(false)}
        title={translations.compare_with}
        report={scope}
        excluded={kind}
        onChoose={({ id }) =>
          sheetFlow.afterwards(() =>
            navigation.navigate('ComparisonScreen', {
              ...chartParams(scope, kind.id),
              second: id,
              // Correlations need this many days.
              ...rangeOf(correlationDays, scope.range.to),
            }),
          )
        }
      />
    </>
  );
});

/**
 * The negative margins equal the paddings at the top and sides, so the background reaches outwards
 * while the chart stays in its place. Change them together. The bottom has padding only, which
 * sets the chart apart from the buttons.
 */
const useStyles = themedStyles(({ colors, space }) => ({
  // The shared picture has the card's background and margin, but neither its tabs nor its buttons.
  picture: {
    marginTop: -space.m,
    marginHorizontal: -space.l,
    paddingVertical: space.m,
    paddingHorizontal: space.l,
    backgroundColor: colors.card,
  },
}));
