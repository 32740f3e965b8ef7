import { Image, type ImageStyle } from 'expo-image';
import { useState } from 'react';
import type { StyleProp } from 'react-native';
import { planPictureAddress } from '@/domain/basics/webAddress';
import { useTheme } from '../look/theme';

/**
 * The picture of a care plan in the plan store, dimmed in the dark look. Shows the default picture if loading fails.
 */
export function PlanPicture({ picture, style }: { picture?: string; style: StyleProp<ImageStyle> }) {
  const { colors, dark } = useTheme();
  const address = planPictureAddress(picture);
  const [broken, setBroken] = useState('');
  return (
    <Image
      aria-hidden
      source={broken === address ? planPictureAddress() : address}
      cachePolicy="disk"
      priority="high"
      contentFit="cover"
      transition={150}
      onError={() => setBroken(address)}
      style={[{ backgroundColor: colors.tint }, dark && { opacity: 0.7 }, style]}
    />
  );
}
