import { useContext, useState } from 'react';
import { View } from 'react-native';
import { NavigationContext } from '@react-navigation/native';
import translations from '@/i18n/translations';
import { IconButton } from '../buttons/Button';
import { minWidthForWeekdays, useIsNarrow, wrapsLongWords } from '../look/Flanked';
import { AppText, HeaderText } from '../look/texts';
import { usePersonHeaderStyle } from '../look/usePersonHeaderStyle';
import { themedStyles, useTheme, type ColorName } from '../look/theme';

export interface HeaderProps {
  title?: string;
  subtitle?: string;
  /**
   * A second part of the subtitle, separated by a dot: "Tuesday, Dec 29 · Ben". Moves below it if there isn't
   * enough room.
   */
  secondSubtitle?: string;
  /** Shows a back button. Pass a function to replace the default action. */
  back?: boolean | (() => void);
  /** One or two `IconButton`s, or a `TextButton` such as "Save". */
  actions?: React.ReactNode;
  /** Tints the header, because the screen shows data of a person that the user cares for. */
  isOthers?: boolean;
  /** Replaces the title, for example by a wizard's progress. */
  children?: React.ReactNode;
}

/**
 * The header of a screen. Tabs have a large title on the left, other screens a back button and a centred
 * title.
 */
export function Header({ title, subtitle, secondSubtitle, back, actions, isOthers, children }: HeaderProps) {
  const styles = useStyles();
  const { size } = useTheme();
  const navigation = useContext(NavigationContext);
  const goBack = typeof back === 'function' ? back : () => navigation?.goBack();
  const isCentred = !!back && !children;
  // Both sides get the width of the wider one, so that the title is centred. If the title needs more room,
  // the empty part of the sides shrinks first.
  const [width, setWidth] = useState(0);
  const isNarrow = useIsNarrow();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  // On a phone's page at 120% zoom, a large "Medikamente" doesn't fit between three buttons.
  const isEnlarged = useIsNarrow(320);
  const band = usePersonHeaderStyle();
  // The usual grey has too little contrast on the tinted header.
  const color = isOthers ? 'text' : undefined;
  const isOneLine = isCentred && !isNarrow;
  return (
    <View style={[styles.header, isOneLine && styles.oneLine, isOthers && band]}>
      {back && (
        <View style={isOneLine && [styles.side, styles.yielding, { flexBasis: Math.max(width, size.touch) }]}>
          <IconButton icon="back" label={translations.back} onPress={goBack} testID="back" />
        </View>
      )}
      <View
        style={[
          styles.middle,
          isNarrow && wrapsLongWords,
          isOneLine && styles.asLong,
          !back && !children && styles.large,
        ]}
      >
        {children ?? (
          <>
            {!!title && (
              <HeaderText
                type={!back ? 'screenTitle' : isOneLine && isEnlarged ? 'section' : 'sheetTitle'}
                aria-level={1}
                numberOfLines={isNarrow ? undefined : 2}
                style={back && styles.centred}
              >
                {title}
              </HeaderText>
            )}
            {!!subtitle &&
              (secondSubtitle ? (
                <SubtitleParts first={subtitle} second={secondSubtitle} color={color} />
              ) : (
                <AppText
                  type="note"
                  color={color}
                  numberOfLines={isNarrow ? undefined : 2}
                  style={back && styles.centred}
                >
                  {subtitle}
                </AppText>
              ))}
          </>
        )}
      </View>
      {(!!actions || isCentred) && (
        <View
          onLayout={isCentred ? ({ nativeEvent }) => setWidth(nativeEvent.layout.width) : undefined}
          style={[
            styles.actions,
            isCentred && styles.side,
            isOneLine && isSmall && !actions && [styles.yielding, styles.none],
          ]}
        >
          {actions}
        </View>
      )}
    </View>
  );
}

/**
 * Two texts separated by a dot. If the second one wraps, the dot disappears. It is positioned absolutely, so
 * this doesn't move the texts.
 */
function SubtitleParts({ first, second, color }: { first: string; second: string; color?: ColorName }) {
  const styles = useStyles();
  const [isBeside, setBeside] = useState(false);
  return (
    <View style={styles.parts}>
      <AppText type="note" color={color} style={styles.centred}>
        {first}
      </AppText>
      <View style={styles.second} onLayout={({ nativeEvent }) => setBeside(nativeEvent.layout.y === 0)}>
        {isBeside && (
          <AppText type="note" color={color} aria-hidden style={styles.dot}>
            ·
          </AppText>
        )}
        <AppText type="note" color={color} numberOfLines={2} style={styles.centred}>
          {second}
        </AppText>
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ size, space }) => ({
  header: {
    // As high as a large title with a subtitle, so that the content starts at the same height on every
    // screen.
    minHeight: size.row,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'stretch',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l - 2,
    paddingTop: space.xs,
    paddingBottom: space.s,
  },
  oneLine: { flexWrap: 'nowrap' },
  side: { minWidth: size.touch },
  // Shrink before the title does. Even a hundredth of a point less would break a word in the title.
  yielding: { flexShrink: 1_000_000 },
  none: { flexBasis: size.touch, minWidth: 0 },
  // On an enlarged page, the buttons move below the title.
  middle: { flexGrow: 1, flexShrink: 1, flexBasis: 96, paddingHorizontal: 2 },
  asLong: { flexBasis: 'auto' },
  // At the same height on every tab, with or without a subtitle.
  large: { alignSelf: 'flex-start' },
  centred: { textAlign: 'center' },
  parts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: space.m },
  second: { flexShrink: 1 },
  dot: { position: 'absolute', left: -space.m, width: space.m, textAlign: 'center' },
  actions: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: space.xs,
    marginLeft: 'auto',
  },
}));
