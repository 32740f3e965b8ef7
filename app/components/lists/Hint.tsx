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
  /** Use 'attention' for warnings, such as an empty pill box. */
  tone?: 'info' | 'attention';
  /** Lets screen readers read the hint when it appears: for a problem with what the user has just done. */
  isAlert?: boolean;
  /** One button below the text. */
  action?: { text: string; onPress: () => void };
  /** Adds a close button. The owner has to remember that the hint was closed. */
  onClose?: () => void;
}

/** A short explanation or tip above a list or form. */
export function Hint({ text, icon, tone = 'info', isAlert, action, onClose }: HintProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const isWarning = tone === 'attention';
  return (
    <View
      role="note"
      style={[
        styles.hint,
        isWarning && styles.attention,
        onClose && styles.closable,
        isNarrow && styles.tight,
      ]}
    >
      {!isNarrow && (
        <Icon
          name={icon ?? (isWarning ? 'warning' : 'bulb')}
          size={20}
          color={isWarning ? 'attention' : 'link'}
        />
      )}
      <View style={styles.words}>
        <AppText type="note" color="text" role={isAlert ? 'alert' : undefined} style={styles.text}>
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
  // On an enlarged page, the text needs the room.
  tight: { gap: 0, paddingLeft: space.s },
  action: { marginLeft: -space.xs, marginBottom: -space.m },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start', paddingVertical: space.m },
  /** Lets words wrap that are longer than the line. */
  text: { maxWidth: '100%' },
}));
