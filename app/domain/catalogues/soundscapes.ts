import type { TextKey } from '@/i18n/translations';

/** The names of the kinds of soundscapes. */
export const soundKinds = [
  'asmr',
  'calmness',
  'attention_1',
  'happiness',
  'factor_general_meditation',
  'factor_motivation',
  'Sleep',
] as const satisfies readonly TextKey[];

/** The number of a kind: its position in `soundKinds`, from 1. */
export type SoundKind = 1 | 2 | 3 | 4 | 5 | 6 | 7;
const [asmr, calmness, focus, happiness, meditation, motivation, sleep] = [1, 2, 3, 4, 5, 6, 7] as const;

export interface Soundscape {
  id: number;
  name: TextKey;
  /** The name of the file at the service, and of its recipe in `scripts/soundscapes`. */
  file: string;
  /** Notes stand for instruments that have no emoji. */
  emoji: string;
  category_id: SoundKind;
  /** True if the sound is also listed with those for sleep. */
  isForSleep?: true;
}

/**
 * The seconds at the end of a sound that are played together with its start, so that it loops without a gap.
 * `scripts/soundscapes` has the same number.
 */
export const overlapSeconds = 4;

const rows: readonly [
  id: number,
  file: string,
  emoji: string,
  kind: SoundKind,
  name: TextKey,
  isForSleep?: true,
][] = [
  [66, 'light-rain', '🌦️', sleep, 'sound_light_rain'],
  [67, 'heavy-rain', '🌧️', sleep, 'sound_heavy_rain'],
  [68, 'distant-thunder', '🌩️', sleep, 'sound_distant_thunder'],
  [69, 'sea', '🌊', sleep, 'sleep_sound_white_noise_by_beach'],
  [70, 'fire', '🔥', sleep, 'sleep_sound_sleep_fire'],
  [71, 'crickets', '🦗', sleep, 'sound_crickets'],
  [72, 'slow-piano', '🎹', sleep, 'sound_slow_piano'],
  [73, 'white-noise', '☁️', sleep, 'sleep_sound_white_noise'],
  [74, 'pink-noise', '🌸', sleep, 'sleep_sound_pink_noise'],
  [75, 'brown-noise', '🌰', sleep, 'sleep_sound_brown_noise'],
  [76, 'night-harbour', '⛵', sleep, 'sleep_sound_relaxing_noise'],
  [77, 'brook', '🏞️', calmness, 'sound_brook', true],
  [78, 'leaves', '🍃', calmness, 'sound_leaves', true],
  [79, 'singing-bowls', '🥣', calmness, 'sound_singing_bowls'],
  [80, 'harp', '♬', calmness, 'sound_harp'],
  [81, 'train', '🚆', focus, 'sound_train', true],
  [82, 'fan', '🌀', focus, 'sound_fan', true],
  [83, 'cabin', '✈️', focus, 'sound_cabin', true],
  [84, 'pulse', '💓', focus, 'sound_pulse'],
  [85, 'morning-birds', '🐦', happiness, 'sound_birds'],
  [86, 'kalimba', '♪', happiness, 'sound_kalimba'],
  [87, 'music-box', '🎠', happiness, 'sound_music_box'],
  [88, 'guitar', '🎸', happiness, 'sound_guitar'],
  [89, 'hand-drum', '🥁', motivation, 'sound_hand_drum'],
  [90, 'marimba', '♫', motivation, 'sound_marimba'],
  [91, 'steady-walk', '👣', motivation, 'sound_steady_walk'],
  [92, 'sunrise', '🌅', motivation, 'sound_sunrise'],
  [93, 'breathing', '🌬️', meditation, 'store_sound_breathing'],
  [94, 'long-breath', '💨', meditation, 'sound_long_breath'],
  [95, 'sitting-bell', '🔔', meditation, 'store_sound_sitting'],
  [96, 'deep-tone', '🌌', meditation, 'sound_deep_tone', true],
  [97, 'brush', '🖌️', asmr, 'sound_brush'],
  [98, 'pages', '📖', asmr, 'sound_pages'],
  [99, 'pencil', '✏️', asmr, 'sound_pencil'],
  [100, 'keys', '⌨️', asmr, 'sound_keys'],
];

export const soundscapes: readonly Soundscape[] = rows.map(
  ([id, file, emoji, category_id, name, isForSleep]) => ({
    id,
    file,
    emoji,
    category_id,
    name,
    isForSleep,
  }),
);

/** Returns the path of the sound's file at the service. */
export const soundPath = ({ file }: Soundscape): string => `assets/media/soundscapes/${file}.mp3`;

/**
 * Returns the soundscapes of a kind, or all for 0. Those for sleep include suitable sounds of other
 * kinds.
 */
export const findSoundscapes = (kind: SoundKind | 0): readonly Soundscape[] =>
  soundscapes.filter(
    ({ category_id, isForSleep }) => !kind || category_id === kind || (kind === sleep && isForSleep),
  );
