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
import { FormSent } from '../buttons/formSent';
import { Mistakes, MistakesContext } from '../fields/mistakes';
import { AboveKeyboard } from '../look/AboveKeyboard';
import { Scroller } from '../look/Scroller';
import { Layer, TopLayer } from './Layer';
import { Entering } from '../look/entering';
import { InFront } from '../look/inFront';
import { glide, useAnimated, useDrag } from '../look/motion';
import { noRing } from '../look/noRing';
import { useScreenEdges } from '../look/screenEdges';
import { OwnSheetFlow, SheetFlow, useTurn } from './SheetFlow';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { useSteady } from '../look/useSteady';
import { hideToast, ToastHost } from './Toast';

export interface SheetProps {
  visible: boolean;
  /**
   * Asked to close: by the backdrop, a swipe, Escape, the back button. The owner sets `visible` to false. Once something is
   * entered, only a button closes it, and whoever goes back is asked first.
   */
  onClose: () => void;
  title?: string;
  /** One sentence below the title, or in its place. */
  text?: string;
  /** For a screen reader, when there is no title. */
  label?: string;
  children?: React.ReactNode;
  /** The content reaches from edge to edge: for rows, which bring their own room. */
  flush?: boolean;
  /** Stays in sight below the content: the main button. */
  action?: React.ReactNode;
  /** Long content scrolls by itself. Switch it off around a list or a wheel, which scroll on their own. */
  scroll?: boolean;
  /** A button to close it, besides all other ways: for a notice that has none of its own. */
  hasClose?: boolean;
  /** 'anything' as above; 'button' for a question that a stray tap shouldn't answer; 'nothing' while it must stay. */
  closesBy?: 'anything' | 'button' | 'nothing';
  /** `onClose` asks by itself before anything is lost. */
  asksItself?: boolean;
  /** Comes up over open sheets and spinners: for what is asked from outside the screens. */
  isAbove?: boolean;
}

/**
 * The app's one sheet. It rises from below, keeps the focus inside and gives it back afterwards. Another one that is
 * open, or still on its way down, has to go first; to go on to a screen, see `sheetFlow.afterwards`. When another page
 * comes before its own, as that of a pressed reminder, it goes, and comes back with its page: what is typed into it belongs
 * to its owner.
 */
export function Sheet(given: SheetProps) {
  const isInFront = use(InFront);
  const visible = isInFront && given.visible;
  const [isEntered, enter] = useEntered(given);
  const props = { ...given, visible, isEntered, enter };
  const [isUp, setUp] = useState(false);
  const isThere = useTurn(visible || isUp);
  const risen = useAnimated(0);
  if (isThere && !isUp) setUp(true);

  // A toast from before would hide the sheet's last words.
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

/** A sheet with a button at its end. Any other has stored each choice at once, and what is typed there is a search. */
const savesAtEnd = ({ action, closesBy }: SheetProps): boolean => !!action || closesBy === 'button';

/** Whether the person has entered something since the sheet was opened, and what its fields and choices call. */
function useEntered(props: SheetProps) {
  const { visible, asksItself } = props;
  const [isEntered, setEntered] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const tellAround = use(Entering);
  useOpening(visible, () => setEntered(false));
  // A choice that closes the sheet holds nothing.
  if (visible && isHeld !== isEntered) setHeld(isEntered);
  const enter = useSteady((what: 'text' | 'choice') => {
    if (!asksItself && (what === 'text' || savesAtEnd(props))) setEntered(true);
    tellAround(what);
  });
  return [isHeld, enter] as const;
}

/** Each opening of a sheet starts anew from what its owner gives: `begin` runs before that is drawn. */
export function useOpening(visible: boolean, begin: () => void) {
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible === wasVisible) return;
  setWasVisible(visible);
  if (visible) begin();
}

interface RisenProps extends SheetProps {
  risen: Animated.Value;
  isEntered: boolean;
  enter: (what: 'text' | 'choice') => void;
}

