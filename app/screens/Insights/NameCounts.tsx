/*
 * Draws names as wrapping chips with a count or a share, and cuts a long list until the user
 * expands it. The only state is whether the list is expanded. Texts and font sizes are worked out
 * from the counts in each render.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { themedStyles, useTheme } from '@/components/look/theme';
import { percentage, sum } from '@/domain/basics/statistics';
import { displayName } from '@/domain/catalogues/displayName';
import { percentText } from '@/domain/charts/units';
import type { NameCount } from '@/domain/insights/countNames';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';

interface NameCountsProps {
  title: string;
  /**
   * Expected with the most frequent first, since the component cuts the list without sorting it.
   * Names have to be unique, as they serve as keys.
   */
  counts: readonly NameCount[];
  /** Shows frequent names larger. */
  isScaled?: boolean;
  /** Shows shares instead of counts. */
  showsShares?: boolean;
}

/**
 * Exactly 12 names are shown without a button; a 13th brings it up. Once expanded, the list has no
 * control to collapse it.
 */
const maxCollapsed = 12;
/** Font sizes for names that were logged once, twice, and so on. */
const sizes = [14, 17, 20, 24, 28];

/** A list of names, each with how often it was logged. The most frequent comes first. */
export function NameCounts({ title, counts, isScaled, showsShares }: NameCountsProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const [isExpanded, setExpanded] = useState(false);
  // Has to stay below the hooks: they must run in the same order in each render, even when the
  // list becomes empty.
  if (counts.length === 0) return null;
  const shown = isExpanded ? counts : counts.slice(0, maxCollapsed);
  // Sums up all counts, not just those shown, so the shares stay the same when the list is
  // expanded.
  const all = sum(counts.map(({ count }) => count));
  // Counts of 3 and 1 become 75 and 25 percent. A single name would always have 100%, so it shows
  // its count.
  const countOrShareText = (count: number) =>
    showsShares && counts.length > 1 ? percentText(percentage(count, all)!) : count;
  // A count of 1 gives 14, 3 gives 20, and 5 or more give 28. Counts must be at least 1, because 0
  // would look up index -1 and find no size.
  const sizeOf = (count: number) => sizes[Math.min(count, sizes.length) - 1];
  return (
    <View>
      <Section title={title} />
      <View role="list" style={styles.words}>
        {shown.map(({ name, count }) => (
          <View
            key={name}
            accessible
            role="listitem"
            aria-label={`${displayName(name)}, ${plural('counted_times', count)}`}
            style={styles.word}
          >
            <AppText
              type="strongNote"
              color="strong"
              style={[styles.text, isScaled && { fontSize: sizeOf(count), lineHeight: 1.3 * sizeOf(count) }]}
            >
              {displayName(name)}
            </AppText>
            <AppText type="strongNote" style={{ color: colors.label }}>
              {countOrShareText(count)}
            </AppText>
          </View>
        ))}
      </View>
      {!isExpanded && counts.length > maxCollapsed && (
        <TextButton text={translations.show_more} onPress={() => setExpanded(true)} />
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, alignItems: 'center' },
  word: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.card,
    backgroundColor: colors.card,
  },
  text: { flexShrink: 1 },
}));
