import { use, useEffect, useId, useRef, useState } from 'react';
import {
  Animated,
  Keyboard,
  Platform,
  View,
  useWindowDimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';
import translations from '@/i18n/translations';
import { appHooks } from '@/services/data';
import { IconButton } from '../buttons/Button';
import { doubleTap } from '../buttons/Press';
import { OnFormSent } from '../buttons/OnFormSent';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { AboveKeyboard } from '../look/AboveKeyboard';
import { Scroller } from '../look/Scroller';
import { Layer, TopLayer } from './Layer';
import { OnUserInput } from '../look/OnUserInput';
import { IsScreenShown } from '../look/IsScreenShown';
import { animateTo, useAnimated, useDrag } from '../look/motion';
import { noFocusRing } from '../look/noFocusRing';
import { useInsets } from '../look/useInsets';
import { OwnSheetFlow, SheetFlow, useTurn } from './SheetFlow';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { useStableCallback } from '../look/useStableCallback';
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
  /** `onClose` itself asks before entries are lost, so the sheet doesn't. */
  asksItself?: boolean;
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
  const isScreenShown = use(IsScreenShown);
  const visible = isScreenShown && given.visible;
  const [hasInput, reportInput] = useHasInput(given);
  const props = { ...given, visible, hasInput, reportInput };
  const [isUp, setUp] = useState(false);
  const isThere = useTurn(visible || isUp);
  const openness = useAnimated(0);
  if (isThere && !isUp) setUp(true);

  // An earlier toast would cover the lower end of the sheet.
  useEffect(() => {
    if (visible) hideToast();
  }, [visible]);

  useEffect(() => {
    if (!isThere) return;
    const motion = animateTo(openness, visible ? 1 : 0, { duration: visible ? 250 : 180 });
    motion.start(({ finished }) => {
      if (finished && !visible) setUp(false);
    });
    return () => motion.stop();
  }, [visible, isThere, openness]);

  return isThere ? <OpenSheet {...props} openness={openness} /> : null;
}

/** True if the sheet saves with a button at its end. Other sheets save each choice at once; text typed there is a search. */
const savesAtEnd = ({ action, closesBy }: SheetProps): boolean => !!action || closesBy === 'button';

/** Returns whether the user has entered something since the sheet opened, and the callback of its fields and choices. */
function useHasInput(props: SheetProps) {
  const { visible, asksItself } = props;
  const [hasInput, setHasInput] = useState(false);
  const [hadInput, setHadInput] = useState(false);
  const reportInputAround = use(OnUserInput);
  useOpening(visible, () => setHasInput(false));
  // A choice that closes the sheet is saved already.
  if (visible && hadInput !== hasInput) setHadInput(hasInput);
  const reportInput = useStableCallback((what: 'text' | 'choice') => {
    if (!asksItself && (what === 'text' || savesAtEnd(props))) setHasInput(true);
    reportInputAround(what);
  });
  return [hadInput, reportInput] as const;
}

/** Calls `begin` before each opening of a sheet renders, to reset its state. */
export function useOpening(visible: boolean, begin: () => void) {
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible === wasVisible) return;
  setWasVisible(visible);
  if (visible) begin();
}

interface OpenSheetProps extends SheetProps {
  openness: Animated.Value;
  hasInput: boolean;
  reportInput: (what: 'text' | 'choice') => void;
}

