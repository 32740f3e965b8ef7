import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { flavourConstants } from '@/config/flavourConstants';
import { AppText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';

/**
 * The app's icon with its name, for the end of a line that wraps. Beside a long title, it has no room, and hides
 * instead of taking a line of its own. The drawing is that of `assets/icon.svg`.
 */
export function AppMark() {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.place}>
      <View style={styles.mark}>
        <Svg width={24} height={24} viewBox="16 4 68 92" aria-hidden>
          <Path fill={colors.accent} d="M50 7C45 20 20 42 20 63a30 30 0 0 0 60 0C80 42 55 20 50 7Z" />
          <Path
            fill="none"
            stroke={colors.ground}
            strokeWidth={5}
            strokeLinecap="round"
            strokeLinejoin="round"
            d="M31 64h9l6-14 8 26 6-12h9"
          />
        </Svg>
        <AppText type="row">{flavourConstants.APP_NAME}</AppText>
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  // As high as the line: without a title beside it, that is 0.
  place: { alignSelf: 'stretch', justifyContent: 'center', overflow: 'hidden' },
  mark: { height: 0, flexDirection: 'row', alignItems: 'center', gap: space.xs },
}));
