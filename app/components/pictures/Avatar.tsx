/*
 * Draws a user as a circle in one of three ways, chosen by what `userAvatarSource` returns: a
 * photo for a `uri`, an emoji on a pale ground, or else the initial on the accent colour. A photo
 * that fails to load is remembered in state, and the next render shows the initial.
 */
import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { userAvatarSource } from '@/domain/account/avatars';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface AvatarProps {
  /** The account's avatar code, or the address of a picture. */
  picture: number | string | null | undefined;
  userId: number | string;
  userName: string;
  size?: number;
}

/** The round picture of a user. Without a picture, the first letter of their name. */
export function Avatar({ picture, userId, userName, size = 44 }: AvatarProps) {
  const styles = useStyles();
  // Set once on mounting, so later renders pass the same time.
  const [time] = useState(Date.now);
  // Keeps the failed address instead of a flag, so a picture with another address still gets its
  // own attempt.
  const [failed, setFailed] = useState<string | null>(null);
  const source = userAvatarSource(picture, { userId, userName, time });
  const round = { width: size, height: size, borderRadius: size / 2 };
  if (source && 'uri' in source && source.uri !== failed) {
    return (
      <Image
        aria-hidden
        source={source}
        onError={() => setFailed(source.uri)}
        style={[styles.photo, round]}
      />
    );
  }
  // A failed photo has no `emoji` and ends here with the initial. An empty name leaves the circle
  // blank.
  return (
    <View aria-hidden style={[styles.ground, source && 'emoji' in source && styles.pale, round]}>
      {source && 'emoji' in source ? (
        <Text allowFontScaling={false} style={{ fontSize: size * 0.55, lineHeight: size * 0.75 }}>
          {source.emoji}
        </Text>
      ) : (
        <AppText type="row" color="white" style={{ fontSize: size * 0.4, lineHeight: size * 0.55 }}>
          {userName.slice(0, 1).toUpperCase()}
        </AppText>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors }) => ({
  photo: { backgroundColor: colors.tint },
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accent },
  pale: { backgroundColor: colors.tint },
}));
