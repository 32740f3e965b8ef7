import { Image, type ImageStyle } from 'expo-image';
import { View, type StyleProp } from 'react-native';
import { Icon } from '../look/Icon';
import { usePhoto } from './DiaryPhoto';

interface StoredPhotoProps {
  /** The picture, or the name under which this phone holds it. */
  picture: string;
  /** Without it, a screen reader passes by: what stands around it says what it is. */
  label?: string;
  /** Gets its width to its height. */
  onRatio?: (ratio: number) => void;
  style: StyleProp<ImageStyle>;
}

/** A photo that fills its place. One that can't be shown leaves a sign. */
export function StoredPhoto({ picture, label, onRatio, style }: StoredPhotoProps) {
  const [source, setSource] = usePhoto(picture);
  if (!source)
    return (
      <View style={[style as object, { alignItems: 'center', justifyContent: 'center' }]}>
        <Icon name="image" color="placeholder" />
      </View>
    );
  return (
    <Image
      source={source}
      contentFit="cover"
      accessibilityLabel={label}
      onLoad={({ source: { width, height } }) => onRatio?.(width / height || 1)}
      onError={() => setSource('')}
      style={style}
    />
  );
}
