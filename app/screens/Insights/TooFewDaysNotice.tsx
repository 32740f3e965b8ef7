import { View } from 'react-native';
import { Icon } from '@/components/look/Icon';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { minCorrelatedDays } from '@/domain/insights/correlations';
import { addFactorHint, addSymptomHint } from '@/domain/insights/correlationTexts';
import { trendTypes, type TrendType } from '@/domain/insights/trendTypes';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';

/** Shows how many days are known, and how many are needed to find trends. */
export function TooFewDaysNotice({ known, of }: { known: number; of: TrendType }) {
  const styles = useStyles();
  const charts = [trendTypes[of]];
  return (
    <View style={styles.whole}>
      <View aria-hidden style={styles.days}>
        {Array.from({ length: minCorrelatedDays }, (_, day) => (
          <View key={day} style={[styles.day, day < known && styles.known]}>
            {day < known && <Icon name="check" size={16} color="onAccent" />}
          </View>
        ))}
      </View>
      <HeaderText type="sheetTitle" style={styles.words}>
        {fill(translations.together_days_known, { count: known, total: minCorrelatedDays })}
      </HeaderText>
      <AppText type="body" color="label" style={styles.words}>
        {addFactorHint(
          addSymptomHint(plural('together_days_missing', minCorrelatedDays - known), charts),
          charts,
        )}
      </AppText>
    </View>
  );
}

const side = 28;

const useStyles = themedStyles(({ colors, space }) => ({
  whole: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.l },
  days: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.s,
    maxWidth: 7 * (side + space.s),
    marginBottom: space.m,
  },
  day: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: side / 2,
    borderWidth: 1.5,
    borderColor: colors.placeholder,
  },
  known: { backgroundColor: colors.accent, borderColor: colors.accent },
  words: { textAlign: 'center' },
}));
