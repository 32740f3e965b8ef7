import { use, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Platform, View } from 'react-native';
import { joinSentences } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { appState } from '@/platform/appState';
import { userActivity } from '@/platform/userActivity';
import { screenFocus } from '@/platform/screenFocus';
import { IconButton, TextButton } from '../buttons/Button';
import { minWidthForWeekdays, useIsNarrow, wrapsLongWords } from '../look/Flanked';
import { Icon } from '../look/Icon';
import { IsScreenShown } from '../look/IsScreenShown';
import { animateTo, useAnimated, useDrag } from '../look/motion';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface ToastOptions {
  kind?: 'done' | 'error' | 'info';
  /** One button, such as "Undo". */
  action?: { text: string; onPress: () => void };
  /** Belongs to the current screen and disappears with it. Other toasts move along to the next screen. */
  staysOnScreen?: boolean;
  /**
   * Keeps the toast until the user has touched it or left the screen. For doses that the user may have meant
   * differently.
   */
  isWaiting?: boolean;
  /** Drops the toast if another one is open, which may have an "Undo". */
  yieldsToOthers?: boolean;
}
interface Toast extends ToastOptions {
  id: number;
  text: string;
  /** When the toast disappears. After a change of screens, the new screen shows it for the remaining time. */
  endsAt?: number;
  waitsOn?: Host;
  shownAt: number;
}

/**
 * A screen that closes within this time, such as a form after saving, is too short to read the toast: it then
 * waits on the next screen. In milliseconds.
 */
const minReadTime = 2000;

/**
 * The buttons of a toast work for so long after it has faded: a finger on its way to "Undo" would otherwise press what
 * stands behind. In milliseconds.
 */
const reactionTime = 250;

/**
 * While a sheet closes or screens change, up to three hosts show the toast in turn. Only the last one reads it. In
 * milliseconds.
 */
const hostChangeTime = 300;

/** A warning isn't repeated at every tap, but only after this time, in milliseconds. */
const warningPause = 60_000;

let current: Toast | null = null;
/** Stands below the current toast, which keeps its button. */
let warning: Toast | null = null;
let warnedAt = -Infinity;
let lastId = 0;
const listeners = new Set<() => void>();

/** The parts of the app that can show a toast. Later ones cover earlier ones. */
type HostLevel = 'app' | 'screen' | 'sheet';
interface Host {
  of: HostLevel;
}
/** The mounted hosts in the foreground, from bottom to top. The last one shows the toast. */
const hosts: Host[] = [];

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const notifyListeners = () => listeners.forEach((listener) => listener());

/** Registers a place that can show toasts. Returns a function that removes it. */
function addHost(host: Host): () => void {
  if (host.of === 'app') hosts.unshift(host);
  else hosts.push(host);
  if (current?.waitsOn && host.of === 'screen' && Date.now() - current.shownAt < minReadTime)
    current.waitsOn = host;
  notifyListeners();
  return () => {
    hosts.splice(hosts.indexOf(host), 1);
    notifyListeners();
  };
}

/**
 * Shows a short message at the bottom of the screen. It replaces the previous one. Errors take `{ kind:
 * 'error' }`.
 */
export function showToast(text: string, options: ToastOptions = {}) {
  if (options.yieldsToOthers && current) return;
  lastId += 1;
  const waitsOn = options.isWaiting ? hosts.findLast((host) => host.of === 'screen') : undefined;
  current = { id: lastId, text, ...options, waitsOn, shownAt: Date.now() };
  notifyListeners();
}

/**
 * Warns of a problem with what the user has just done. Other toasts neither replace the warning nor are
 * replaced by it.
 */
export function showWarning(text: string) {
  const shownAt = Date.now();
  if (shownAt - warnedAt < warningPause) return;
  warnedAt = shownAt;
  lastId += 1;
  warning = { id: lastId, text, kind: 'error', shownAt };
  notifyListeners();
}

/** Hides the current toast. A warning stays. */
export function hideToast() {
  current = null;
  notifyListeners();
}

/** Hides this toast or warning, unless another one has replaced it. */
function close(toast: Toast) {
  if (current === toast) current = null;
  if (warning === toast) warning = null;
  notifyListeners();
}

/** Shows a hint, unless a sheet or another toast is open. Returns a function that hides it again. */
export function showHint(text: string): () => void {
  if (current || hosts.at(-1)?.of === 'sheet') return () => {};
  showToast(text, { kind: 'info', staysOnScreen: true });
  const hint = current;
  return () => void (current === hint && hideToast());
}

/** Restarts the time when the focus leaves the toast. */
function restartTime(toast: Toast) {
  toast.endsAt = undefined;
}

interface ToastHostProps {
  of: HostLevel;
  /** The distance from the host's lower edge. */
  bottom: number;
}

/** Displays toasts. Each screen and sheet has one, and the app has one for everything else. */
export function ToastHost({ of, bottom }: ToastHostProps) {
  const isInFront = use(IsScreenShown);
  const [host] = useState((): Host => ({ of }));
  useEffect(() => (isInFront ? addHost(host) : undefined), [host, isInFront]);
  const isFrontHost = () => hosts.at(-1) === host;
  const toast = useSyncExternalStore(subscribe, () => (isFrontHost() ? current : null));
  const shownWarning = useSyncExternalStore(subscribe, () => (isFrontHost() ? warning : null));
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  // The live region has to exist before the text appears. Otherwise screen readers don't announce it. On phones, the toast
  // announces itself: iOS has no live regions, and TalkBack would read the buttons, too, and stop when the page closes.
  return (
    <View
      pointerEvents="box-none"
      aria-live={Platform.OS === 'web' ? 'polite' : undefined}
      style={[styles.host, isNarrow && styles.wide, { bottom }]}
    >
      {toast && <AnimatedToast key={toast.id} toast={toast} waits={toast.waitsOn === host} />}
      {shownWarning && <AnimatedToast key={shownWarning.id} toast={shownWarning} waits={false} />}
    </View>
  );
}

