import { View } from 'react-native';
import { TextButton } from './Button';
import { AppText, HeaderText } from './texts';
import { themedStyles } from './theme';

interface SectionProps {
  title: string;
  /** Beside the title: "8:00 AM". */
  note?: string;
  /** At the right; `label` when the word alone doesn't say it: "Add a symptom" for "Add". */
  action?: { text: string; label?: string; onPress: () => void };
}

/** The heading above a card. */
export function Section({ title, note, action }: SectionProps) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <HeaderText style={styles.title}>
        {title}
        {note && <AppText type="note">{`  ${note}`}</AppText>}
      </HeaderText>
      {action && <TextButton {...action} />}
    </View>
  );
}

const useStyles = themedStyles(({ size, space }) => ({
  section: {
    minHeight: size.touch - space.xs,
    marginBottom: -space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.xs,
  },
  title: { flex: 1 },
}));
