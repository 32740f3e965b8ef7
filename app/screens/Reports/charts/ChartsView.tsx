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
import type { WayOn } from '../DayList';
import type { ReportView } from '../ReportView';
import { ChartChoice } from './ChartChoice';
import { chartParams } from './ComparedCharts';
import { ideaFor } from './ideaFor';
import { ShownChart } from './ShownChart';

interface ChartsViewProps {
  scope: ReportScope;
  view: ReportView;
  empty: WayOn;
  /** Leads to the entries that the chart is made of. */
  onEntries: (chart: number) => void;
  /** Nobody adds anything for somebody else. */
  onNewEntry?: (tracker: TrackerKind) => void;
  navigation: Pick<Navigation, 'navigate'>;
}

/**
 * How things develop: one chart at a time, over the days and for the plan that the timeline shows. Each part is drawn by
 * itself, so that another chart shows at once.
 */
export const ChartsView = observer((props: ChartsViewProps) => {
  const { scope, view, empty } = props;
  const [opening] = useState(() => startTrace('reports_charts_load_time'));
  const [shown] = useState(() => new ShownChart(scope, view));
  useEffect(() => opening.stop(), [opening]);
  return (
    <>
      <ChosenDays scope={scope} onChoose={() => shown.isWaiting || view.keep(shown.chart)} />
      {shown.hasAny ? (
        <>
          <Offered shown={shown} view={view} />
          <WhenLogsLoaded days={scope.days}>
            {shown.isWaiting ? (
              <EmptyState
                emoji="📈"
                title={translations.placeholder_report_title}
                btnText={translations.chart_new_entry}
                btnPress={() => props.onNewEntry?.(shown.kind!.tracker)}
              />
            ) : (
              <ChartCard shown={shown} {...props} />
            )}
          </WhenLogsLoaded>
          <Ways shown={shown} {...props} />
        </>
      ) : scope.isLoading ? (
        <ChartPlaceholder />
      ) : scope.missing ? (
        <LogsMissing days={scope.days} onRetry={scope.refresh} />
      ) : (
        <EmptyState emoji="📈" title={translations.placeholder_report_title} {...empty} />
      )}
      <WatchedNights {...props} shown={shown} />
    </>
  );
});

const ChosenDays = observer(({ scope, onChoose }: { scope: ReportScope; onChoose: () => void }) => {
  const [isChoosing, setChoosing] = useState(false);
  const choose = () => {
    onChoose();
    setChoosing(true);
  };
  return (
    <>
      <RangeCard scope={scope} onPress={choose} />
      <RangeSheet scope={scope} visible={isChoosing} close={() => setChoosing(false)} />
    </>
  );
});

/** Nothing else says what the chart is about: a single one stands there, too. */
const Offered = observer(({ shown, view }: { shown: ShownChart; view: ReportView }) => (
  <ChipRow
    label={translations.charts}
    options={shown.offered.map((key) => ({ key, label: translations[chartTitle(key)] }))}
    value={shown.chart!}
    onPress={view.choose}
  />
));

type PartProps = ChartsViewProps & { shown: ShownChart };

const ChartCard = observer(({ shown, scope: report, view, navigation }: PartProps) => {
  const picture = useRef<View>(null);
  const { views, kind, data, chart, scope } = shown;
  const openFull = useStableCallback(() => navigation.navigate('FullChart', chartParams(report, kind!.id)));
  const share = useStableCallback(() => {
    const words = reportCaption(translations[chartTitle(chart!)], report);
    void shareScreen(picture, 'charts', { caption: words });
  });
  const styles = useStyles();
  return (
    <Card padded>
      <View ref={picture} collapsable={false} style={styles.picture}>
        {views.length > 1 && (
          <Tabs
            options={views.map(({ id, view: word }) => ({ key: id, label: translations[word] }))}
            value={kind!.id}
            onChange={(id) => view.chooseView(chart!, id)}
          />
        )}
        {shown.isViewEmpty ? (
          <EmptyState emoji="📈" title={translations.placeholder_report_title} />
        ) : (
          <LazyChart
            kind={kind!}
            data={data!}
            units={scope.units}
            hasTable
            note={shown.isBeginning ? translations.chart_few_days : undefined}
          />
        )}
      </View>
      {!shown.isViewEmpty && <ChartButtons onShare={report.isOwn ? share : undefined} onFull={openFull} />}
    </Card>
  );
});

interface ChartButtonsProps {
  /** To share. None is taken of what belongs to somebody else: it would stay on this phone. */
  onShare?: () => void;
  onFull: () => void;
}

