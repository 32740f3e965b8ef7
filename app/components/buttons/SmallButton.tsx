import { View } from 'react-native';
import { Icon, type IconName } from '../look/Icon';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Press } from './Press';

interface SmallButtonProps {
  text: string;
  onPress: () => void;
  icon?: IconName;
  /** The label for screen readers, if the text is ambiguous: "Karl’s reports" for "Reports". */
  label?: string;
  busy?: boolean;
}

/** A small button for one row of a list. It looks 34 high and has a touch target of 44. */
export function SmallButton({ text, onPress, icon, label = text, busy }: SmallButtonProps) {
  const styles = useStyles();
  return (
    <Press aria-label={label} aria-busy={busy} disabled={busy} onPress={onPress} style={styles.target}>
      <View style={[styles.look, busy && styles.resting]}>
        {icon && (
          <View style={styles.icon}>
            <Icon name={icon} size={16} color="link" />
          </View>
        )}
        <AppText type="strongNote" color="link" style={styles.word}>
          {text}
        </AppText>
      </View>
    </Press>
  );
}

const useStyles = themedStyles(({ colors, size, space, radius }) => ({
  target: { minHeight: size.touch, maxWidth: '100%', justifyContent: 'center', borderRadius: radius.round },
  look: {
    minHeight: size.chip,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs + 2,
    paddingHorizontal: space.m + 2,
    paddingVertical: space.xs,
    borderRadius: size.chip / 2,
    backgroundColor: colors.tint,
  },
  icon: { flexShrink: 0 },
  word: { flexShrink: 1 },
  resting: { opacity: 0.5 },
}));
