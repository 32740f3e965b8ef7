import { use, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  Platform,
  Pressable,
  StyleSheet,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { OnUserInput } from '../look/OnUserInput';
import { useTheme } from '../look/theme';

export interface PressProps extends Omit<PressableProps, 'style' | 'children' | 'disabled'> {
  style?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
  disabled?: boolean;
  /** True if a button is switched on. */
  'aria-pressed'?: boolean;
  /** Highlights the background on touch, for rows. Other elements fade slightly. */
  shade?: boolean;
  /** Counts a press as an entry in the sheet around it. Radio buttons, checkboxes and switches count anyway. */
  countsAsInput?: boolean;
  /** What the control stands for, in lists that reuse their rows. If it changes, the control counts as a new one. */
  subject?: string;
  ref?: React.Ref<View>;
}

/**
 * The base of everything that can be pressed. Adds feedback for touch, mouse and keyboard, and prevents text
 * selection on double taps. Needs a `role` and an `aria-label`.
 */
export function Press(props: PressProps) {
  return Platform.OS === 'web' && props.role && props.role in groupSelectors ? (
    <GroupedPress {...props} />
  ) : (
    <BasePress {...props} />
  );
}

/**
 * A radio button, tab or checkbox in a group. The group is a single tab stop, and the arrow keys move within
 * it.
 */
function GroupedPress({ ref, ...props }: PressProps) {
  const control = useRef<View>(null);
  const isChosen = props['aria-checked'] ?? props['aria-selected'];
  useImperativeHandle(ref, () => control.current!);
  useLayoutEffect(() => {
    const group = findGroup(control.current as unknown as HTMLElement);
    if (!group) return;
    scheduleTabStopUpdate(group);
    return () => scheduleTabStopUpdate(group);
  }, [isChosen, props.disabled]);
  return <BasePress {...props} ref={control} />;
}

let lastTap = { control: null as unknown, time: 0, x: 0, y: 0 };

/** The maximum time and distance between the two taps of a double tap, in milliseconds and points. */
export const doubleTap = { maxDelay: 400, maxDistance: 24 };

/**
 * False for a touch on a control that has just appeared, and for the second tap of a double tap if it would untick
 * what the first has ticked, or if another control has meanwhile taken the place of the first. Remembers the tap for
 * the next call.
 */
function isIntended(event: GestureResponderEvent | undefined, mountedAt: number, isToggle: boolean): boolean {
  // Pressed by keyboard or screen reader.
  if (!event?.nativeEvent) return true;
  const { currentTarget: control, nativeEvent } = event;
  const { pageX: x, pageY: y } = nativeEvent;
  // A browser counts the clicks at the same place. A key's click is number 0.
  const { detail: clicks, pointerType } = nativeEvent as unknown as PointerEvent;
  const isWeb = Platform.OS === 'web';
  // Browsers tell the time of the touch, which a busy phone answers late. Native events count from another start.
  const time = isWeb ? event.timeStamp : performance.now();
  // On phones, a screen reader's press has no place.
  const isTap = isWeb ? clicks > 0 : x !== undefined;
  if (!isTap) return true;
  // The user hasn't seen a control that has just appeared.
  if (time - mountedAt < doubleTap.maxDelay) return false;
  // Browsers count touches as a double tap for only 300 ms.
  const isNear = Math.hypot(x - lastTap.x, y - lastTap.y) < doubleTap.maxDistance;
  const isSecond = isWeb && pointerType !== 'touch' ? clicks > 1 : isNear;
  const isSoon = time - lastTap.time < doubleTap.maxDelay;
  if (isSecond && isSoon && (isToggle || control !== lastTap.control)) return false;
  lastTap = { control, time, x, y };
  return true;
}

/** True for radio buttons, checkboxes and other controls with a state. Not for tabs. */
const isChoice = (props: PressProps): boolean =>
  props.role !== 'tab' && (props['aria-checked'] ?? props['aria-selected']) !== undefined;

/**
 * Returns the props that differ on phones. Android's switch and voice control skip controls with a `tabIndex` of -1.
 * VoiceOver reads no role for tabs and options, so they are buttons on iPhones. React Native ignores `aria-pressed`.
 */
function phoneProps(props: PressProps): PressableProps | undefined {
  if (Platform.OS === 'web') return undefined;
  const { role = 'button', 'aria-selected': isSelected = props['aria-pressed'] } = props;
  const hasNoRole = Platform.OS === 'ios' && (role === 'tab' || role === 'option');
  return { tabIndex: undefined, role: hasNoRole ? 'button' : role, 'aria-selected': isSelected };
}

/**
 * The control itself: ignores accidental taps, and tells the surrounding form that the user has chosen
 * something.
 */
function BasePress({ style, shade, disabled, onPress, countsAsInput, subject, ...rest }: PressProps) {
  const { colors, radius } = useTheme();
  const reportInput = use(OnUserInput);
  const mountedAt = useRef(0);
  useLayoutEffect(() => void (mountedAt.current = performance.now()), [subject]);
  const press = (event: GestureResponderEvent) => {
    const isToggle = rest.role === 'checkbox' || rest.role === 'switch';
    if (!isIntended(event, mountedAt.current, isToggle)) return;
    if (countsAsInput ?? isChoice(rest)) reportInput('choice');
    onPress?.(event);
  };
  return (
    <Pressable
      role="button"
      {...keyboardProps}
      {...rest}
      {...phoneProps(rest)}
      onPress={onPress && press}
      // Otherwise, VoiceOver touches the middle of the control, which a toast or a row may cover.
      {...(Platform.OS === 'ios' && !disabled && onPress && ({ onAccessibilityTap: press } as object))}
      disabled={disabled}
      aria-disabled={disabled}
      style={(state) => {
        const { pressed, hovered, focused } = state as Record<'pressed' | 'hovered' | 'focused', boolean>;
        return [
          // The focus ring has the card's rounded corners. The card would cut off a square one.
          shade && focused && { borderRadius: radius.card },
          { outlineColor: colors.accent, outlineOffset: shade ? -3 : 2 },
          styles.unselectable,
          style,
          !disabled &&
            (pressed || hovered) &&
            (shade ? { backgroundColor: colors.tint } : feedbackStyle(pressed)),
        ];
      }}
    />
  );
}

// Safari knows this property only with a prefix, which React Native Web adds to registered styles.
const styles = StyleSheet.create({ unselectable: { userSelect: 'none' } as ViewStyle });

/** Don't fade on hover: the user still has to read the label. */
const feedbackStyle = (isPressed: boolean): ViewStyle =>
  isPressed ? { opacity: 0.8 } : { filter: [{ brightness: 0.95 }] };

/** The group of each role. The arrow keys move within it. A toolbar groups long lists of checkboxes. */
const groupSelectors: Record<string, string> = {
  radio: '[role=radiogroup]',
  tab: '[role=tablist]',
  checkbox: '[role=toolbar]',
};
/** Returns the radio group, tab list or toolbar around a control. */
const findGroup = (element: HTMLElement) =>
  element.closest<HTMLElement>(groupSelectors[element.getAttribute('role')!]);
/** Returns the enabled controls of a group. */
const findMembers = (group: HTMLElement): HTMLElement[] => {
  const role = Object.keys(groupSelectors).find((member) => group.matches(groupSelectors[member]));
  return Array.from(group.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`));
};

const changedGroups = new Set<HTMLElement>();

/**
 * Schedules an update of a group's tab stop: the focused, the chosen or the first control. Runs once per
 * group after all its members have rendered.
 */
function scheduleTabStopUpdate(group: HTMLElement) {
  if (changedGroups.size === 0) queueMicrotask(updateTabStops);
  changedGroups.add(group);
}

/** Updates the tab stops of all changed groups. */
function updateTabStops() {
  for (const group of changedGroups) {
    const members = findMembers(group);
    const isChosen = (member: HTMLElement) => member.matches('[aria-checked=true], [aria-selected=true]');
    const isTicked = (member: HTMLElement) =>
      member === document.activeElement && member.matches('[role=checkbox]');
    setTabStop(members, members.find(isTicked) ?? members.find(isChosen) ?? members[0]);
  }
  changedGroups.clear();
}

/** Lets the tab key reach only `stop`. The arrow keys reach the other members. */
const setTabStop = (members: HTMLElement[], stop?: HTMLElement) =>
  members.forEach((member) => (member.tabIndex = member === stop ? 0 : -1));

const arrowSteps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/**
 * Presses checkboxes, switches, radio buttons and tabs with the space bar, and moves the focus within a
 * group with the arrow keys. Browsers only do so for their own controls.
 */
function handleKey(event: KeyboardEvent) {
  const element = event.currentTarget as HTMLElement;
  if (event.target !== element) return; // typed into a field inside the control
  const role = element.getAttribute('role') ?? '';
  if (event.key === ' ' && /^(checkbox|switch|radio|tab)$/.test(role)) {
    event.preventDefault();
    element.click();
  }
  const step = arrowSteps[event.key];
  const group = step && role in groupSelectors && findGroup(element);
  if (!group) return;
  event.preventDefault();
  const members = findMembers(group);
  const next = members[(members.indexOf(element) + step + members.length) % members.length];
  setTabStop(members, next);
  next?.focus();
}

const keyboardProps = Platform.OS === 'web' ? ({ onKeyDown: handleKey } as object) : undefined;