function Risen(props: RisenProps) {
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
    isEntered,
    enter,
    closesBy: ways = 'anything',
    isAbove,
  } = props;
  const closesBy = isEntered && ways === 'anything' ? 'button' : ways;
  const { hasClose = closesBy === 'button' } = props;
  const textId = useId();
  const Place = isAbove ? TopLayer : Layer;
  const styles = useStyles();
  const edges = useScreenEdges();
  const screen = useWindowDimensions();
  const [height, setHeight] = useState(0);
  const [mistakes] = useState(() => new Mistakes());
  const [inside] = useState(() => new SheetFlow());
  const { pulled, head, body, follow } = usePullDown({
    isFree: () => closesBy === 'anything' && inside.isEmpty,
    isWhole: scroll,
    onClose,
  });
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
  const fields = (
    <Entering value={enter}>
      <MistakesContext value={mistakes}>{children}</MistakesContext>
    </Entering>
  );
  const answersBackdrop = useAfterDoubleTap(visible);
  const touchBeside = () => {
    if (closesBy !== 'anything') Keyboard.dismiss();
    else if (answersBackdrop()) onClose();
  };
  const goBack = async () => {
    if (closesBy === 'nothing') return;
    const words = { yes: translations.discard_title, no: translations.checkin_stay, isDanger: true };
    if (isEntered && savesAtEnd(props) && !(await appHooks.ask(translations.checkin_discard, words))) return;
    onClose();
  };

  return (
    <Place onBack={goBack} aria-label={label} {...(title && text && { 'aria-describedby': textId })}>
      <AboveKeyboard free={edges.bottom} style={styles.screen}>
        <Animated.View
          {...body}
          tabIndex={-1}
          accessibilityViewIsModal
          onAccessibilityEscape={goBack}
          onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
          style={[
            styles.sheet,
            noRing,
            // On its way down it has been answered: a second tap must not answer again.
            !visible && styles.answered,
            {
              maxHeight: screen.height - edges.top - 24,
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
                <FormSent value={mistakes.showAfter}>{action}</FormSent>
              </View>
            )}
          </OwnSheetFlow>
        </Animated.View>
        <Animated.View
          aria-hidden
          style={[styles.backdrop, { opacity: risen }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={touchBeside}
        />
        <ToastHost of="sheet" bottom={edges.bottom + 88} />
      </AboveKeyboard>
    </Place>
  );
}

/** Whoever taps twice on what opens the sheet doesn't close it: tells whether it has been there for longer than that takes. */
function useAfterDoubleTap(visible: boolean): () => boolean {
  const openedAt = useRef(0);
  useEffect(() => {
    if (visible) openedAt.current = Date.now();
  }, [visible]);
  return () => Date.now() - openedAt.current > doubleTap.within;
}

interface PullDown {
  /** Whether it may be pulled now. */
  isFree: () => boolean;
  /** By its content, too; without it, by the head alone: a list or a wheel has the finger for itself. */
  isWhole: boolean;
  onClose: () => void;
}

/**
 * The sheet follows the finger that pulls it down, and asks to be closed when pulled far or fast enough. Content that the
 * finger found scrolled comes back first, and a mouse marks words there.
 */
function usePullDown({ isFree, isWhole, onClose }: PullDown) {
  const pulled = useAnimated(0);
  const scrolled = useRef(0);
  const isAtTop = useRef(false);
  const drag = {
    moves: ({ dy }: { dy: number }) => pulled.setValue(Math.max(0, dy)),
    ends: ({ dy, vy }: { dy: number; vy: number }) => {
      if (dy > 100 || vy > 0.6) onClose();
      // Back to its place at the pace of the closing sheet, so that the two together never move upward.
      glide(pulled, 0, { duration: 180 }).start();
    },
  };
  const head = useDrag({ ...drag, atOnce: isFree(), takes: isFree });
  const ofContent = useDrag({
    ...drag,
    takes: ({ dx, dy }) => isAtTop.current && isFree() && dy > 10 && dy > 2 * Math.abs(dx),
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

/** The sheet itself follows a pull, and its content would, too: `bounces` says so to an iPhone, this to its browser. */
const noBounce = Platform.OS === 'web' && ({ overscrollBehaviorY: 'none' } as ViewStyle);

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
  aroundClose: { minHeight: size.touch + space.m },
  sentence: { textAlign: 'center' },
  aboveRows: { paddingHorizontal: space.l, paddingBottom: space.m },
  close: { position: 'absolute', top: space.m, right: space.s },
  shrinks: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: space.l, gap: space.m },
  flush: { paddingHorizontal: 0, gap: 0 },
  foot: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.s },
}));
