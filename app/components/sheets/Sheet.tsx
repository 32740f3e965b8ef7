import { use, useEffect, useId, useRef, useState } from 'react';
import { Animated, View, useWindowDimensions } from 'react-native';
import translations from '@/i18n/translations';
import { IconButton } from '../buttons/Button';
import { doubleTap } from '../buttons/Press';
import { FormSent } from '../buttons/formSent';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { AboveKeyboard } from '../look/AboveKeyboard';
import { Scroller } from '../look/Scroller';
import { Layer, TopLayer } from './Layer';
import { InFront } from '../look/inFront';
import { glide, useAnimated, useDrag } from '../look/motion';
import { noRing } from '../look/noRing';
import { useScreenEdges } from '../look/screenEdges';
import { OwnSheetFlow, useTurn } from './SheetFlow';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { hideToast, ToastHost } from './Toast';

export interface SheetProps {
  visible: boolean;
  /**
   * Called when the user closes the sheet by the backdrop, a swipe, Escape or the back button. The owner has
   * to set `visible` to false.
   */
  onClose: () => void;
  title?: string;
  /** One sentence below the title, or instead of it. */
  text?: string;
  /** The label for screen readers, if there is no title. */
  label?: string;
  children?: React.ReactNode;
  /** Removes the side padding: for rows, which have their own. */
  flush?: boolean;
  /** The main button. Stays visible below the scrolling content. */
  action?: React.ReactNode;
  /** Set to false if the content is a list or wheel that scrolls by itself. */
  scroll?: boolean;
  /** Adds a close button, for sheets without a button of their own. */
  hasClose?: boolean;
  /**
   * The ways to close the sheet. anything: all of the above. button: not by the backdrop or a swipe, which
   * may be accidental. nothing: not at all.
   */
  closesBy?: 'anything' | 'button' | 'nothing';
  /** Opens above other sheets and spinners: for questions that don't come from the current screen. */
  isAbove?: boolean;
}

/**
 * The app's standard sheet. It slides in from below, keeps the focus inside and restores it afterwards. Only
 * one sheet is open at a time: the next one waits until the previous one has gone. To open a screen after the
 * sheet has closed, use `sheetFlow.afterwards`.
 *
 * If another page covers the sheet's own page, for example after pressing a notification, the sheet
 * disappears, and returns with its page. Its owner has to keep what the user typed.
 */
export function Sheet(given: SheetProps) {
  const isInFront = use(InFront);
  const visible = isInFront && given.visible;
  const props = { ...given, visible };
  const [isUp, setUp] = useState(false);
  const isThere = useTurn(visible || isUp);
  const risen = useAnimated(0);
  if (isThere && !isUp) setUp(true);

  // An earlier toast would cover the lower end of the sheet.
  useEffect(() => {
    if (visible) hideToast();
  }, [visible]);

  useEffect(() => {
    if (!isThere) return;
    const motion = glide(risen, visible ? 1 : 0, { duration: visible ? 250 : 180 });
    motion.start(({ finished }) => {
      if (finished && !visible) setUp(false);
    });
    return () => motion.stop();
  }, [visible, isThere, risen]);

  return isThere ? <Risen {...props} risen={risen} /> : null;
}

/** Calls `begin` before each opening of a sheet renders, to reset its state. */
export function useOpening(visible: boolean, begin: () => void) {
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible === wasVisible) return;
  setWasVisible(visible);
  if (visible) begin();
}

