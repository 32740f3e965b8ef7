import { memo } from 'react';
import { View } from 'react-native';
import { haptics } from '@/platform/haptics';
import { Face, faceColors, type FaceProps } from '../look/Face';
import { useIsNarrow } from '../look/Flanked';
import { Press } from './Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { useStableCallback } from '../look/useStableCallback';

interface FaceChoiceProps {
  /** The question that the faces answer. */
  label: string;
  /** What each face says, from the lowest mood to the best. */
  names: readonly string[];
  /** The place of the chosen face. */
  chosen: number | null;
  onChoose: (place: number) => void;
  /** Stands below the faces once one is chosen. */
  said: string;
}

/** Five faces, from bad to great, for whoever would rather not think in numbers. */
export function FaceChoice({ label, names, chosen, onChoose, said }: FaceChoiceProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const choose = useStableCallback(onChoose);
  const stateOf = (place: number) =>
    chosen === null ? 'open' : place === chosen ? 'chosen' : ('other' as const);
  return (
    <>
      <View role="radiogroup" aria-label={label} style={[styles.faces, isNarrow && styles.wrapped]}>
        {names.map((name, place) => (
          <OneFace key={name} name={name} place={place} state={stateOf(place)} onChoose={choose} />
        ))}
      </View>
      <View aria-live="polite" style={styles.said}>
        {chosen !== null && (
          <View style={[styles.badge, { backgroundColor: `${faceColors[chosen]}38` }]}>
            <AppText type="strongText">{said}</AppText>
          </View>
        )}
      </View>
    </>
  );
}

interface OneFaceProps extends Pick<FaceChoiceProps, 'onChoose'> {
  name: string;
  place: number;
  state: FaceProps['state'];
}

/** It isn't drawn again with every letter of a note. */
const OneFace = memo(function OneFace({ name, place, state, onChoose }: OneFaceProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  return (
    <Press
      role="radio"
      aria-checked={state === 'chosen'}
      aria-label={name}
      onPress={() => {
        haptics.tap();
        onChoose(place);
      }}
      style={[styles.face, isNarrow && styles.third]}
    >
      <Face mood={place} color={faceColors[place]} state={state} />
    </Press>
  );
});

const useStyles = themedStyles(({ radius, space }) => ({
  faces: { flexDirection: 'row', justifyContent: 'space-between', columnGap: space.xs },
  face: { flexShrink: 1, width: 52, aspectRatio: 1, borderRadius: 26 },
  wrapped: { flexWrap: 'wrap', justifyContent: 'center', columnGap: 0 },
  third: { width: '33%', maxWidth: 52 },
  // As high without the badge, so that nothing moves under the finger.
  said: { minHeight: 32, alignItems: 'center' },
  badge: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.round,
  },
}));
