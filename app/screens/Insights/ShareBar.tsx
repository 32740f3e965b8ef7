/*
 * Draws how a total is divided among a few values, as one bar of colored parts with a line of text
 * above it. Parts that never occurred are dropped first, and both the text and the bar are built
 * from what is left.
 */
import { View } from 'react-native';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import { percentage, sum } from '@/domain/basics/statistics';
import { percentText } from '@/domain/charts/units';
import { timesCountText } from '@/i18n/plural';

interface SharePart {
  name: string;
  count: number;
  color: string;
}

/** A bar with the share of each value, and the shares as text. */
export function ShareBar({ title, parts }: { title: string; parts: readonly SharePart[] }) {
  const styles = useStyles();
  // Without this, a part with a count of 0 would still take up the minimum width in the bar, and
  // be listed in the text.
  const shown = parts.filter(({ count }) => count > 0);
  const all = sum(shown.map(({ count }) => count));
  // Covers an empty list as well as one with only zeros, and keeps the shares from being divided
  // by 0.
  if (all === 0) return null;
  // If all entries have the same value, show the count instead of 100%.
  const countOrShareText = (count: number) =>
    count < all ? percentText(percentage(count, all)!) : timesCountText(count);
  // Counts of 6, 2 and 0 give two texts, with 75 and 25 percent. Screen readers get the same words
  // as the visible line.
  const words = shown.map(({ name, count }) => `${name} ${countOrShareText(count)}`);
  return (
    <View accessible aria-label={`${title}: ${words.join(', ')}`} style={styles.whole}>
      <View style={styles.head}>
        <AppText type="row">{title}</AppText>
        <AppText type="note" style={styles.words}>
          {words.join(' · ')}
        </AppText>
      </View>
      <View style={styles.bar}>
        {shown.map(({ name, count, color }) => (
          <View
            key={name}
            style={[styles.part, keepsColorsInHighContrast, { flexGrow: count, backgroundColor: color }]}
          />
        ))}
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.m },
  words: { flexShrink: 1 },
  bar: { flexDirection: 'row', gap: 2, height: 12, borderRadius: 6, overflow: 'hidden' },
  // A thin border makes pale colors visible on the card.
  part: { flexBasis: 0, minWidth: 3, borderWidth: 1, borderColor: 'rgba(100, 113, 133, 0.25)' },
}));
