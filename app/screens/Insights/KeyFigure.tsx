/*
 * Shows a figure, its words and an optional second line as one heading, which screen readers read
 * as a single text. Without a figure, the words take the larger role and get the section style.
 */
import { View } from 'react-native';
import { AppText, FigureText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';

interface KeyFigureProps {
  figure?: string;
  words: string;
  /** A second line below the words. */
  more?: string;
}

/** The heading of an insight: a figure with a few words, "57% good moods, 16 of 28". */
export function KeyFigure({ figure, words, more }: KeyFigureProps) {
  const styles = useStyles();
  return (
    <View
      accessible
      role="heading"
      aria-level={2}
      aria-label={[figure, words, more].filter(Boolean).join(' ')}
      style={styles.answer}
    >
      {figure && <FigureText>{figure}</FigureText>}
      <AppText type={figure ? 'note' : 'section'} style={styles.words}>
        {words}
      </AppText>
      {more && (
        <AppText type="note" style={styles.more}>
          {more}
        </AppText>
      )}
    </View>
  );
}

/**
 * The full width of `more` pushes it onto a line of its own in the wrapping row, while long
 * `words` can shrink.
 */
const useStyles = themedStyles(({ space }) => ({
  answer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.s },
  words: { flexShrink: 1 },
  more: { width: '100%' },
}));
