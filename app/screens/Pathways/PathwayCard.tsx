import { View } from 'react-native';
import { Press } from '@/components/buttons/Press';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { haptics } from '@/platform/haptics';

export interface Pathway {
  key: string;
  name: string;
  /** Letters that replace the picture. */
  letters?: string;
  note?: string;
  picture?: React.ReactNode;
  open: () => void;
}

/**
 * A card that opens a plan, a sound, an exercise or the like. `kind` says which of these it is, if the
 * cards around it are of other kinds.
 */
export function PathwayCard({ card, kind }: { card: Pathway; kind?: string }) {
  const styles = useStyles();
  const { name, letters, note, picture, open } = card;
  const press = () => {
    haptics.press();
    open();
  };
  // Users of voice control say the letters that they see, so the label has them, too.
  const shownLetters = letters && !name.includes(letters) && letters;
  return (
    <Press
      aria-label={[kind, name, shownLetters, note].filter(Boolean).join(', ')}
      onPress={press}
      style={styles.card}
    >
      <View aria-hidden style={styles.picture}>
        {letters ? (
          <AppText type="figure" color="link">
            {letters}
          </AppText>
        ) : (
          picture
        )}
      </View>
      <View style={styles.words}>
        {kind && <AppText type="caption">{kind}</AppText>}
        <AppText type="row">{name}</AppText>
        {!!note && <AppText type="note">{note}</AppText>}
      </View>
    </Press>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  card: {
    flexGrow: 1,
    borderRadius: radius.card,
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
  picture: {
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.tint,
  },
  words: { gap: 2, padding: space.m },
}));
