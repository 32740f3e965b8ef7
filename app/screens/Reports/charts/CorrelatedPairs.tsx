import { observer } from 'mobx-react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { ChipRow } from '@/components/buttons/Chip';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { rangeLength, rangeOf } from '@/domain/basics/dateRange';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ComparedPair } from '@/domain/insights/compareCharts';
import { correlationDays, minCorrelatedDays } from '@/domain/insights/correlations';
import {
  addFactorHint,
  addNightHint,
  addSymptomHint,
  directionOnDaysText,
  strengthText,
  describeCorrelation,
  unchangedText,
} from '@/domain/insights/correlationTexts';
import translations, { fill } from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';
import { KeyFigure } from '@/screens/Insights/KeyFigure';
import type { ComparedCharts } from './ComparedCharts';
import { boldComparisonIdea } from './comparisonIdea';

/** The correlations between two charts. Tapping a pair shows only that pair in both charts. */
export const CorrelatedPairs = observer(({ charts }: { charts: ComparedCharts }) => {
  const { comparison, selectedPair } = charts;
  const pairs = comparison?.pairs ?? [];
  return (
    <>
      {pairs.length > 0 && (
        <ChipRow
          label={translations.together_pairs}
          options={pairs.map((pair, key) => ({ key, label: pairLabel(pair) }))}
          value={selectedPair ? pairs.indexOf(selectedPair) : null}
          onPress={(place) => charts.selectPair(pairs[place] === selectedPair ? null : pairs[place])}
        />
      )}
      <Card padded>
        {selectedPair ? (
          <SelectedPair charts={charts} pair={selectedPair} />
        ) : (
          <ComparisonHint charts={charts} />
        )}
      </Card>
    </>
  );
});

/** Returns "Spicy food + Bloating 77%". */
function pairLabel({ first, second, strength }: ComparedPair): string {
  return `${first.name} + ${second.name} ${strength < 0 ? '−' : ''}${strengthText(strength)}`;
}

const SelectedPair = observer(({ charts, pair }: { charts: ComparedCharts; pair: ComparedPair }) => {
  const styles = useStyles();
  const [about, other] = [pair.first, pair.second].map(({ name }, place) => ({
    name,
    chart: charts.kinds[place],
  }));
  return (
    <>
      <KeyFigure
        figure={strengthText(pair.strength)}
        words={directionOnDaysText(pair, rangeLength(charts.range))}
      />
      <AppText type="section">{describeCorrelation(about, other, pair.strength)}</AppText>
      <View style={styles.foot}>
        <AppText type="note">{addNightHint(translations.together_no_proof, charts.kinds)}</AppText>
        <View style={styles.word}>
          <TextButton text={translations.show_series} onPress={() => charts.selectPair(null)} />
        </View>
      </View>
    </>
  );
});

/** Says what the comparison has found. Two views of one chart can't be compared: suggests what else to choose. */
const ComparisonHint = observer(({ charts: { kinds, comparison, report } }: { charts: ComparedCharts }) =>
  comparison ? (
    <>
      <AppText type="note">{comparisonStateText(comparison, kinds, report.isOwn)}</AppText>
      {comparison.dayCount < minCorrelatedDays && <MoreDaysButton report={report} />}
    </>
  ) : (
    report.isOwn && <AppText type="body">{boldComparisonIdea(kinds[0], 'strongBody')}</AppText>
  ),
);

/** Extends the range to the number of days that correlations are computed for. A link may open fewer. */
const MoreDaysButton = observer(({ report }: { report: ReportScope }) =>
  report.hasOlder && rangeLength(report.range) < correlationDays ? (
    <TextButton
      icon="history"
      text={translations.reports_older}
      onPress={() => report.setRange(rangeOf(correlationDays, report.range.to))}
    />
  ) : null,
);

/**
 * Returns the text while no pair is selected: that the user can select one, or why none correlates. `isOwn`
 * is false for another user's journal.
 */
function comparisonStateText(
  { pairs, dayCount, unchanged }: NonNullable<ComparedCharts['comparison']>,
  kinds: readonly ChartKind[],
  isOwn: boolean,
): string {
  if (pairs.length > 0) return translations.together_touch;
  // Suggest to log more only for the user's own logs.
  const hintKinds = isOwn ? kinds : [];
  const fewDays = fill(translations.together_few_days, { count: dayCount, total: minCorrelatedDays });
  if (dayCount < minCorrelatedDays) return addFactorHint(addSymptomHint(fewDays, hintKinds), hintKinds);
  if (unchanged) return unchangedText(unchanged, isOwn);
  // Only the same day is compared, so that a migraine on the day after the wine has no link here.
  return addFactorHint(
    addNightHint(`${translations.together_none_here}\n${translations.together_no_proof}`, kinds),
    hintKinds,
  );
}

const useStyles = themedStyles(({ space }) => ({
  foot: { alignItems: 'flex-start', marginBottom: -space.m },
  // Aligns the button's text with the texts above it.
  word: { marginLeft: -space.xs },
}));
