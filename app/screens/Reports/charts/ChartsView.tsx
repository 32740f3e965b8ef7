import { observer } from 'mobx-react';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/Button';
import { Card } from '@/components/Card';
import { LaterChart } from '@/components/charts/LaterChart';
import { ChipRow } from '@/components/Chip';
import { EmptyState } from '@/components/EmptyState';
import type { Navigation } from '@/components/navigation';
import { RangeCard } from '@/components/RangeCard';
import { RangeSheet } from '@/components/RangeSheet';
import { Row } from '@/components/Row';
import { shareScreen } from '@/components/shareScreen';
import { sheetFlow } from '@/components/SheetFlow';
import { Skeleton, SkeletonShape } from '@/components/Skeleton';
import { Tabs } from '@/components/Tabs';
import { themedStyles } from '@/components/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { chartName } from '@/domain/charts/entriesOfChart';
import type { TrackerKind } from '@/domain/trackers';
import translations from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import type { ReportView } from '../ReportView';
import { ChartChoice } from './ChartChoice';
import { chartParams } from './ComparedCharts';
import { ShownChart } from './ShownChart';

export interface ChartsViewProps {
  scope: ReportScope;
  view: ReportView;
  onCheckIn: () => void;
  /** Leads to the entries that the chart is made of. */
  onEntries: (chart: number) => void;
  onNewEntry: (tracker: TrackerKind) => void;
  navigation: Pick<Navigation, 'navigate'>;
}

/** How things develop: one chart at a time, over the days and for the plan that the timeline shows. */
export const ChartsView = observer((props: ChartsViewProps) => {
  const { scope, view, onCheckIn, onEntries, onNewEntry, navigation } = props;
  const [shown] = useState(() => new ShownChart(scope, view));
  const [isChoosingDays, setChoosingDays] = useState(false);
  const [isComparing, setComparing] = useState(false);
  const { kind, chart, offered } = shown;
  return (
    <>
      <RangeCard scope={scope} onPress={() => setChoosingDays(true)} />
      {kind && chart !== undefined ? (
        <>
          {offered.length > 1 && (
            <ChipRow
              label={translations.charts}
              options={offered.map((key) => ({ key, label: translations[chartName(key)] }))}
              value={chart}
              onPress={view.choose}
            />
          )}
          <ChartCard
            {...{ shown, view, kind, chart }}
            onFull={() => navigation.navigate('FullChart', chartParams(scope, kind.id))}
          />
          <Card>
            <Row
              emoji="🔍"
              name={translations.reports_compare}
              state={ideaFor(kind)}
              whole
              onPress={() => setComparing(true)}
            />
            <Row icon="list" name={translations.timeline} onPress={() => onEntries(chart)} />
            <Row icon="plus" name={translations.chart_new_entry} onPress={() => onNewEntry(kind.tracker)} />
          </Card>
          <ChartChoice
            visible={isComparing}
            close={() => setComparing(false)}
            title={translations.compare_with}
            report={scope}
            without={kind}
            onChoose={({ id }) =>
              sheetFlow.afterwards(() =>
                navigation.navigate('ComparisonScreen', chartParams(scope, kind.id, id)),
              )
            }
          />
        </>
      ) : scope.isLoading ? (
        <ChartToCome />
      ) : (
        <EmptyState
          emoji="📈"
          title={translations.placeholder_report_title}
          subTitle={translations.placeholder_report_subtitle1}
          btnText={translations.placeholder_report_btnText}
          btnPress={onCheckIn}
        />
      )}
      <RangeSheet scope={scope} visible={isChoosingDays} close={() => setChoosingDays(false)} />
    </>
  );
});
interface ChartCardProps {
  shown: ShownChart;
  view: ReportView;
  kind: ChartKind;
  chart: number;
  onFull: () => void;
}

/** What this could be compared with. Times of activities have no idea of their own. */
const ideaFor = ({ id }: ChartKind): string =>
  translations[`pop_compare_${id === 19 ? 10 : id}` as 'pop_compare_1'];

const ChartCard = observer(({ shown, view, kind, chart, onFull }: ChartCardProps) => {
  const styles = useStyles();
  const picture = useRef<View>(null);
  const { views, data, scope } = shown;
  return (
    <View ref={picture} collapsable={false}>
      <Card padded>
        {views.length > 1 && (
          <Tabs
            options={views.map(({ id, view: word }) => ({ key: id, label: translations[word] }))}
            value={kind.id}
            onChange={(id) => view.chooseView(chart, id)}
          />
        )}
        <LaterChart kind={kind} data={data!} units={scope.units} hasTable />
        <View style={styles.ways}>
          <IconButton icon="expand" on="tint" label={translations.full_screen} onPress={onFull} />
          <IconButton
            icon="share"
            on="tint"
            label={translations.share_picture}
            onPress={() => void shareScreen(picture, 'charts')}
          />
        </View>
      </Card>
    </View>
  );
});

/** The shape of a chart that is on its way. */
const ChartToCome = () => (
  <Skeleton>
    <Card padded>
      <SkeletonShape width="45%" height={28} />
      <SkeletonShape height={180} />
      <SkeletonShape width="70%" height={28} />
    </Card>
  </Skeleton>
);

const useStyles = themedStyles(({ space }) => ({
  ways: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s },
}));
