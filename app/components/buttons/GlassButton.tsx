import { minWidthForWeekdays, useIsNarrow } from '../look/Flanked';
import { Icon, type IconName } from '../look/Icon';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { Press } from './Press';

interface GlassButtonProps {
  icon: IconName;
  /** The label for screen readers. Must begin with the visible text. */
  label: string;
  text?: string;
  onPress: () => void;
}

/** A translucent button on top of a picture. */
export function GlassButton({ icon, label, text, onPress }: GlassButtonProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow(minWidthForWeekdays);
  const isTight = useIsNarrow();
  return (
    <Press
      aria-label={label}
      onPress={onPress}
      style={[styles.glass, !!text && styles.wide, isTight && styles.tight]}
    >
      {!(text && isNarrow) && <Icon name={icon} size={text ? 18 : 22} color="white" />}
      {!!text && (
        <AppText type="strongNote" color="white" numberOfLines={4} style={styles.text}>
          {text}
        </AppText>
      )}
    </Press>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  glass: {
    minWidth: size.touch,
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: size.touch / 2,
    backgroundColor: colors.glass,
    // In Windows' high-contrast mode, only the border shows that this is a button.
    borderWidth: 1,
    borderColor: 'transparent',
  },
  wide: { flexShrink: 1, paddingHorizontal: space.l - 2 },
  tight: { paddingHorizontal: space.s },
  text: { flexShrink: 1 },
}));
