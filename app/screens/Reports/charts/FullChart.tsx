import { CommonActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { LazyChart } from '@/components/charts/LazyChart';
import { LandscapeView } from '@/components/look/LandscapeView';
import { Row } from '@/components/lists/Row';
import type { ScreenProps, StackNavigation } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { datesText, reportCaption, subjectText } from '@/components/pages/reportCaption';
import { shareScreen } from '@/components/pages/shareScreen';
import { AppText, HeaderText } from '@/components/look/texts';
import { WhenLogsLoaded } from '@/components/times/WhenLogsLoaded';
import { themedStyles } from '@/components/look/theme';
import type { ChartParams } from '@/domain/catalogues/route';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { rangeText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { findChartChoices, chartRowProps } from './ChartChoiceSheet';
import { ChartName } from './ChartName';
import { ComparedCharts } from './ComparedCharts';

/**
 * The height of all that surrounds the plots: the heading, and for each chart its dates, names and "Over
 * time".
 */
const headingHeight = 56;
const chartMargins = 108;

/** Applies the chosen charts to the comparison screen below this one. */
function updateComparisonScreen(navigation: StackNavigation, params: ChartParams): void {
  const previousRoute = navigation.getState().routes.at(-2);
  if (previousRoute?.name !== 'ComparisonScreen') return;
  navigation.dispatch({ ...CommonActions.setParams(params), source: previousRoute.key });
}

/** One chart, or two below each other, over the full screen in landscape. */
const FullChart = observer(({ route }: ScreenProps<'FullChart'>) => {
  const styles = useStyles();
  const navigation = useNavigation<StackNavigation>();
  const [charts] = useState(() => new ComparedCharts(route.params));
  /** The position of the chart that the user is replacing, or null. */
  const [replacedIndex, setReplacedIndex] = useState<number | null>(null);
  const replaceChart = (kind: ChartKind) => {
    charts.replaceChart(replacedIndex!, kind);
    setReplacedIndex(null);
    updateComparisonScreen(navigation, charts.routeParams);
  };
  useEffect(() => charts.follow(), [charts]);
  const picture = useRef<View>(null);
  const { kinds, scope, sharedDay } = charts;
  const sharePicture = () => {
    const caption = reportCaption(
      joinWithCommas(kinds.map(({ title }) => translations[title])),
      charts.report,
      datesText(charts.range),
    );
    void shareScreen(picture, kinds.length > 1 ? 'comparison_full_chart' : 'full_chart', {
      caption: caption,
    });
  };
  return (
    <LandscapeView>
      {({ height }) => (
        <View style={styles.whole}>
          <View style={styles.heading}>
            {kinds.length > 1 ? (
              kinds.map((kind, index) => (
                <ChartName
                  key={index}
                  kind={kind}
                  type="sheetTitle"
                  onPress={() => setReplacedIndex(index)}
                />
              ))
            ) : (
              <HeaderText type="sheetTitle" aria-level={1} numberOfLines={1} style={styles.title}>
                {translations[kinds[0].title]}
              </HeaderText>
            )}
            <AppText type="note" style={styles.range}>
              {[subjectText(charts.report), rangeText(charts.range)].filter(Boolean).join(' · ')}
            </AppText>
            {charts.report.isOwn && !charts.report.isLoading && (
              <IconButton icon="share" on="tint" label={translations.share_picture} onPress={sharePicture} />
            )}
            <IconButton
              icon="close"
              on="tint"
              label={translations.close}
              onPress={() => (replacedIndex === null ? navigation.goBack() : setReplacedIndex(null))}
            />
          </View>
          <ScrollView>
            <View ref={picture} collapsable={false} style={styles.charts}>
              {replacedIndex !== null && (
                <ChartReplacementList charts={charts} index={replacedIndex} onChoose={replaceChart} />
              )}
              {replacedIndex === null && (
                <WhenLogsLoaded days={charts.report.days}>
                  {kinds.map((kind, index) => (
                    <LazyChart
                      key={`${index} ${kind.id}`}
                      kind={kind}
                      data={charts.data[index]}
                      storedChoices={charts.seriesChoicesAt(index)}
                      units={scope.units}
                      height={Math.max(56, (height - headingHeight) / kinds.length - chartMargins)}
                      shared={kinds.length > 1 ? sharedDay : undefined}
                    />
                  ))}
                </WhenLogsLoaded>
              )}
            </View>
          </ScrollView>
        </View>
      )}
    </LandscapeView>
  );
});
export default withSharedReports(FullChart);

interface ChartReplacementProps {
  charts: ComparedCharts;
  index: number;
  onChoose: (kind: ChartKind) => void;
}

/**
 * The charts to choose from. A list in place of a sheet, which would rise from the side of the rotated
 * screen.
 */
const ChartReplacementList = observer(
  ({ charts: { kinds, report }, index, onChoose }: ChartReplacementProps) => (
    <View role="radiogroup" aria-label={translations.choose_chart}>
      {findChartChoices(report, kinds[1 - index]).map((kind) => (
        <Row
          key={kind.id}
          {...chartRowProps(kind)}
          choice={kind === kinds[index]}
          onPress={() => onChoose(kind)}
        />
      ))}
    </View>
  ),
);

const useStyles = themedStyles(({ colors, space }) => ({
  whole: { flex: 1, backgroundColor: colors.card },
  heading: {
    minHeight: headingHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
  },
  title: { flexShrink: 1 },
  range: { flexGrow: 1 },
  charts: {
    // For the name of a touched day, which may stand above its chart.
    paddingTop: space.s,
    paddingHorizontal: space.l,
    gap: space.s,
    // The shared picture would be transparent without a background.
    backgroundColor: colors.card,
  },
}));
