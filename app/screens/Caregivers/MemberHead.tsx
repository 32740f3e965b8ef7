/*
 * Renders a centred column of picture, name and lines of text, all supplied by the caller, and
 * keeps no state.
 */
import { View } from 'react-native';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';

interface MemberHeadProps {
  picture: React.ReactNode;
  name: string;
  /** Who they are, or how they are doing. */
  about: readonly string[];
}

/** Who the page is about. */
export function MemberHead({ picture, name, about }: MemberHeadProps) {
  const styles = useStyles();
  // Empty strings are dropped, so a caller can pass '' for a line that doesn't apply. Each line is
  // also its React key, so lines must differ.
  return (
    <View style={styles.head}>
      {picture}
      <HeaderText type="screenTitle" style={styles.words}>
        {name}
      </HeaderText>
      {about.filter(Boolean).map((line) => (
        <AppText key={line} type="body" color="label" style={styles.words}>
          {line}
        </AppText>
      ))}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  head: { alignItems: 'center', gap: space.xs, paddingVertical: space.s },
  words: { maxWidth: '100%', textAlign: 'center' },
}));
