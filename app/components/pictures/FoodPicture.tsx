import { Image } from 'expo-image';
import { useContext, useState } from 'react';
import { foodPictureAddress } from '@/domain/basics/webAddress';
import { Tile } from '../look/Tile';
import { PageOwnerId } from './PageOwnerId';

/** The photo of a food. Shows a bowl until the photo has loaded, or if there is none. */
export function FoodPicture({ picture, size = 44 }: { picture?: string | null; size?: number }) {
  const address = foodPictureAddress(picture);
  const isOthers = useContext(PageOwnerId);
  const [broken, setBroken] = useState('');
  if (!address || broken === address) return <Tile emoji="🥗" tracker="nutrition" size={size} />;
  return (
    <Tile tracker="nutrition" size={size}>
      <Image
        source={address}
        cachePolicy={isOthers ? 'memory' : 'disk'}
        priority="high"
        contentFit="cover"
        onError={() => setBroken(address)}
        style={{ width: size, height: size }}
      />
    </Tile>
  );
}
