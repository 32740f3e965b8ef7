import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { themedStyles, useTheme } from '../look/theme';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import { Tile } from '../look/Tile';

/** The minimum ratio of width to height. Taller photos are shown smaller, as they would fill the screen. */
const minAspectRatio = 3 / 4;

/**
 * Loads the photo by its stored name. Returns its address as a state, which is empty until the photo is
 * found. The caller empties it if the photo can't be shown. Show the photo with `cachePolicy="memory"`:
 * otherwise a copy stays on the phone after the user has deleted the photo, or their account.
 */
export function useStoredPhoto(picture: string) {
  const photo = useState('');
  const [, setSource] = photo;
  useEffect(() => {
    let isShown = true;
    void journal.withPhotos(picture).then((found) => isShown && setSource(found));
    return () => {
      isShown = false;
    };
  }, [picture, setSource]);
  return photo;
}

/** A small photo at the start of a row. Shows a notebook if there is none. */
export function DiaryThumbnail({ picture }: { picture: string }) {
  const [source, setSource] = useStoredPhoto(picture);
  const { size } = useTheme();
  if (!source) return <Tile emoji="📓" tracker="diary" />;
  return (
    <Tile tracker="diary">
      <Image
        source={source}
        cachePolicy="memory"
        contentFit="cover"
        onError={() => setSource('')}
        style={{ width: size.tile, height: size.tile }}
      />
    </Tile>
  );
}

/** The photo of a diary entry. Renders nothing if the photo isn't available. */
export function DiaryPhoto({ picture }: { picture: string }) {
  const styles = useStyles();
  const [source, setSource] = useStoredPhoto(picture);
  const [aspectRatio, setRatio] = useState(4 / 3);
  if (!source) return null;
  return (
    <Image
      source={source}
      cachePolicy="memory"
      contentFit="contain"
      accessibilityLabel={translations.diary_photo}
      onLoad={({ source: { width, height } }) => setRatio(Math.max(width / height || 1, minAspectRatio))}
      onError={() => setSource('')}
      style={[styles.photo, { aspectRatio }]}
    />
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  photo: { width: '100%', borderRadius: radius.field, backgroundColor: colors.tint },
}));
