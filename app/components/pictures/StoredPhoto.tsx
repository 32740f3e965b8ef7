import { Image, type ImageStyle } from 'expo-image';
import { View, type StyleProp } from 'react-native';
import { Icon } from '../look/Icon';
import { useStoredPhoto } from './DiaryPhoto';

interface StoredPhotoProps {
  /** The picture's data, or the name under which it is stored on this phone. */
  picture: string;
  /** The label for screen readers. Without it, they skip the picture. */
  label?: string;
  /** Called with the ratio of width to height. */
  onRatio?: (ratio: number) => void;
  style: StyleProp<ImageStyle>;
}

/** A photo that fills its container. Shows an icon if the photo can't be displayed. */
export function StoredPhoto({ picture, label, onRatio, style }: StoredPhotoProps) {
  const [source, setSource] = useStoredPhoto(picture);
  if (!source)
    return (
      <View style={[style as object, { alignItems: 'center', justifyContent: 'center' }]}>
        <Icon name="image" color="placeholder" />
      </View>
    );
  return (
    <Image
      source={source}
      cachePolicy="memory"
      contentFit="cover"
      accessibilityLabel={label}
      onLoad={({ source: { width, height } }) => onRatio?.(width / height || 1)}
      onError={() => setSource('')}
      style={style}
    />
  );
}
