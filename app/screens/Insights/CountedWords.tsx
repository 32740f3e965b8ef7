/*
 * Draws names as small wrapped cards, each with its count or its share of the total. The order of
 * `words` is kept, so the caller has to sort them, and names must be unique because they serve as
 * keys. The list starts with at most `firstShown` entries, and the button shows the rest until the
 * component unmounts.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { themedStyles, useTheme } from '@/components/look/theme';
import { percentOf, sum } from '@/domain/basics/statistics';
import { displayName } from '@/domain/catalogues/displayName';
import { percentText } from '@/domain/charts/units';
import type { Counted } from '@/domain/insights/counted';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';

interface CountedWordsProps {
  title: string;
  words: readonly Counted[];
  /** Frequent ones are larger. */
  growing?: boolean;
  /** Says which part of all each is, in place of how often it came. */
  inShares?: boolean;
}

const firstShown = 12;
/** As large as a figure, and no larger. */
const sizes = [14, 17, 20, 24, 28];

/** Names with how often each came, the most frequent first. */
export function CountedWords({ title, words, growing, inShares }: CountedWordsProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const [isWhole, setWhole] = useState(false);
  // Stands after the hooks, as React needs the same hooks in each render, even when the list turns
  // empty.
  if (words.length === 0) return null;
  const shown = isWhole ? words : words.slice(0, firstShown);
  // Adds up all words, also those still hidden, so that the shares stay the same when the list is
  // expanded.
  const all = sum(words.map(({ count }) => count));
  // Counts of 6, 3 and 3 add up to 12, so the first shows 50%. A single word would just show 100%,
  // so it keeps its count. The label for screen readers tells the count in either case.
  const figureOf = (count: number) =>
    inShares && words.length > 1 ? percentText(percentOf(count, all)!) : count;
  // A count of 1 gives 14, 3 gives 20, and 5 or more gives 28. Counts must be at least 1, as 0
  // would look up index -1.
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
              style={[styles.text, growing && { fontSize: sizeOf(count), lineHeight: 1.3 * sizeOf(count) }]}
            >
              {displayName(name)}
            </AppText>
            <AppText type="strongNote" style={{ color: colors.label }}>
              {figureOf(count)}
            </AppText>
          </View>
        ))}
      </View>
      {!isWhole && words.length > firstShown && (
        <TextButton text={translations.show_more} onPress={() => setWhole(true)} />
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
