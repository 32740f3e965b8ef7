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
import { OnFormSent } from '../buttons/OnFormSent';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { AboveKeyboard } from '../look/AboveKeyboard';
import { useScrollsWholePage } from '../look/Flanked';
import { PageExplanation } from '../look/PageExplanation';
import { Scroller } from '../look/Scroller';
import { Refresh } from '../lists/Refresh';
import { useInsets } from '../look/useInsets';
import { PageOwnerId } from '../pictures/PageOwnerId';
import { ToastHost } from '../sheets/Toast';
import { themedStyles, toastRoom, useTheme } from '../look/theme';

interface ScreenProps extends Omit<HeaderProps, 'children'> {
  children: React.ReactNode;
  /** Replaces the standard header. Pass null for none. */
  header?: React.ReactNode;
  /** The main button, or a `ButtonRow`. Stays at the bottom, above the keyboard. */
  action?: React.ReactNode;
  /**
   * Keeps the button at the bottom even on enlarged pages, where it usually scrolls along. For screens with a
   * long list.
   */
  keepsAction?: boolean;
  /** Set to false if the content is a list that scrolls by itself. */
  scroll?: boolean;
  /** Gives access to the scroll view. `onScroll` reports its position. */
  listRef?: React.Ref<ScrollView>;
  onScroll?: ScrollViewProps['onScroll'];
  /** Called on pull to refresh. A spinner shows while `refreshing` is true. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Set for tabs: the tab bar already covers the safe area at the bottom. */
  tab?: boolean;
}

/** The frame of every screen. In wide windows, it is centred at a phone's width. */
export function Screen(props: ScreenProps) {
  const { title, subtitle, secondSubtitle, back, actions, isOthers, header, children } = props;
  const { action, keepsAction, scroll = true, tab } = props;
  const { listRef, onScroll, onRefresh, refreshing = false } = props;
  const styles = useStyles();
  const theme = useTheme();
  const edges = useInsets();
  const lowerEdge = tab ? 0 : edges.bottom;
  const { height } = useWindowDimensions();
  const scrollsWholePage = useScrollsWholePage();
  const isHeaderInside = scrollsWholePage && scroll;
  const isFootInside = isHeaderInside && !keepsAction;
  /**
   * On enlarged pages, a list gets the height of the window, and the page scrolls header and list together.
   */
  const movesWhole = scrollsWholePage && !scroll;
  const explanation = useState(false);
  const head = (
    <PageExplanation value={explanation}>
      {header === undefined ? (
        <StandardHeader {...{ title, subtitle, secondSubtitle, back, actions, isOthers }} />
      ) : (
        header
      )}
    </PageExplanation>
  );
  // Above the check-in button, which sticks out of the tab bar.
  const toastAbove =
    action && !movesWhole ? theme.space.s : tab ? theme.space.xxl : lowerEdge + theme.space.s;
  const toast = <ToastHost of="screen" bottom={toastAbove} />;
  const [mistakes] = useState(() => new Mistakes());
  const foot = action && (
    <View style={[styles.action, isFootInside && styles.last, { paddingBottom: lowerEdge + theme.space.m }]}>
      <OnFormSent value={mistakes.showAfter}>{action}</OnFormSent>
    </View>
  );
  return (
    <View role="main" style={styles.window}>
      <AboveKeyboard
        free={lowerEdge}
        style={[styles.phone, { paddingTop: Math.max(edges.top, theme.space.m) }, movesWhole && scrolls]}
      >
        {!isHeaderInside && head}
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
              {isHeaderInside && <View style={styles.first}>{head}</View>}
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

/** The standard header. On pages about another person, it shows their name. */
function StandardHeader({ title = '', ...rest }: HeaderProps) {
  const userId = useContext(PageOwnerId);
  if (userId === undefined) return <Header title={title} {...rest} />;
  return <PersonHeader userId={userId} title={title && `{name} · ${title}`} {...rest} />;
}

// Prevents "pull to refresh" of the browser, which would reload the app.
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
