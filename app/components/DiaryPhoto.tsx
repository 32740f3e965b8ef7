import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { themedStyles } from '@/components/theme';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';

/** Width to height of a photo that is held upright: a taller one would fill the screen. */
const tallest = 3 / 4;

/** A diary's photo, which this phone may hold under a name. One that can't be had leaves no gap. */
export function DiaryPhoto({ picture }: { picture: string }) {
  const styles = useStyles();
  const [source, setSource] = useState('');
  const [aspectRatio, setRatio] = useState(4 / 3);
  useEffect(() => {
    let isShown = true;
    void journal.withPhotos(picture).then((photo) => isShown && setSource(photo));
    return () => {
      isShown = false;
    };
  }, [picture]);
  if (!source) return null;
  return (
    <Image
      source={source}
      cachePolicy="disk"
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
