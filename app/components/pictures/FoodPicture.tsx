import { Image } from 'expo-image';
import { useContext, useState } from 'react';
import { foodPictureAddress } from '@/domain/basics/webAddress';
import { Tile } from '../look/Tile';
import { WhosePage } from './WhosePage';

/** A food's photo on a tile. Until it has come, or without one, a bowl stands in. */
export function FoodPicture({ picture, size = 44 }: { picture?: string | null; size?: number }) {
  const address = foodPictureAddress(picture);
  const isOthers = useContext(WhosePage);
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