function Risen(props: SheetProps & { risen: Animated.Value }) {
  const {
    risen,
    visible,
    onClose,
    title,
    text,
    label = title ?? text,
    children,
    action,
    scroll = true,
    flush,
    closesBy = 'anything',
    hasClose = closesBy === 'button',
    isAbove,
  } = props;
  const textId = useId();
  const Place = isAbove ? TopLayer : Layer;
  const styles = useStyles();
  const edges = useScreenEdges();
  const screen = useWindowDimensions();
  const [height, setHeight] = useState(0);
  const [mistakes] = useState(() => new Mistakes());
  const { pulled, handlers } = usePullDown(closesBy === 'anything', onClose);
  const below = risen.interpolate({ inputRange: [0, 1], outputRange: [height || screen.height, 0] });
  const lowerEdge = { paddingBottom: Math.max(edges.bottom, 16) };
  const content = [styles.content, flush && styles.flush, !action && lowerEdge];
  const sentence = text && (
    <AppText
      type="body"
      id={textId}
      color={title ? 'text' : 'strong'}
      style={[styles.sentence, flush && styles.aboveRows]}
    >
      {text}
    </AppText>
  );
  const answersBackdrop = useAfterDoubleTap(visible);
  const closeUnlessHeld = () => closesBy !== 'nothing' && onClose();

  return (
    <Place onBack={closeUnlessHeld} aria-label={label} {...(title && text && { 'aria-describedby': textId })}>
      <AboveKeyboard free={edges.bottom} style={styles.screen}>
        <Animated.View
          tabIndex={-1}
          accessibilityViewIsModal
          onAccessibilityEscape={closeUnlessHeld}
          onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
          style={[
            styles.sheet,
            noRing,
            // While it closes, the sheet takes no touches: a second tap must not answer again.
            !visible && styles.answered,
            {
              maxHeight: screen.height - edges.top - 24,
              transform: [{ translateY: Animated.add(below, pulled) }],
            },
          ]}
        >
          <View {...handlers} style={styles.head}>
            <View style={[styles.handle, closesBy !== 'anything' && styles.noHandle]} />
            {title && (
              <HeaderText type="sheetTitle" style={[styles.title, hasClose && styles.besideClose]}>
                {title}
              </HeaderText>
            )}
            {hasClose && (
              <View style={styles.close}>
                <IconButton
                  icon="close"
                  label={translations.close}
                  on="bare"
                  color="label"
                  onPress={onClose}
                />
              </View>
            )}
          </View>
          <OwnSheetFlow>
            {scroll ? (
              <Scroller
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={content}
                style={styles.shrinks}
              >
                {sentence}
                <MistakesContext value={mistakes}>{children}</MistakesContext>
              </Scroller>
            ) : (
              <View style={[content, styles.shrinks]}>
                {sentence}
                <MistakesContext value={mistakes}>{children}</MistakesContext>
              </View>
            )}
            {action && (
              <View style={[styles.foot, lowerEdge]}>
                <FormSent value={mistakes.showAfter}>{action}</FormSent>
              </View>
            )}
          </OwnSheetFlow>
        </Animated.View>
        <Animated.View
          aria-hidden
          style={[styles.backdrop, { opacity: risen }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={() => closesBy === 'anything' && answersBackdrop() && onClose()}
        />
        <ToastHost of="sheet" bottom={edges.bottom + 88} />
      </AboveKeyboard>
    </Place>
  );
}

/**
 * Returns a function that is false right after opening: the second tap of a double tap must not close the
 * sheet.
 */
function useAfterDoubleTap(visible: boolean): () => boolean {
  const openedAt = useRef(0);
  useEffect(() => {
    if (visible) openedAt.current = Date.now();
  }, [visible]);
  return () => Date.now() - openedAt.current > doubleTap.within;
}

/**
 * Moves the sheet with the finger that pulls its header. Calls `onClose` if it was pulled far or fast enough.
 */
function usePullDown(enabled: boolean, onClose: () => void) {
  const pulled = useAnimated(0);
  const handlers = useDrag({
    atOnce: enabled,
    takes: () => enabled,
    moves: ({ dy }) => pulled.setValue(Math.max(0, dy)),
    ends: ({ dy, vy }) => {
      if (dy > 100 || vy > 0.6) onClose();
      // Returns at the speed at which the sheet closes. Otherwise it would move up for a moment.
      glide(pulled, 0, { duration: 180 }).start();
    },
  });
  return { pulled, handlers };
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: colors.backdrop },
  sheet: {
    zIndex: 1,
    width: '100%',
    maxWidth: size.phone,
    backgroundColor: colors.card,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
  },
  answered: { pointerEvents: 'box-only' },
  head: { userSelect: 'none', paddingTop: 10, paddingHorizontal: space.l, paddingBottom: space.m },
  handle: { alignSelf: 'center', width: 40, height: 5, borderRadius: 3, backgroundColor: colors.line },
  noHandle: { opacity: 0 },
  title: { textAlign: 'center', marginTop: space.m },
  besideClose: { marginHorizontal: space.xxl },
  sentence: { textAlign: 'center' },
  aboveRows: { paddingHorizontal: space.l, paddingBottom: space.m },
  close: { position: 'absolute', top: space.m, right: space.s },
  shrinks: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: space.l, gap: space.m },
  flush: { paddingHorizontal: 0, gap: 0 },
  foot: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.s },
}));
