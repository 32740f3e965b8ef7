import { memo } from 'react';
import { View } from 'react-native';
import { faceColors } from '@/config/palette';
import { haptics } from '@/platform/haptics';
import { Face, type FaceProps } from '../look/Face';
import { useIsNarrow } from '../look/Flanked';
import { Press } from './Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { useStableCallback } from '../look/useStableCallback';

interface FaceChoiceProps {
  /** The question that the faces answer. */
  label: string;
  /** The labels of the faces, from the lowest mood to the best. */
  names: readonly string[];
  /** The index of the chosen face. */
  chosen: number | null;
  onChoose: (place: number) => void;
  /** The text below the faces after a choice. */
  description: string;
}

/** Five faces to rate a mood from bad to great. */
export function FaceChoice({ label, names, chosen, onChoose, description }: FaceChoiceProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const choose = useStableCallback(onChoose);
  const stateOf = (place: number) =>
    chosen === null ? 'open' : place === chosen ? 'chosen' : ('other' as const);
  return (
    <>
      <View role="radiogroup" aria-label={label} style={[styles.faces, isNarrow && styles.wrapped]}>
        {names.map((name, place) => (
          <FaceButton key={name} name={name} place={place} state={stateOf(place)} onChoose={choose} />
        ))}
      </View>
      <View aria-live="polite" style={styles.said}>
        {chosen !== null ? (
          <View style={[styles.badge, { backgroundColor: `${faceColors[chosen]}38` }]}>
            <AppText type="strongText">{description}</AppText>
          </View>
        ) : (
          !isNarrow && (
            // Screen readers read the names of the faces.
            <View aria-hidden style={styles.ends}>
              {[names[0], names.at(-1)].map((name) => (
                <AppText key={name} type="note">
                  {name}
                </AppText>
              ))}
            </View>
          )
        )}
      </View>
    </>
  );
}

interface FaceButtonProps extends Pick<FaceChoiceProps, 'onChoose'> {
  name: string;
  place: number;
  state: FaceProps['state'];
}

/** Memoized: the step renders with every letter of a note. */
const FaceButton = memo(function OneFace({ name, place, state, onChoose }: FaceButtonProps) {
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
  // Reserve the badge's height, so that nothing moves when it appears.
  said: { minHeight: 32, alignItems: 'center' },
  ends: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', columnGap: space.m },
  badge: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.round,
  },
}));
