import { View } from 'react-native';
import { Icon, type IconName } from '../look/Icon';
import { themedStyles } from '../look/theme';

/** In the place of a picture, for somebody who has none here. */
export function PersonSign({ icon }: { icon: IconName }) {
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
