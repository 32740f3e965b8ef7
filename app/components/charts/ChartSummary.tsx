import { View } from 'react-native';
import { AppText, FigureText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { Summary } from './summarize';

interface ChartSummaryProps {
  figures: readonly Summary[];
  /** Uses a smaller font if the chart needs the room. */
  isSmall?: boolean;
}

/** The summary above a chart. */
export function ChartSummary({ figures, isSmall }: ChartSummaryProps) {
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
  // Texts longer than a line stay together and wrap below the figure.
  answer: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.s,
  },
  words: { flexShrink: 1 },
}));
