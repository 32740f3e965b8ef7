/*
 * Puts a text and a link next to each other in a centred line.
 */
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/Button';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';

interface LinkLineProps {
  text: string;
  link: string;
  onPress: () => void;
}

/** A question with a link: "New here? Sign up". */
export function LinkLine({ text, link, onPress }: LinkLineProps) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <AppText color="label">{text}</AppText>
      <TextButton text={link} onPress={onPress} />
    </View>
  );
}

/**
 * With `flexWrap`, a link that doesn't fit beside its text moves to the next line, and `gap` then
 * also separates the two lines.
 */
const useStyles = themedStyles(({ space }) => ({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
}));