function AnimatedToast({ toast, waits }: { toast: Toast; waits: boolean }) {
  const shown = useAnimated(0);
  const pulled = useAnimated(0);
  const place = useRef<View>(null);
  const hasAction = !!toast.action;
  // Also true on a second screen if the first one closed too soon to read the toast.
  const [isNew] = useState(() => Date.now() - toast.shownAt < minReadTime);
  // Users of a keyboard or screen reader need time to reach the button. Later screens time the toast out.
  const [isKept, setKept] = useState(() => waits || (isNew && hasAction && userActivity.needsOwnPace()));
  useLayoutEffect(() => (hasAction ? screenFocus.makeNextTabStop(place.current) : undefined), [hasAction]);
  useEffect(() => {
    if (Platform.OS === 'web' || !isNew) return;
    const text = toast.action ? joinSentences(toast.text, toast.action.text) : toast.text;
    const timer = setTimeout(announce, hostChangeTime, text);
    return () => clearTimeout(timer);
  }, [toast, isNew]);
  useEffect(() => () => void (toast.staysOnScreen && current === toast && hideToast()), [toast]);
  // Time a kept toast out once the phone was put away: the next morning, its "Undo" would delete last evening's dose.
  useEffect(
    () => appState.watch((stage) => void (stage === 'background' && !waits && setKept(false))),
    [waits],
  );
  useEffect(() => {
    animateTo(shown, 1).start();
    if (isKept) return;
    const time = 3000 + toast.text.length * 40 + (toast.action ? 2000 : 0);
    toast.endsAt ??= Date.now() + time;
    const hide = () => animateTo(shown, 0).start(() => setTimeout(close, reactionTime, toast));
    const timer = setTimeout(hide, toast.endsAt - Date.now());
    return () => clearTimeout(timer);
  }, [shown, toast, isKept]);
  const handlers = useDrag({
    isDrag: ({ dx, dy }) => Math.abs(dx) + Math.abs(dy) > 8,
    onMove: ({ dx }) => pulled.setValue(dx),
    onEnd: ({ dx, dy }) => {
      if (Math.abs(dx) > 60 || dy > 20) close(toast);
      else animateTo(pulled, 0).start();
    },
  });
  const rise = shown.interpolate({ inputRange: [0, 1], outputRange: [16, 0] });
  return (
    <Animated.View
      ref={place}
      {...handlers}
      onFocus={() => {
        restartTime(toast);
        setKept(true);
      }}
      onBlur={() => setKept(false)}
      style={{
        width: '100%',
        opacity: shown,
        transform: [{ translateX: pulled }, { translateY: rise }],
      }}
    >
      <ToastBody
        message={toast.text}
        isError={toast.kind === 'error'}
        kind={toast.kind}
        action={toast.action}
        onClose={() => close(toast)}
      />
    </Animated.View>
  );
}

interface ToastBodyProps {
  message: string;
  isError?: boolean;
  kind?: ToastOptions['kind'];
  action?: ToastOptions['action'];
  onClose?: () => void;
}

/** The visible part of a toast. */
export function ToastBody({ message, isError = false, kind = 'done', action, onClose }: ToastBodyProps) {
  const styles = useStyles();
  // Leaves out the icon if the text needs the room: on enlarged pages, and beside a button on small phones.
  const isNarrow = useIsNarrow(action && minWidthForWeekdays);
  const act = () => {
    hideToast();
    action?.onPress();
  };
  return (
    <View style={[styles.toast, isError && styles.error, isNarrow && styles.narrow]}>
      {!isNarrow && (
        <Icon
          name={isError ? 'warning' : kind === 'info' ? 'info' : 'check'}
          size={20}
          weight={isError || kind === 'info' ? 2 : 3}
          color={isError || kind === 'info' ? 'white' : 'toastMark'}
        />
      )}
      <AppText type="strongText" color="white" style={[styles.words, isNarrow && wrapsLongWords]}>
        {message}
      </AppText>
      <View style={[styles.actions, isNarrow && styles.close]}>
        {action && <TextButton text={action.text} color="white" onPress={act} />}
        <IconButton icon="close" label={translations.close} on="bare" color="white" onPress={onClose} />
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, size, space }) => ({
  host: {
    position: 'absolute',
    zIndex: 2,
    alignSelf: 'center',
    width: '100%',
    maxWidth: size.phone,
    paddingHorizontal: space.l,
    gap: space.s,
  },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingLeft: space.l,
    paddingRight: space.xs,
    paddingVertical: space.xs,
    borderRadius: radius.button,
    backgroundColor: colors.toast,
    boxShadow: '0px 6px 20px rgba(12, 19, 38, 0.25)',
  },
  error: { backgroundColor: colors.errorToast },
  narrow: { flexWrap: 'wrap', justifyContent: 'flex-end', gap: space.xs, paddingLeft: space.s },
  words: { flex: 1, paddingVertical: space.s },
  actions: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  // On an enlarged page, this leaves just enough room for a long word such as "Rückgängig" beside the close
  // button.
  wide: { paddingHorizontal: space.s },
  close: { gap: 0 },
}));
