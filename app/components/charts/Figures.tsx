import { View } from 'react-native';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import type { InShort } from './inShort';

/** The answer, before the chart shows why. */
export function Figures({ figures }: { figures: readonly InShort[] }) {
  const styles = useStyles();
  return (
    <View style={styles.figures}>
      {figures.map(({ figure, words }) => (
        <AppText key={words} type="note">
          <AppText type={figures.length > 1 ? 'sheetTitle' : 'figure'}>{figure}</AppText>
          {`  ${words}`}
        </AppText>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, paddingBottom: space.s },
}));
