import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { themedStyles } from '@/components/theme';
import translations from '@/i18n/translations';
import { journal } from '@/services/data';

/** A diary's photo, which this phone may hold under a name. One that can't be had leaves no gap. */
export function DiaryPhoto({ picture }: { picture: string }) {
  const styles = useStyles();
  const [source, setSource] = useState('');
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
      onError={() => setSource('')}
      style={styles.photo}
    />
  );
}

const useStyles = themedStyles(({ colors, radius }) => ({
  photo: { width: '100%', aspectRatio: 4 / 3, borderRadius: radius.field, backgroundColor: colors.tint },
}));
