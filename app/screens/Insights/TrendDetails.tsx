import { useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Sheet } from '@/components/sheets/Sheet';
import { daysBetween } from '@/domain/basics/dates';
import type { DailyValues } from '@/domain/insights/dailyValues';
import { correlationDays } from '@/domain/insights/correlations';
import { labelSide, addNightHint, strengthText } from '@/domain/insights/correlationTexts';
import type { Trend, TrendDay } from '@/domain/insights/trends';
import { shortDateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { PairChart } from './PairChart';

interface TrendDetailsProps {
  trend: Trend;
  /** The last day of the range. */
  to: string;
  onCompare: () => void;
}

/**
 * The details of a trend: both values day by day, its strength on earlier days, an explanation, and a link to
 * both charts.
 */
export function TrendDetails({ trend: { about, other, days }, to, onCompare }: TrendDetailsProps) {
  const styles = useStyles();
  const [isExplained, setExplained] = useState(false);
  const [latest, ...earlierDays] = days;
  /** Returns the values from which the latest strength was computed. */
  const getCorrelatedValues = ({ values }: DailyValues) => {
    const end = values.length - daysBetween(latest.day, to);
    return values.slice(Math.max(0, end - correlationDays), end);
  };
  const [first, second] = [about, other].map(labelSide);
  const meaning =
    latest.strength > 0 ? translations.correlation_info_positive : translations.correlation_info_negative;
  return (
    <>
      {about.daily && other.daily && (
        <PairChart
          first={{ name: first, values: getCorrelatedValues(about.daily) }}
          second={{ name: second, values: getCorrelatedValues(other.daily) }}
        />
      )}
      {earlierDays.length > 0 && <EarlierStrengths days={earlierDays} />}
      <View style={styles.ways}>
        <TextButton text={translations.correlation_info} onPress={() => setExplained(true)} />
        <TextButton text={translations.reports_compare} onPress={onCompare} />
      </View>
      <Sheet
        visible={isExplained}
        onClose={() => setExplained(false)}
        title={translations.correlation_info}
        hasClose
      >
        <AppText type="body">{fill(meaning, { first, second })}</AppText>
        <AppText type="body">
          {addNightHint(translations.together_no_proof_why, [about.chart, other.chart])}
        </AppText>
        <AppText type="body">{fill(translations.together_figure, { days: correlationDays })}</AppText>
      </Sheet>
    </>
  );
}

/** Lists how strong the correlation was on earlier days. */
const EarlierStrengths = ({ days }: { days: readonly TrendDay[] }) => {
  const styles = useStyles();
  return (
    <View style={styles.earlier}>
      <AppText type="note" style={styles.earlierTitle}>
        {translations.together_before}
      </AppText>
      {days.map(({ day, strength }) => (
        <AppText key={day} type="note">
          {shortDateText(day)}{' '}
          <AppText type="strongNote" color="strong">
            {strengthText(strength)}
          </AppText>
        </AppText>
      ))}
    </View>
  );
};

const useStyles = themedStyles(({ colors, space }) => ({
  earlier: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  // Three days need a whole line.
  earlierTitle: { width: '100%' },
  ways: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginVertical: -space.s,
    marginHorizontal: -space.xs,
  },
}));
