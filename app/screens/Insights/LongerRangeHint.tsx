import { observer } from 'mobx-react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { rangeLength, rangeOf } from '@/domain/basics/dateRange';
import { minDates } from '@/domain/insights/groups';
import translations from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';

/** In so many days, each weekday occurs often enough to be compared. */
const suggestedDays = 30;

/** Tells why no weekday stands out yet. If only the range is too short, offers a longer one. */
export const LongerRangeHint = observer(({ report }: { report: ReportScope }) => {
  const styles = useStyles();
  const { range, hasOlder } = report;
  if (!hasOlder) return <AppText type="note">{translations.insight_more_weeks}</AppText>;
  // The range has enough weeks, but too few entries. More weeks may not help.
  if (rangeLength(range) >= 7 * minDates) return null;
  return (
    <View style={styles.way}>
      <AppText type="note">{translations.insight_longer_range}</AppText>
      <TextButton
        icon="history"
        text={translations.reports_older}
        onPress={() => report.setRange(rangeOf(suggestedDays, range.to))}
      />
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  way: { alignItems: 'flex-start', marginBottom: -space.s },
}));
