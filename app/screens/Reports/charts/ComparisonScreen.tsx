import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { LaterChart } from '@/components/charts/LaterChart';
import { Icon } from '@/components/look/Icon';
import type { ScreenProps } from '@/components/pages/navigation';
import { Press } from '@/components/buttons/Press';
import { Screen } from '@/components/pages/Screen';
import { shareScreen } from '@/components/pages/shareScreen';
import { HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { rangeText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { ChartChoice } from './ChartChoice';
import { ComparedCharts } from './ComparedCharts';

/** Two charts below each other, over the same days: a touched day says what both have of it. */
const ComparisonScreen = observer(({ route, navigation }: ScreenProps<'ComparisonScreen'>) => {
  const styles = useStyles();
  const [charts] = useState(() => new ComparedCharts(route.params));
  useEffect(() => charts.follow(), [charts]);
  const picture = useRef<View>(null);
  const { kinds } = charts;
  return (
    <Screen
      back
      title={translations.modal_comparison_label}
      subtitle={rangeText(charts.report.range)}
      actions={
        <IconButton
          icon="expand"
          label={translations.full_screen}
          onPress={() => navigation.navigate('FullChart', charts.params)}
        />
      }
      action={
        <Button
          text={translations.share_picture}
          icon="share"
          onPress={() => shareScreen(picture, 'comparison')}
        />
      }
    >
      <View ref={picture} collapsable={false} style={styles.charts}>
        {kinds.map((kind, place) => (
          <ComparedChart key={place} {...{ charts, kind, place }} />
        ))}
      </View>
    </Screen>
  );
});
export default ComparisonScreen;

interface ComparedChartProps {
  charts: ComparedCharts;
  kind: ChartKind;
  place: number;
}

const ComparedChart = observer(({ charts, kind, place }: ComparedChartProps) => {
  const styles = useStyles();
  const [isChoosing, setChoosing] = useState(false);
  const title = translations[kind.title];
  return (
    <Card padded>
      <Press
        aria-label={`${title}. ${translations.choose_chart}`}
        onPress={() => setChoosing(true)}
        style={styles.name}
      >
        <HeaderText type="section" style={styles.word}>
          {title}
        </HeaderText>
        <Icon name="down" size={16} color="label" />
      </Press>
      <LaterChart
        key={kind.id}
        kind={kind}
        data={charts.dataOf(kind)}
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

const useStyles = themedStyles(({ size, space }) => ({
  charts: { gap: space.cards },
  name: {
    minHeight: size.touch,
    marginVertical: -space.s,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.xs,
  },
  word: { flexShrink: 1 },
}));