/** The sheet while it is open: its header, content and buttons. */
function OpenSheet(props: OpenSheetProps) {
  const {
    openness,
    visible,
    onClose,
    title,
    text,
    label = title ?? text,
    children,
    action,
    scroll = true,
    flush,
    hasInput,
    reportInput,
    closesBy: allowedWays = 'anything',
    isAbove,
  } = props;
  const closesBy = hasInput && allowedWays === 'anything' ? 'button' : allowedWays;
  const { hasClose = closesBy === 'button' } = props;
  const textId = useId();
  const LayerComponent = isAbove ? TopLayer : Layer;
  const styles = useStyles();
  const edges = useInsets();
  const screen = useWindowDimensions();
  const roomAbove = edges.top + 24;
  const [height, setHeight] = useState(0);
  const [mistakes] = useState(() => new Mistakes());
  const [inside] = useState(() => new SheetFlow());
  const { pulled, head, body, follow } = usePullDown({
    isFree: () => closesBy === 'anything' && inside.isEmpty,
    isWhole: scroll,
    onClose,
  });
  const below = openness.interpolate({ inputRange: [0, 1], outputRange: [height || screen.height, 0] });
  // Android's navigation buttons fill the whole inset, the iPhone's home indicator only its lower part.
  const gap = Platform.OS === 'android' ? 12 : 0;
  const lowerEdge = { paddingBottom: Math.max(edges.bottom + gap, 16) };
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
  const fields = (
    <OnUserInput value={reportInput}>
      <MistakesContext value={mistakes}>{children}</MistakesContext>
    </OnUserInput>
  );
  const answersBackdrop = useAfterDoubleTap(visible);
  const handleBackdropPress = () => {
    if (closesBy !== 'anything') Keyboard.dismiss();
    else if (answersBackdrop()) onClose();
  };
  const goBack = async () => {
    if (closesBy === 'nothing') return;
    const words = { yes: translations.discard_title, no: translations.checkin_stay, isDanger: true };
    if (hasInput && savesAtEnd(props) && !(await appHooks.ask(translations.checkin_discard, words))) return;
    onClose();
  };

  return (
    <LayerComponent onBack={goBack} aria-label={label} {...(title && text && { 'aria-describedby': textId })}>
      <AboveKeyboard
        free={edges.bottom}
        // Around the toasts, too: VoiceOver skips what stands beside a modal view.
        accessibilityViewIsModal
        onAccessibilityEscape={goBack}
        style={[styles.screen, { paddingTop: roomAbove }]}
      >
        <Animated.View
          {...body}
          tabIndex={-1}
          onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
          style={[
            styles.sheet,
            noFocusRing,
            // While it closes, the sheet takes no touches: a second tap must not answer again.
            !visible && styles.answered,
            {
              maxHeight: screen.height - roomAbove,
              transform: [{ translateY: Animated.add(below, pulled) }],
            },
          ]}
        >
          <View {...head} style={[styles.head, hasClose && !title && styles.aroundClose]}>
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
          <OwnSheetFlow flow={inside}>
            {scroll ? (
              <Scroller
                keyboardShouldPersistTaps="handled"
                bounces={false}
                onScroll={follow}
                scrollEventThrottle={16}
                contentContainerStyle={content}
                style={[styles.shrinks, noBounce]}
              >
                {sentence}
                {fields}
              </Scroller>
            ) : (
              <View style={[content, styles.shrinks]}>
                {sentence}
                {fields}
              </View>
            )}
            {action && (
              <View style={[styles.foot, lowerEdge]}>
                <OnFormSent value={mistakes.showAfter}>{action}</OnFormSent>
              </View>
            )}
          </OwnSheetFlow>
          {Platform.OS === 'ios' && closesBy === 'anything' && !hasClose && <LastStop onClose={onClose} />}
        </Animated.View>
        <Animated.View
          aria-hidden
          style={[styles.backdrop, { opacity: openness }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={handleBackdropPress}
        />
        <ToastHost of="sheet" bottom={edges.bottom + 88} />
      </AboveKeyboard>
    </LayerComponent>
  );
}

/** Lets VoiceOver close a sheet that has no button for it. Otherwise, only a gesture would. */
const LastStop = ({ onClose }: Pick<SheetProps, 'onClose'>) => (
  <View
    accessible
    role="button"
    aria-label={translations.close}
    onAccessibilityTap={onClose}
    style={{ height: 1 }}
  />
);

/**
 * Returns a function that is false right after opening: the second tap of a double tap must not close the
 * sheet.
 */
function useAfterDoubleTap(visible: boolean): () => boolean {
  const openedAt = useRef(0);
  useEffect(() => {
    if (visible) openedAt.current = Date.now();
  }, [visible]);
  return () => Date.now() - openedAt.current > doubleTap.maxDelay;
}

interface PullDown {
  /** True if the sheet may be pulled now. */
  isFree: () => boolean;
  /** Lets the content be pulled, too. Otherwise only the header: a list or a wheel needs the gesture itself. */
  isWhole: boolean;
  onClose: () => void;
}

/**
 * Moves the sheet with the finger that pulls it down. Calls `onClose` if it was pulled far or fast enough. Scrolled
 * content scrolls back first, and a mouse selects text there.
 */
function usePullDown({ isFree, isWhole, onClose }: PullDown) {
  const pulled = useAnimated(0);
  const scrolled = useRef(0);
  const isAtTop = useRef(false);
  const drag = {
    onMove: ({ dy }: { dy: number }) => pulled.setValue(Math.max(0, dy)),
    onEnd: ({ dy, vy }: { dy: number; vy: number }) => {
      if (dy > 100 || vy > 0.6) onClose();
      // Returns at the speed at which the sheet closes. Otherwise it would move up for a moment.
      animateTo(pulled, 0, { duration: 180 }).start();
    },
  };
  const head = useDrag({ ...drag, startsOnTouch: isFree(), isDrag: isFree });
  const ofContent = useDrag({
    ...drag,
    isDrag: ({ dx, dy }) => isAtTop.current && isFree() && dy > 10 && dy > 2 * Math.abs(dx),
  });
  const body = {
    ...ofContent,
    onTouchStart: () => void (isAtTop.current = isWhole && scrolled.current <= 0),
    onTouchEnd: () => void (isAtTop.current = false),
  };
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrolled.current = nativeEvent.contentOffset.y;
  };
  return { pulled, head, body, follow };
}

/** Stops the content from bouncing while the sheet is pulled. Browsers ignore `bounces`. */
const noBounce = Platform.OS === 'web' && ({ overscrollBehaviorY: 'none' } as ViewStyle);

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: colors.backdrop },
  sheet: {
    zIndex: 1,
    // On phones, the window's height includes the keyboard.
    flexShrink: 1,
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
  aroundClose: { minHeight: size.touch + space.m },
  sentence: { textAlign: 'center' },
  aboveRows: { paddingHorizontal: space.l, paddingBottom: space.m },
  close: { position: 'absolute', top: space.m, right: space.s },
  shrinks: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: space.l, gap: space.m },
  flush: { paddingHorizontal: 0, gap: 0 },
  foot: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.s },
}));
