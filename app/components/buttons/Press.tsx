import { use, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  Platform,
  Pressable,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { Entering } from '../look/entering';
import { useTheme } from '../look/theme';

export interface PressProps extends Omit<PressableProps, 'style' | 'children' | 'disabled'> {
  style?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
  disabled?: boolean;
  /** Rows darken their ground under the finger; everything else fades a little. */
  shade?: boolean;
  /** It enters something; what is chosen, ticked or switched does so anyway. */
  enters?: boolean;
  ref?: React.Ref<View>;
}

/**
 * What every touchable thing is made of: an answer to the finger, the mouse and the keys, a ring for the keyboard. Who
 * taps twice marks no words.
 * Give it a `role` and an `aria-label`.
 */
export function Press(props: PressProps) {
  return Platform.OS === 'web' && props.role && props.role in groupOf ? (
    <Choice {...props} />
  ) : (
    <Pressed {...props} />
  );
}

/** One of several: together they are one stop of the Tab key, with the arrows inside. */
function Choice({ ref, ...props }: PressProps) {
  const own = useRef<View>(null);
  const isChosen = props['aria-checked'] ?? props['aria-selected'];
  useImperativeHandle(ref, () => own.current!);
  useLayoutEffect(() => {
    const group = groupAround(own.current as unknown as HTMLElement);
    if (!group) return;
    stopAtOne(group);
    return () => stopAtOne(group);
  }, [isChosen, props.disabled]);
  return <Pressed {...props} ref={own} />;
}

let lastTap = { control: null as unknown, time: 0, x: 0, y: 0 };

/** Two taps that belong together, in milliseconds and points. */
export const doubleTap = { within: 400, around: 24 };

/** Whoever taps twice meant the first control, not what has come to its place in between. */
function isMeant(event: GestureResponderEvent | undefined, mountedAt: number): boolean {
  // Not by a finger.
  if (!event?.nativeEvent) return true;
  // The time of the touch, not `Date.now()`: a busy phone answers late.
  const { currentTarget: control, nativeEvent, timeStamp: time } = event;
  const { pageX: x, pageY: y } = nativeEvent;
  // A browser counts the clicks at the same place. A key's click is number 0.
  const { detail: clicks } = nativeEvent as unknown as MouseEvent;
  // The user hasn't seen a control that has just appeared.
  if (clicks > 0 && time - mountedAt < doubleTap.within) return false;
  const isSecond =
    Platform.OS === 'web' ? clicks > 1 : Math.hypot(x - lastTap.x, y - lastTap.y) < doubleTap.around;
  if (isSecond && time - lastTap.time < doubleTap.within && control !== lastTap.control) return false;
  lastTap = { control, time, x, y };
  return true;
}

const isChoice = (props: PressProps): boolean =>
  props.role !== 'tab' && (props['aria-checked'] ?? props['aria-selected']) !== undefined;

function Pressed({ style, shade, disabled, onPress, enters, ...rest }: PressProps) {
  const { colors, radius } = useTheme();
  const enter = use(Entering);
  const mountedAt = useRef(0);
  useLayoutEffect(() => void (mountedAt.current = performance.now()), []);
  const press = (event: GestureResponderEvent) => {
    if (!isMeant(event, mountedAt.current)) return;
    if (enters ?? isChoice(rest)) enter('choice');
    onPress?.(event);
  };
  return (
    <Pressable
      role="button"
      {...keys}
      {...rest}
      onPress={onPress && press}
      disabled={disabled}
      aria-disabled={disabled}
      style={(state) => {
        const { pressed, hovered, focused } = state as Record<'pressed' | 'hovered' | 'focused', boolean>;
        return [
          // A row's ring follows the corners of its card, which would cut it.
          shade && focused && { borderRadius: radius.card },
          { outlineColor: colors.accent, outlineOffset: shade ? -3 : 2, userSelect: 'none' },
          style,
          !disabled && (pressed || hovered) && (shade ? { backgroundColor: colors.tint } : touched(pressed)),
        ];
      }}
    />
  );
}

/** Under the mouse nothing fades: its words have to be read before it is pressed. */
const touched = (isPressed: boolean): ViewStyle =>
  isPressed ? { opacity: 0.8 } : { filter: [{ brightness: 0.95 }] };

/** Rows and columns of these are walked with the arrows. A toolbar holds what is ticked by the dozen. */
const groupOf: Record<string, string> = {
  radio: '[role=radiogroup]',
  tab: '[role=tablist]',
  checkbox: '[role=toolbar]',
};
const groupAround = (element: HTMLElement) =>
  element.closest<HTMLElement>(groupOf[element.getAttribute('role')!]);
const membersOf = (group: HTMLElement): HTMLElement[] => {
  const role = Object.keys(groupOf).find((member) => group.matches(groupOf[member]));
  return Array.from(group.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`));
};

const changed = new Set<HTMLElement>();

/**
 * The Tab key comes to where somebody is, to what is chosen, or else to the first. Once for each group, when all of it
 * is drawn.
 */
function stopAtOne(group: HTMLElement) {
  if (changed.size === 0) queueMicrotask(arrangeStops);
  changed.add(group);
}

function arrangeStops() {
  for (const group of changed) {
    const members = membersOf(group);
    const isChosen = (one: HTMLElement) => one.matches('[aria-checked=true], [aria-selected=true]');
    const isTicked = (one: HTMLElement) => one === document.activeElement && one.matches('[role=checkbox]');
    letStop(members, members.find(isTicked) ?? members.find(isChosen) ?? members[0]);
  }
  changed.clear();
}

const letStop = (members: HTMLElement[], stop?: HTMLElement) =>
  members.forEach((member) => (member.tabIndex = member === stop ? 0 : -1));

const arrows: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** By itself a browser gives the space bar to buttons only, and the arrows to nobody. */
function answerKey(event: KeyboardEvent) {
  const element = event.currentTarget as HTMLElement;
  if (event.target !== element) return; // typed into a field inside
  const role = element.getAttribute('role') ?? '';
  if (event.key === ' ' && /^(checkbox|switch|radio|tab)$/.test(role)) {
    event.preventDefault();
    element.click();
  }
  const step = arrows[event.key];
  const group = step && role in groupOf && groupAround(element);
  if (!group) return;
  event.preventDefault();
  const members = membersOf(group);
  const next = members[(members.indexOf(element) + step + members.length) % members.length];
  letStop(members, next);
  next?.focus();
}
const keys = Platform.OS === 'web' ? ({ onKeyDown: answerKey } as object) : undefined;
