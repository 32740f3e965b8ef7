import { observer } from 'mobx-react';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { LaterChart } from '@/components/charts/LaterChart';
import { Lengthwise } from '@/components/look/Lengthwise';
import type { ScreenProps } from '@/components/pages/navigation';
import { shareScreen } from '@/components/pages/shareScreen';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { rangeText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { ComparedCharts } from './ComparedCharts';

/** What stands around the days: the heading, and for each chart its dates and names. */
const heading = 56;
const besides = 104;

/** One chart, or two below each other, over the whole screen and along its longer side. */
const FullChart = observer(({ route, navigation }: ScreenProps<'FullChart'>) => {
  const styles = useStyles();
  const [charts] = useState(() => new ComparedCharts(route.params));
  useEffect(() => charts.follow(), [charts]);
  const picture = useRef<View>(null);
  const { kinds, scope, sharedDay } = charts;
  return (
    <Lengthwise>
      {({ height }) => (
        <View ref={picture} collapsable={false} style={styles.whole}>
          <View style={styles.heading}>
            <HeaderText type="sheetTitle" aria-level={1} numberOfLines={1} style={styles.title}>
              {kinds.map(({ title }) => translations[title]).join(' · ')}
            </HeaderText>
            <AppText type="note" style={styles.range}>
              {rangeText(charts.report.range)}
            </AppText>
            <IconButton
              icon="share"
              on="tint"
              label={translations.share_picture}
              onPress={() =>
                void shareScreen(picture, kinds.length > 1 ? 'comparison_full_chart' : 'full_chart')
              }
            />
            <IconButton icon="close" on="tint" label={translations.close} onPress={navigation.goBack} />
          </View>
          <ScrollView contentContainerStyle={styles.charts}>
            {kinds.map((kind, place) => (
              <LaterChart
                key={`${place} ${kind.id}`}
                kind={kind}
                data={charts.dataOf(kind)}
                units={scope.units}
                height={Math.max(60, (height - heading) / kinds.length - besides)}
                shared={kinds.length > 1 ? sharedDay : undefined}
              />
            ))}
          </ScrollView>
        </View>
      )}
    </Lengthwise>
  );
});
export default FullChart;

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
