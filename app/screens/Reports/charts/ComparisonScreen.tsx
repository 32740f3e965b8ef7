/*
 * Shows the charts of a comparison with their correlated pairs, and shares them as one picture.
 * The `ComparedCharts` instance is created from the route and holds the state: the range, the
 * selected pair, the hidden series and the selected day. Each chart gets its share of it by its
 * place and writes changes back there, so both stay in step. The way to the full screen and back
 * goes through route params, not through the shared object.
 */
import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { LazyChart } from '@/components/charts/LazyChart';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { openPage } from '@/components/pages/openPage';
import { datesText, reportCaption, planText } from '@/components/pages/reportCaption';
import { Screen } from '@/components/pages/Screen';
import { shareScreen } from '@/components/pages/shareScreen';
import { WhenLogsLoaded } from '@/components/times/WhenLogsLoaded';
import { themedStyles } from '@/components/look/theme';
import { ActionMenu } from '@/components/sheets/ActionMenu';
import { outsideServices } from '@/config/outsideServices';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { rangeText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { bugForm } from '@/screens/Account/webPages';
import { ChartChoiceSheet } from './ChartChoiceSheet';
import { ChartName } from './ChartName';
import { ComparedCharts } from './ComparedCharts';
import { CorrelatedPairs } from './CorrelatedPairs';

/** Two charts below each other over the same days. Selecting a day in one selects it in both. */
const ComparisonScreen = observer(({ route, navigation }: ScreenProps<'ComparisonScreen'>) => {
  const styles = useStyles();
  // Kept for the life of the screen, so that new params don't lose the selected day. The report is
  // set here once; later params change the charts, the pair and the series, but neither days nor
  // plan.
  const [charts] = useState(() => new ComparedCharts(route.params));
  // `follow` returns the function that stops it, which the effect hands on as its cleanup.
  useEffect(() => charts.follow(), [charts]);
  // Also runs after the first render, where it only repeats what the constructor has read.
  useEffect(() => charts.applyParams(route.params), [charts, route.params]);
  // Covers the pairs and all charts, so they are shared together. The button waits until the
  // report has loaded, as the picture would otherwise lack them.
  const picture = useRef<View>(null);
  const { kinds } = charts;
  return (
    <Screen
      back
      title={translations.modal_comparison_label}
      subtitle={rangeText(charts.range)}
      secondSubtitle={charts.report.isOfOneself ? undefined : planText(charts.report)}
      isOthers={!charts.report.isOfOneself}
      actions={
        <>
          <IconButton
            icon="expand"
            label={translations.full_screen}
            onPress={() => navigation.navigate('FullChart', charts.routeParams)}
          />
          <HelpMenu navigation={navigation} />
        </>
      }
      action={
        charts.report.isOwn &&
        !charts.report.isLoading && (
          <Button
            text={translations.share_picture}
            icon="share"
            onPress={() =>
              shareScreen(picture, 'comparison', {
                caption: reportCaption(
                  translations.modal_comparison_label,
                  charts.report,
                  datesText(charts.range),
                ),
              })
            }
          />
        )
      }
    >
      <WhenLogsLoaded days={charts.report.days}>
        <View ref={picture} collapsable={false} style={styles.charts}>
          <CorrelatedPairs charts={charts} />
          {kinds.map((kind, place) => (
            <ComparedChart key={place} {...{ charts, kind, place }} />
          ))}
        </View>
      </WhenLogsLoaded>
    </Screen>
  );
});
export default withSharedReports(ComparisonScreen);

/** Links to the bug form and the community, if they are configured. */
function HelpMenu({ navigation }: Pick<ScreenProps<'ComparisonScreen'>, 'navigation'>) {
  // An entry without a link is dropped, and with none left the whole menu is, so it never opens
  // empty.
  const help = [
    { icon: 'flag' as const, text: translations.report_bug, link: bugForm() },
    { icon: 'users' as const, text: translations.community, link: outsideServices.pages.community },
  ].filter(({ link }) => link);
  if (help.length === 0) return null;
  return (
    <ActionMenu
      label={translations.more_options}
      actions={help.map(({ icon, text, link }) => ({
        icon,
        text,
        onPress: () => openPage(navigation, text, link),
      }))}
    />
  );
}

interface ComparedChartProps {
  charts: ComparedCharts;
  kind: ChartKind;
  /**
   * The index in `kinds`, which also finds the chart's data and series choices. It is the key of
   * this component, too, so replacing a chart keeps the component.
   */
  place: number;
}

const ComparedChart = observer(({ charts, kind, place }: ComparedChartProps) => {
  const [isChoiceOpen, setChoiceOpen] = useState(false);
  // `LazyChart` has the kind's id as its key and so starts afresh for another chart. The sheet
  // leaves out the other chart, found by identity; with a single chart there is none. Choosing
  // resets this place's series and the selected pair, which belonged to the old chart, while the
  // other chart keeps its series.
  return (
    <Card padded>
      <ChartName kind={kind} type="section" onPress={() => setChoiceOpen(true)} />
      <LazyChart
        key={kind.id}
        kind={kind}
        data={charts.data[place]}
        storedChoices={charts.seriesChoicesAt(place)}
        units={charts.scope.units}
        height={130}
        shared={charts.sharedDay}
      />
      <ChartChoiceSheet
        visible={isChoiceOpen}
        close={() => setChoiceOpen(false)}
        title={translations.choose_chart}
        report={charts.report}
        chosen={kind.id}
        excluded={charts.kinds.find((other) => other !== kind)}
        onChoose={(chosen) => charts.replaceChart(place, chosen)}
      />
    </Card>
  );
});

const useStyles = themedStyles(({ space }) => ({ charts: { gap: space.cards } }));
