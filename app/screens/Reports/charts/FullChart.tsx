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
import { reportCaption, planText } from '@/components/pages/reportCaption';
import { shareScreen } from '@/components/pages/shareScreen';
import { AppText, HeaderText } from '@/components/look/texts';
import { WhenLogsLoaded } from '@/components/times/WhenLogsLoaded';
import { themedStyles } from '@/components/look/theme';
import type { ChartParams } from '@/domain/catalogues/route';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { dependentName } from '@/domain/records/careTeam';
import { rangeText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { chartsToChoose, rowOfChart } from './ChartChoice';
import { ChartName } from './ChartName';
import { ComparedCharts } from './ComparedCharts';

/** What stands around the days: the heading, and for each chart its dates, its names and “Over time”. */
const heading = 56;
const besides = 108;

/** What was chosen here holds for the comparison that lies below. */
function tellBefore(navigation: StackNavigation, params: ChartParams): void {
  const before = navigation.getState().routes.at(-2);
  if (before?.name !== 'ComparisonScreen') return;
  navigation.dispatch({ ...CommonActions.setParams(params), source: before.key });
}

/** One chart, or two below each other, over the whole screen and along its longer side. */
const FullChart = observer(({ route }: ScreenProps<'FullChart'>) => {
  const styles = useStyles();
  const navigation = useNavigation<StackNavigation>();
  const [charts] = useState(() => new ComparedCharts(route.params));
  /** Which of the two charts is to give way to another one. */
  const [choosing, setChoosing] = useState<number | null>(null);
  const choose = (kind: ChartKind) => {
    charts.choose(choosing!, kind);
    setChoosing(null);
    tellBefore(navigation, charts.params);
  };
  useEffect(() => charts.follow(), [charts]);
  const picture = useRef<View>(null);
  const { kinds, scope, sharedDay } = charts;
  const { report } = charts;
  const { person } = report.source;
  const whose = person ? dependentName(person) : !report.isOfOneself && planText(report);
  const share = () => {
    const words = reportCaption(joinWithCommas(kinds.map(({ title }) => translations[title])), charts.report);
    void shareScreen(picture, kinds.length > 1 ? 'comparison_full_chart' : 'full_chart', { caption: words });
  };
  return (
    <LandscapeView>
      {({ height }) => (
        <View style={styles.whole}>
          <View style={styles.heading}>
            {kinds.length > 1 ? (
              kinds.map((kind, place) => (
                <ChartName key={place} kind={kind} type="sheetTitle" onPress={() => setChoosing(place)} />
              ))
            ) : (
              <HeaderText type="sheetTitle" aria-level={1} numberOfLines={1} style={styles.title}>
                {translations[kinds[0].title]}
              </HeaderText>
            )}
            <AppText type="note" style={styles.range}>
              {[whose, rangeText(report.range)].filter(Boolean).join(' · ')}
            </AppText>
            {charts.report.isOwn && !charts.report.isLoading && (
              <IconButton icon="share" on="tint" label={translations.share_picture} onPress={share} />
            )}
            <IconButton
              icon="close"
              on="tint"
              label={translations.close}
              onPress={() => (choosing === null ? navigation.goBack() : setChoosing(null))}
            />
          </View>
          <View ref={picture} collapsable={false} style={styles.whole}>
            <ScrollView contentContainerStyle={styles.charts}>
              {choosing !== null && <Choice charts={charts} place={choosing} onChoose={choose} />}
              {choosing === null && (
                <WhenLogsLoaded days={charts.report.days}>
                  {kinds.map((kind, place) => (
                    <LazyChart
                      key={`${place} ${kind.id}`}
                      kind={kind}
                      data={charts.dataAt(place)}
                      storedChoices={charts.namesAt(place)}
                      units={scope.units}
                      height={Math.max(56, (height - heading) / kinds.length - besides)}
                      shared={kinds.length > 1 ? sharedDay : undefined}
                    />
                  ))}
                </WhenLogsLoaded>
              )}
            </ScrollView>
          </View>
        </View>
      )}
    </LandscapeView>
  );
});
export default withSharedReports(FullChart);

interface ChoiceProps {
  charts: ComparedCharts;
  place: number;
  onChoose: (kind: ChartKind) => void;
}

/** In the place of the charts: a sheet would rise from the side. */
const Choice = observer(({ charts: { kinds, report }, place, onChoose }: ChoiceProps) => (
  <View role="radiogroup" aria-label={translations.choose_chart}>
    {chartsToChoose(report, kinds[1 - place]).map((kind) => (
      <Row
        key={kind.id}
        {...rowOfChart(kind)}
        choice={kind === kinds[place]}
        onPress={() => onChoose(kind)}
      />
    ))}
  </View>
));

const useStyles = themedStyles(({ colors, space }) => ({
  whole: { flex: 1, backgroundColor: colors.card },
  heading: {
    minHeight: heading,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
  },
  title: { flexShrink: 1 },
  range: { flexGrow: 1 },
  charts: { paddingHorizontal: space.l, gap: space.s },
}));
