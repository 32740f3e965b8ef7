import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';
import { screenFocus } from '@/platform/screenFocus';

interface OpenList {
  id: string;
  isOpen: boolean;
  /** The place of the row that the arrow keys have come to, or -1. */
  active: number;
  count: number;
  mark: (place: number) => void;
  open: (opens: boolean) => void;
}

/**
 * In a browser, a press takes the focus from the field before it has reached its control. A list that closed then would
 * pull the control away from under the finger: it waits until that is up.
 */
function useAfterPress(isOpen: boolean): (close: () => void) => void {
  const isPressed = useRef(false);
  const waiting = useRef<(() => void) | null>(null);
  useEffect(() => {
    if (Platform.OS !== 'web' || !isOpen) return;
    const press = () => {
      isPressed.current = true;
    };
    const release = () => {
      isPressed.current = false;
      waiting.current?.();
    };
    document.addEventListener('mousedown', press, true);
    document.addEventListener('mouseup', release, true);
    return () => {
      document.removeEventListener('mousedown', press, true);
      document.removeEventListener('mouseup', release, true);
      isPressed.current = false;
      waiting.current = null;
    };
  }, [isOpen]);
  return (close) => {
    if (isPressed.current) waiting.current = close;
    else close();
  };
}

/** Keys and focus of a field with a list below it. */
export function useListKeys(given: OpenList) {
  const { isOpen, active, count, mark, open } = given;
  const input = useRef<TextInput>(null);
  const list = useRef<FlashListRef<any>>(null);
  /** The list stays open for a choice, also while the keyboard goes. */
  const waits = useRef(false);
  const afterPress = useAfterPress(isOpen);

  const goTo = (place: number) => {
    const next = Math.min(Math.max(place, 0), count - 1);
    if (next < 0) return;
    mark(next);
    void list.current?.scrollToIndex({ index: next, viewPosition: 0.5 });
  };
  return {
    input,
    list,
    leave: () => {
      open(false);
      if (screenFocus.keepsFieldFocus()) return;
      input.current?.blur();
      Keyboard.dismiss();
    },
    waitForChoice: () => {
      waits.current = !screenFocus.keepsFieldFocus();
      open(true);
    },
    onBlur: () => {
      if (!waits.current) afterPress(() => open(false));
      waits.current = false;
    },
    // eslint-disable-next-line react-hooks/refs -- read when a key is pressed, not while drawing
    comboBox: comboBox({ ...given, isOpen, active, goTo, open: (opens) => open(opens && count > 0) }),
  };
}

type ComboBox = Pick<OpenList, 'id' | 'isOpen' | 'active' | 'open'> & { goTo: (place: number) => void };

/** With a keyboard one stays in the field: the arrows open the list and go through it, Enter chooses, Escape closes it. */
function comboBox({ id, isOpen, active, goTo, open }: ComboBox) {
  if (Platform.OS !== 'web') return undefined;
  const press = (event: KeyboardEvent) => {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (!step) return;
    if (isOpen) goTo(active + step);
    else open(true);
    event.preventDefault();
    event.stopPropagation();
  };
  // A sheet around the field listens for the same key as it comes up, and would close too.
  const release = (event: KeyboardEvent) => {
    if (!isOpen || event.key !== 'Escape') return;
    open(false);
    event.stopPropagation();
  };
  return {
    role: 'combobox',
    'aria-expanded': isOpen,
    'aria-controls': `${id}list`,
    'aria-autocomplete': 'list',
    'aria-activedescendant': active >= 0 ? `${id}${active}` : undefined,
    blurOnSubmit: !screenFocus.keepsFieldFocus(),
    onClick: () => open(true),
    onKeyPress: press,
    onKeyUp: release,
  } as object;
}

/** In a browser a press on the list would take the focus from the field, and close the list under the finger. */
export const keepsFocus =
  Platform.OS === 'web'
    ? ({ onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } as object)
    : undefined;
