import { Text, View } from 'react-native';
import { caregiverImages } from '@/domain/account/avatars';
import { themedStyles } from '../look/theme';

interface CaregiverAvatarProps {
  /** An index in `caregiverImages`. */
  id?: number | string | null;
  size?: number;
}

/** The picture that the user has chosen for a member of their care team. */
export function CaregiverAvatar({ id, size = 44 }: CaregiverAvatarProps) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.ground, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text allowFontScaling={false} style={{ fontSize: size * 0.55, lineHeight: size * 0.75 }}>
        {caregiverImages[Number(id ?? 0)] ?? caregiverImages[0]}
      </Text>
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.tint },
}));
