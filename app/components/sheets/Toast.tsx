import { use, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, View } from 'react-native';
import translations from '@/i18n/translations';
import { userActivity } from '@/platform/userActivity';
import { screenFocus } from '@/platform/screenFocus';
import { IconButton, TextButton } from '../buttons/Button';
import { minWidthForWeekdays, useIsNarrow, wrapsLongWords } from '../look/Flanked';
import { Icon } from '../look/Icon';
import { InFront } from '../look/inFront';
import { glide, useAnimated, useDrag } from '../look/motion';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface ToastOptions {
  kind?: 'done' | 'error' | 'info';
  /** One way on, such as "Undo". */
  action?: { text: string; onPress: () => void };
  /** Speaks of what this screen shows: it doesn't go along to another one. */
  isOfScreen?: boolean;
  /** Somebody may have meant a dose otherwise: it waits for them on this screen, and passes on the next one. */
  isWaiting?: boolean;
}
interface Toast extends ToastOptions {
  id: number;
  text: string;
  /** When it goes. The next screen shows it for the rest of that time. */
  endsAt?: number;
  waitsOn?: Host;
  saidAt: number;
}

/** Nobody has read it on a screen that closes so soon, as one does that was saved: it waits on the next. */
const unreadFor = 2000;

let current: Toast | null = null;
let lastId = 0;
const listeners = new Set<() => void>();

/** Where a toast may appear: above what each of these holds. */
type Place = 'app' | 'screen' | 'sheet';
interface Host {
  of: Place;
}
/** Those in front of the person. An open sheet covers the screen below it, so the last one shows the toast. */
const hosts: Host[] = [];

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
const tell = () => listeners.forEach((listener) => listener());

function enter(host: Host): () => void {
  if (host.of === 'app') hosts.unshift(host);
  else hosts.push(host);
  if (current?.waitsOn && host.of === 'screen' && Date.now() - current.saidAt < unreadFor)
    current.waitsOn = host;
  tell();
  return () => {
    hosts.splice(hosts.indexOf(host), 1);
    tell();
  };
}

/** A short word at the foot of the screen: showToast(text), showToast(text, { kind: 'error' }). A new one replaces the last. */
export function showToast(text: string, options: ToastOptions = {}) {
  lastId += 1;
  const waitsOn = options.isWaiting ? hosts.findLast((host) => host.of === 'screen') : undefined;
  current = { id: lastId, text, ...options, waitsOn, saidAt: Date.now() };
  tell();
}

export function hideToast() {
  current = null;
  tell();
}

/** Says what could be done next, unless a sheet or another word is there. The result takes it back. */
export function showHint(text: string): () => void {
  if (current || hosts.at(-1)?.of === 'sheet') return () => {};
  showToast(text, { kind: 'info', isOfScreen: true });
  const hint = current;
  return () => void (current === hint && hideToast());
}

/** Its time begins anew once nobody is at it any more. */
function keep(toast: Toast) {
  toast.endsAt = undefined;
}

interface ToastHostProps {
  of: Place;
  /** How far above its lower edge. */
  bottom: number;
}

/** Where toasts appear: each screen and each sheet has one, and the app for what is neither. */
export function ToastHost({ of, bottom }: ToastHostProps) {
  const isInFront = use(InFront);
  const [host] = useState((): Host => ({ of }));
  useEffect(() => (isInFront ? enter(host) : undefined), [host, isInFront]);
  const toast = useSyncExternalStore(subscribe, () => (hosts.at(-1) === host ? current : null));
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  // The live region stands before the words come, or a screen reader would miss them.
  return (
    <View
      pointerEvents="box-none"
      aria-live="polite"
      style={[styles.host, isNarrow && styles.wide, { bottom }]}
    >
      {toast && <PassingToast key={toast.id} toast={toast} waits={toast.waitsOn === host} />}
    </View>
  );
}

function PassingToast({ toast, waits }: { toast: Toast; waits: boolean }) {
  const shown = useAnimated(0);
  const pulled = useAnimated(0);
  const place = useRef<View>(null);
  const hasAction = !!toast.action;
  // Whoever uses keys or a screen reader has to get there first.
  const [isAwaited, setAwaited] = useState(() => waits || (hasAction && userActivity.needsOwnPace()));
  useLayoutEffect(() => (hasAction ? screenFocus.makeNextTabStop(place.current) : undefined), [hasAction]);
  useEffect(() => () => void (toast.isOfScreen && current === toast && hideToast()), [toast]);
  useEffect(() => {
    glide(shown, 1).start();
    if (isAwaited) return;
    const time = 3000 + toast.text.length * 40 + (toast.action ? 2000 : 0);
    toast.endsAt ??= Date.now() + time;
    const hide = () => glide(shown, 0).start(() => current === toast && hideToast());
    const timer = setTimeout(hide, toast.endsAt - Date.now());
    return () => clearTimeout(timer);
  }, [shown, toast, isAwaited]);
  const handlers = useDrag({
    takes: ({ dx, dy }) => Math.abs(dx) + Math.abs(dy) > 8,
    moves: ({ dx }) => pulled.setValue(dx),
    ends: ({ dx, dy }) => {
      if (Math.abs(dx) > 60 || dy > 20) hideToast();
      else glide(pulled, 0).start();
    },
  });
  const rise = shown.interpolate({ inputRange: [0, 1], outputRange: [16, 0] });
  return (
    <Animated.View
      ref={place}
      {...handlers}
      onFocus={() => {
        keep(toast);
        setAwaited(true);
      }}
      onBlur={() => setAwaited(false)}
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
      />
    </Animated.View>
  );
}

interface ToastBodyProps {
  message: string;
  isError?: boolean;
  kind?: ToastOptions['kind'];
  action?: ToastOptions['action'];
}

/** What a toast looks like. */
export function ToastBody({ message, isError = false, kind = 'done', action }: ToastBodyProps) {
  const styles = useStyles();
  // On an enlarged page, and beside an action on a small phone, its words need the room.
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
        <IconButton icon="close" label={translations.close} on="bare" color="white" onPress={hideToast} />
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
  // On an enlarged page, a long word such as "Rückgängig" just fits beside the cross.
  wide: { paddingHorizontal: space.s },
  close: { gap: 0 },
}));
