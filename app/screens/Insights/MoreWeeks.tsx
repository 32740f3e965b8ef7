import { observer } from 'mobx-react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { rangeLength, rangeOf } from '@/domain/basics/dateRange';
import { fewestDates } from '@/domain/insights/groups';
import translations from '@/i18n/translations';
import type { ReportScope } from '@/store/ReportScope';

/** Each weekday comes often enough in them to stand out. */
const wanted = 30;

/** Why no weekday stands out yet; where only the days in sight are too few, with the way to more of them. */
export const MoreWeeks = observer(({ report }: { report: ReportScope }) => {
  const styles = useStyles();
  const { range, hasOlder } = report;
  if (!hasOlder) return <AppText type="note">{translations.insight_more_weeks}</AppText>;
  // Enough weeks are in sight, with too little in them: more of them would promise nothing.
  if (rangeLength(range) >= 7 * fewestDates) return null;
  return (
    <View style={styles.way}>
      <AppText type="note">{translations.insight_longer_range}</AppText>
      <TextButton
        icon="history"
        text={translations.reports_older}
        onPress={() => report.setRange(rangeOf(wanted, range.to))}
      />
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  way: { alignItems: 'flex-start', marginBottom: -space.s },
}));