const ChartButtons = observer(({ onShare, onFull }: ChartButtonsProps) => {
  const half = { flex: 1 };
  return (
    <ButtonRow>
      <Button kind="quiet" icon="expand" text={translations.full_screen} onPress={onFull} style={half} />
      {onShare && (
        <Button
          kind="quiet"
          icon="share"
          text={translations.share}
          label={translations.share_picture}
          onPress={onShare}
          style={half}
        />
      )}
    </ButtonRow>
  );
});

type InsightsProps = Pick<PartProps, 'shown' | 'scope' | 'navigation'>;

/** To the screen that looks deeper into what was logged of the kind. */
const Insights = observer(({ shown, scope: { params }, navigation }: InsightsProps) => {
  const { tracker } = shown.kind!;
  // Those of stool say nothing about urine.
  const screen = trendTypeOf(shown.kind!) && insightScreenOf(tracker);
  if (!screen || !hasScreen(screen)) return null;
  const open = () => {
    AnalyticsService.trackSingleEvent('s_insights', { type: tracker });
    navigation.navigate(screen, params);
  };
  return <Row emoji="🔭" name={translations.insight} onPress={open} />;
});

/** Who leaves their nights to a watch has no chart of logged ones that would lead there. */
const WatchedNights = observer(({ shown, scope, navigation }: InsightsProps) => {
  const { isOfOneself, params, isLoading } = scope;
  const isWatched = isOfOneself && GlobalStore.healthSource('sleep') !== null;
  if (!isWatched || isLoading || shown.offered.some((chart) => getChartKind(chart).tracker === 'sleep'))
    return null;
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

/** To what goes together with this. */
const TrendsRow = observer(({ shown, scope: { params }, navigation }: InsightsProps) => {
  const selectedType = trendTypeOf(shown.kind!);
  if (!selectedType) return null;
  const open = () => navigation.navigate('Trends', { ...params, selectedType });
  return <Row emoji="🔗" name={translations.trends1} onPress={open} />;
});

/** On to a second chart, to the entries of this one, and to a new entry. */
const Ways = observer(({ shown, scope, onEntries, onNewEntry, navigation }: PartProps) => (
  <Card>
    <Compare shown={shown} scope={scope} navigation={navigation} />
    <Insights shown={shown} scope={scope} navigation={navigation} />
    {scope.isOwn && <TrendsRow shown={shown} scope={scope} navigation={navigation} />}
    {shown.kind!.tracker === 'cycle' && <ToCalendar scope={scope} navigation={navigation} />}
    <Row icon="list" name={translations.timeline} onPress={() => onEntries(shown.chart!)} />
    {onNewEntry && (
      <Row icon="plus" name={translations.chart_new_entry} onPress={() => onNewEntry(shown.kind!.tracker)} />
    )}
  </Card>
));

/** The cycles of the plan in sight, or of the first that knows any. */
const ToCalendar = observer(({ scope, navigation }: Pick<PartProps, 'scope' | 'navigation'>) => {
  const { plans, source } = scope;
  const plan = plans.find((one) => source.cyclesOf([one], scope.range).length > 0) ?? plans[0];
  if (!plan) return null;
  return (
    <Row
      icon="calendar"
      name={translations.cycle_insights}
      onPress={() => navigation.navigate('CycleInsights', { plan_id: plan.key, user_id: source.userId })}
    />
  );
});

type CompareProps = Pick<PartProps, 'shown' | 'scope' | 'navigation'>;

const Compare = observer(({ shown, scope, navigation }: CompareProps) => {
  const [isChoosing, setChoosing] = useState(false);
  const kind = shown.kind!;
  return (
    <>
      <Row
        emoji="🔍"
        name={translations.reports_compare}
        state={scope.isOwn ? ideaFor(kind) : undefined}
        whole
        onPress={() => setChoosing(true)}
      />
      <ChartChoice
        visible={isChoosing}
        close={() => setChoosing(false)}
        title={translations.compare_with}
        report={scope}
        without={kind}
        onChoose={({ id }) =>
          sheetFlow.afterwards(() =>
            navigation.navigate('ComparisonScreen', {
              ...chartParams(scope, kind.id),
              second: id,
              // What goes together shows over as many.
              ...rangeOf(correlationDays, scope.range.to),
            }),
          )
        }
      />
    </>
  );
});

const useStyles = themedStyles(({ colors, space }) => ({
  // Up to the card's edge: what is taken has its ground and its margin, and none of the buttons.
  picture: {
    gap: space.m,
    margin: -space.l,
    marginBottom: 0,
    padding: space.l,
    paddingBottom: space.m,
    backgroundColor: colors.card,
  },
}));
