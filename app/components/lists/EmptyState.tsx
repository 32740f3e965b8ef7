import { Platform, Text, View, useWindowDimensions } from 'react-native';
import { Button } from '../buttons/Button';
import { useIsNarrow } from '../look/Flanked';
import { Icon, type IconName } from '../look/Icon';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface EmptyStateProps {
  emoji?: string;
  icon?: IconName;
  /** A friendly sentence such as "Nothing due today", never "No data". */
  title?: string;
  /** Tells the user what to do next. */
  subTitle?: string;
  btnText?: string;
  btnPress?: () => void;
}

/** On lower windows, such as a page enlarged fourfold, the text has to scroll. */
const minWindowHeight = 480;

/** Shown in place of an empty list, with a button for the next step. */
export function EmptyState({ emoji, icon = 'info', title, subTitle, btnText, btnPress }: EmptyStateProps) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const { height } = useWindowDimensions();
  // Make the text focusable, so that it can be scrolled with the keyboard.
  const isFocusable = Platform.OS === 'web' && !btnText && height < minWindowHeight;
  return (
    <View tabIndex={isFocusable ? 0 : undefined} style={[styles.whole, isNarrow && styles.narrow]}>
      {emoji ? (
        <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
          {emoji}
        </Text>
      ) : (
        <View style={styles.icon}>
          <Icon name={icon} size={32} color="link" />
        </View>
      )}
      {title && (
        <HeaderText type="sheetTitle" style={styles.words}>
          {title}
        </HeaderText>
      )}
      {subTitle && (
        <AppText type="body" color="label" style={styles.words}>
          {subTitle}
        </AppText>
      )}
      {btnText && btnPress && <Button kind="quiet" text={btnText} onPress={btnPress} style={styles.button} />}
    </View>
  );
}

const useStyles = themedStyles(({ colors, space }) => ({
  whole: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.xxl },
  narrow: { paddingHorizontal: 0 },
  emoji: { fontSize: 56, lineHeight: 72 },
  icon: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: colors.tint,
    marginBottom: space.s,
  },
  words: { maxWidth: '100%', textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: space.m },
}));
