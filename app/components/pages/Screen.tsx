import { useContext, useState } from 'react';
import {
  Platform,
  View,
  useWindowDimensions,
  type ScrollView,
  type ScrollViewProps,
  type ViewStyle,
} from 'react-native';
import { Header, type HeaderProps } from './Header';
import { PersonHeader } from './PersonHeader';
import { FormSent } from '../buttons/formSent';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { AboveKeyboard } from '../look/AboveKeyboard';
import { useScrollsWholePage } from '../look/Flanked';
import { Scroller } from '../look/Scroller';
import { Refresh } from '../lists/Refresh';
import { useScreenEdges } from '../look/screenEdges';
import { WhosePage } from '../pictures/WhosePage';
import { ToastHost } from '../sheets/Toast';
import { themedStyles, toastRoom, useTheme } from '../look/theme';

interface ScreenProps extends Omit<HeaderProps, 'children'> {
  children: React.ReactNode;
  /** A header of the screen's own, in place of title, subtitle, back and actions. `null` for none. */
  header?: React.ReactNode;
  /** The one main thing to do, or a `ButtonRow`: stands at the thumb, above the keyboard. */
  action?: React.ReactNode;
  /** On an enlarged page, too, it stays at the lower edge: below a list that scrolls, nobody would come to it. */
  keepsAction?: boolean;
  /** Off for a screen whose content is a list, which scrolls on its own. */
  scroll?: boolean;
  /** The list itself, to move it; `onScroll` tells where it stands. */
  listRef?: React.Ref<ScrollView>;
  onScroll?: ScrollViewProps['onScroll'];
  /** Pulling down calls it; the busy sign shows while `refreshing`. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** A tab's screen: the tab bar below takes care of the phone's lower edge. */
  tab?: boolean;
}

/** The frame of every screen. In a wide window it stands in the middle at a phone's width. */
export function Screen(props: ScreenProps) {
  const { title, subtitle, beside, back, actions, isOthers, header, children } = props;
  const { action, keepsAction, scroll = true, tab } = props;
  const { listRef, onScroll, onRefresh, refreshing = false } = props;
  const styles = useStyles();
  const theme = useTheme();
  const edges = useScreenEdges();
  const lowerEdge = tab ? 0 : edges.bottom;
  const { height } = useWindowDimensions();
  const scrollsWhole = useScrollsWholePage();
  const isInside = scrollsWhole && scroll;
  const isFootInside = isInside && !keepsAction;
  /** A list that is as high as the window ends below it: header and list move together. */
  const movesWhole = scrollsWhole && !scroll;
  const head =
    header === undefined ? <OwnHeader {...{ title, subtitle, beside, back, actions, isOthers }} /> : header;
  // Above the check-in's sign, which rises from the tab bar.
  const toastAbove =
    action && !movesWhole ? theme.space.s : tab ? theme.space.xxl : lowerEdge + theme.space.s;
  const toast = <ToastHost of="screen" bottom={toastAbove} />;
  const [mistakes] = useState(() => new Mistakes());
  const foot = action && (
    <View style={[styles.action, isFootInside && styles.last, { paddingBottom: lowerEdge + theme.space.m }]}>
      <FormSent value={mistakes.showAfter}>{action}</FormSent>
    </View>
  );
  return (
    <View role="main" style={styles.window}>
      <AboveKeyboard
        free={lowerEdge}
        style={[styles.phone, { paddingTop: Math.max(edges.top, theme.space.m) }, movesWhole && scrolls]}
      >
        {!isInside && head}
        <View style={movesWhole ? { height } : styles.fills}>
          {scroll ? (
            <Scroller
              listRef={listRef}
              onScroll={onScroll}
              scrollEventThrottle={onScroll && 16}
              style={[styles.fills, noBrowserReload]}
              contentContainerStyle={[
                styles.content,
                { paddingBottom: (action ? 0 : lowerEdge) + toastRoom },
              ]}
              keyboardShouldPersistTaps="handled"
              refreshControl={onRefresh && <Refresh refreshing={refreshing} onRefresh={onRefresh} />}
            >
              {isInside && <View style={styles.first}>{head}</View>}
              <MistakesContext value={mistakes}>{children}</MistakesContext>
              {isFootInside && foot}
            </Scroller>
          ) : (
            <View style={styles.fills}>
              <MistakesContext value={mistakes}>{children}</MistakesContext>
            </View>
          )}
          {!movesWhole && toast}
        </View>
        {!isFootInside && foot}
      </AboveKeyboard>
      {movesWhole && toast}
    </View>
  );
}

/** A page about somebody else says whose it is. */
function OwnHeader({ title = '', ...rest }: HeaderProps) {
  const userId = useContext(WhosePage);
  if (userId === undefined) return <Header title={title} {...rest} />;
  return <PersonHeader userId={userId} title={title && `{name} · ${title}`} {...rest} />;
}

// At the top of a list, a browser would take a pull for the wish to load the whole page again.
const noBrowserReload = Platform.OS === 'web' && ({ overscrollBehaviorY: 'contain' } as ViewStyle);

const scrolls = { overflow: 'auto' } as unknown as ViewStyle;

const useStyles = themedStyles(({ colors, size, space }) => ({
  window: { flex: 1, alignItems: 'center', backgroundColor: colors.surround },
  phone: { flex: 1, width: '100%', maxWidth: size.phone, backgroundColor: colors.ground },
  fills: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: space.l, paddingTop: space.xs, gap: space.cards },
  action: {
    gap: space.s,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.card,
  },
  first: { marginHorizontal: -space.l, marginTop: -space.xs },
  last: { marginHorizontal: -space.l, marginTop: 'auto' },
}));
