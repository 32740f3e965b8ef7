import { View } from 'react-native';
import { AppText, FigureText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { InShort } from './inShort';

interface FiguresProps {
  figures: readonly InShort[];
  /** Where the chart itself needs the room. */
  isSmall?: boolean;
}

/** The answer, before the chart shows why. */
export function Figures({ figures, isSmall }: FiguresProps) {
  const styles = useStyles();
  const type = isSmall ? 'strongNote' : figures.length > 1 ? 'sheetTitle' : undefined;
  return figures.map(({ figure, words }) => (
    <View key={words} style={styles.answer}>
      <FigureText type={type}>{figure}</FigureText>
      <AppText type="note" style={styles.words}>
        {words}
      </AppText>
    </View>
  ));
}

const useStyles = themedStyles(({ space }) => ({
  // Words that need more than a line stand together, below the figure if need be.
  answer: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.s,
  },
  words: { flexShrink: 1 },
}));
