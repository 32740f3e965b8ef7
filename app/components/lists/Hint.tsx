import { View } from 'react-native';
import translations from '@/i18n/translations';
import { IconButton, TextButton } from '../buttons/Button';
import { useIsNarrow } from '../look/Flanked';
import { Icon, type IconName } from '../look/Icon';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface HintProps {
  text: string;
  icon?: IconName;
  /** 'attention' for something to look at, such as an empty pill box. */
  tone?: 'info' | 'attention';
  /** One way on. */
  action?: { text: string; onPress: () => void };
  /** With it the hint can be put away; the owner remembers that. */
  onClose?: () => void;
}

/** A quiet word at the head of a list or a form: what this is for, what to try first. */
export function Hint({ text, icon, tone = 'info', action, onClose }: HintProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const looks = tone === 'attention';
  return (
    <View
      role="note"
      style={[styles.hint, looks && styles.attention, onClose && styles.closable, isNarrow && styles.tight]}
    >
      {!isNarrow && (
        <Icon name={icon ?? (looks ? 'warning' : 'bulb')} size={20} color={looks ? 'attention' : 'link'} />
      )}
      <View style={styles.words}>
        <AppText type="note" color="text" style={styles.text}>
          {text}
        </AppText>
        {action && (
          <View style={styles.action}>
            <TextButton {...action} />
          </View>
        )}
      </View>
      {onClose && (
        <IconButton icon="close" label={translations.close} on="bare" color="label" onPress={onClose} />
      )}
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 52,
    paddingHorizontal: space.m + 2,
    borderRadius: radius.button,
    backgroundColor: colors.tint,
  },
  attention: { backgroundColor: colors.attentionTint },
  closable: { paddingRight: space.xs },
  // On an enlarged page the words need all the room.
  tight: { gap: 0, paddingLeft: space.s },
  action: { marginLeft: -space.xs, marginBottom: -space.m },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start', paddingVertical: space.m },
  /** A word that is longer than the line breaks. */
  text: { maxWidth: '100%' },
}));
