import { Image } from 'expo-image';
import { useContext, useEffect, useState } from 'react';
import { themedStyles, useTheme } from '../look/theme';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';
import { Tile } from '../look/Tile';
import { WhosePage } from './WhosePage';

/** Width to height of a photo that is held upright: a taller one would fill the screen. */
const tallest = 3 / 4;

/** The photo itself, once the phone has found it. */
export function usePhoto(picture: string) {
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

/** The photo at the head of a row, and a notebook while there is none. */
export function DiaryThumbnail({ picture }: { picture: string }) {
  const [source, setSource] = usePhoto(picture);
  const { size } = useTheme();
  const isOthers = useContext(WhosePage);
  if (!source) return <Tile emoji="📓" tracker="diary" />;
  return (
    <Tile tracker="diary">
      <Image
        source={source}
        cachePolicy={isOthers ? 'memory' : 'disk'}
        contentFit="cover"
        onError={() => setSource('')}
        style={{ width: size.tile, height: size.tile }}
      />
    </Tile>
  );
}

/** A diary's photo, which this phone may hold under a name. One that can't be had leaves no gap. */
export function DiaryPhoto({ picture }: { picture: string }) {
  const styles = useStyles();
  const [source, setSource] = usePhoto(picture);
  const isOthers = useContext(WhosePage);
  const [aspectRatio, setRatio] = useState(4 / 3);
  if (!source) return null;
  return (
    <Image
      source={source}
      cachePolicy={isOthers ? 'memory' : 'disk'}
      contentFit="contain"
      accessibilityLabel={translations.diary_photo}
      onLoad={({ source: { width, height } }) => setRatio(Math.max(width / height || 1, tallest))}
      onError={() => setSource('')}
      style={[styles.photo, { aspectRatio }]}
    />
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  photo: { width: '100%', borderRadius: radius.field, backgroundColor: colors.tint },
}));
