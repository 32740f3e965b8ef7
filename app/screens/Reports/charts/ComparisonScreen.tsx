import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { LazyChart } from '@/components/charts/LazyChart';
import type { ScreenProps } from '@/components/pages/navigation';
import { withSharedReports } from '@/components/pages/withSharedReports';
import { openPage } from '@/components/pages/openPage';
import { reportCaption, planText } from '@/components/pages/reportCaption';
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
import { ChartChoice } from './ChartChoice';
import { ChartName } from './ChartName';
import { ComparedCharts } from './ComparedCharts';
import { PairsOfCharts } from './PairsOfCharts';

/** Two charts below each other, over the same days: a touched day says what both have of it. */
const ComparisonScreen = observer(({ route, navigation }: ScreenProps<'ComparisonScreen'>) => {
  const styles = useStyles();
  const [charts] = useState(() => new ComparedCharts(route.params));
  useEffect(() => charts.follow(), [charts]);
  useEffect(() => charts.take(route.params), [charts, route.params]);
  const picture = useRef<View>(null);
  const { kinds } = charts;
  return (
    <Screen
      back
      title={translations.modal_comparison_label}
      subtitle={rangeText(charts.report.range)}
      secondSubtitle={charts.report.isOfOneself ? undefined : planText(charts.report)}
      isOthers={!charts.report.isOfOneself}
      actions={
        <>
          <IconButton
            icon="expand"
            label={translations.full_screen}
            onPress={() => navigation.navigate('FullChart', charts.params)}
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
                caption: reportCaption(translations.modal_comparison_label, charts.report),
              })
            }
          />
        )
      }
    >
      <WhenLogsLoaded days={charts.report.days}>
        <View ref={picture} collapsable={false} style={styles.charts}>
          <PairsOfCharts charts={charts} />
          {kinds.map((kind, place) => (
            <ComparedChart key={place} {...{ charts, kind, place }} />
          ))}
        </View>
      </WhenLogsLoaded>
    </Screen>
  );
});
export default withSharedReports(ComparisonScreen);

/** Pages of ours, where there are any. */
function HelpMenu({ navigation }: Pick<ScreenProps<'ComparisonScreen'>, 'navigation'>) {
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
  place: number;
}

const ComparedChart = observer(({ charts, kind, place }: ComparedChartProps) => {
  const [isChoosing, setChoosing] = useState(false);
  return (
    <Card padded>
      <ChartName kind={kind} type="section" onPress={() => setChoosing(true)} />
      <LazyChart
        key={kind.id}
        kind={kind}
        data={charts.dataAt(place)}
        storedChoices={charts.namesAt(place)}
        units={charts.scope.units}
        height={130}
        shared={charts.sharedDay}
      />
      <ChartChoice
        visible={isChoosing}
        close={() => setChoosing(false)}
        title={translations.choose_chart}
        report={charts.report}
        chosen={kind.id}
        without={charts.kinds.find((other) => other !== kind)}
        onChoose={(chosen) => charts.choose(place, chosen)}
      />
    </Card>
  );
});

const useStyles = themedStyles(({ space }) => ({ charts: { gap: space.cards } }));
