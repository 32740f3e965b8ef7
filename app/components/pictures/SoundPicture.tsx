import type { TrackerColor } from '@/config/palette';
import type { SoundKind, Soundscape } from '@/domain/catalogues/soundscapes';
import { Tile } from '../look/Tile';

const colorsByKind: Record<SoundKind, TrackerColor> = {
  1: 'mood',
  2: 'therapy',
  3: 'fluids',
  4: 'symptoms',
  5: 'adherence',
  6: 'calories',
  7: 'sleep',
};

/** The picture of a soundscape, in the colour of its kind. */
export const SoundPicture = ({ sound, size }: { sound: Soundscape; size?: number }) => (
  <Tile tracker={colorsByKind[sound.category_id]} emoji={sound.emoji} size={size} />
);
