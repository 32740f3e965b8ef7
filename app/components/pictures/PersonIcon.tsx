/*
 * Draws the given icon centred on a round tinted sign, 44 wide with radius 22, and hides it from
 * screen readers, so the person must be named in text elsewhere.
 */
import { View } from 'react-native';
import { Icon, type IconName } from '../look/Icon';
import { themedStyles } from '../look/theme';

/** An icon for people without a picture. */
export function PersonIcon({ icon }: { icon: IconName }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.sign}>
      <Icon name={icon} color="link" />
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  sign: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.tint,
  },
}));
