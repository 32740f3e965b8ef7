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
  /** Stands in the subtitle's line after a dot, or below it where it lacks room: "Tuesday, Dec 29 · Ben". */
  beside?: string;
  /** A screen that was opened from another one: `true` goes back, a function does it its own way. */
  back?: boolean | (() => void);
  /** At the right: one or two `IconButton`s, or a `TextButton` such as "Save". */
  actions?: React.ReactNode;
  /** What stands below is of somebody whom the person looks after: the band says so before a word is read. */
  isOthers?: boolean;
  /** Takes the title's place: the progress of a wizard. */
  children?: React.ReactNode;
}

/** A tab's screen has its large title at the left; an opened one has the way back and its title in the middle. */
export function Header({ title, subtitle, beside, back, actions, isOthers, children }: HeaderProps) {
  const styles = useStyles();
  const { size } = useTheme();
  const navigation = useContext(NavigationContext);
  const goBack = typeof back === 'function' ? back : () => navigation?.goBack();
  const isCentred = !!back && !children;
  // Both sides are as wide as the wider one, so that the title stays in the middle. Where it lacks room, the empty part
  // of a side gives way, before a word breaks.
  const [width, setWidth] = useState(0);
  const isNarrow = useIsNarrow();
  const isSmall = useIsNarrow(minWidthForWeekdays);
  const band = usePersonHeaderStyle();
  // On the band, the usual grey is too pale.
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
                type={back ? 'sheetTitle' : 'screenTitle'}
                aria-level={1}
                numberOfLines={isNarrow ? undefined : 2}
                style={back && styles.centred}
              >
                {title}
              </HeaderText>
            )}
            {!!subtitle &&
              (beside ? (
                <TwoParts first={subtitle} second={beside} color={color} />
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

/** A line that breaks between its parts, and then has no dot. That takes no room of its own, so nothing moves with it. */
function TwoParts({ first, second, color }: { first: string; second: string; color?: ColorName }) {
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
    // Room for a large title with a line below it, so that every screen's content begins at the same place.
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
  // So much that the title loses nothing: a hundredth of a point is enough to break a word.
  yielding: { flexShrink: 1_000_000 },
  none: { flexBasis: size.touch, minWidth: 0 },
  // On a page that is enlarged twofold the actions go below the title, or nothing would be left of it.
  middle: { flexGrow: 1, flexShrink: 1, flexBasis: 96, paddingHorizontal: 2 },
  asLong: { flexBasis: 'auto' },
  // At one height on every tab, with a line below it or without.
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
