import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';
import { screenFocus } from '@/platform/screenFocus';

interface OpenList {
  id: string;
  isOpen: boolean;
  /** The index of the row selected with the arrow keys, or -1. */
  active: number;
  count: number;
  mark: (place: number) => void;
  open: (opens: boolean) => void;
}

/**
 * Delays closing the list until the mouse button is up. In browsers, pressing the button blurs the field
 * first. If the list closed then, the control under the pointer would move away before the click.
 */
function useCloseAfterPress(isOpen: boolean): (close: () => void) => void {
  const isPressed = useRef(false);
  const pendingClose = useRef<(() => void) | null>(null);
  useEffect(() => {
    if (Platform.OS !== 'web' || !isOpen) return;
    const press = () => {
      isPressed.current = true;
    };
    const release = () => {
      isPressed.current = false;
      pendingClose.current?.();
    };
    document.addEventListener('mousedown', press, true);
    document.addEventListener('mouseup', release, true);
    return () => {
      document.removeEventListener('mousedown', press, true);
      document.removeEventListener('mouseup', release, true);
      isPressed.current = false;
      pendingClose.current = null;
    };
  }, [isOpen]);
  return (close) => {
    if (isPressed.current) pendingClose.current = close;
    else close();
  };
}

/** Handles keyboard and focus of a field with a list below it. */
export function useListKeys(given: OpenList) {
  const { isOpen, active, count, mark, open } = given;
  const input = useRef<TextInput>(null);
  const list = useRef<FlashListRef<any>>(null);
  /** Keeps the list open when the field loses the focus. */
  const keepsListOpen = useRef(false);
  const afterPress = useCloseAfterPress(isOpen);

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
      keepsListOpen.current = !screenFocus.keepsFieldFocus();
      open(true);
    },
    onBlur: () => {
      if (!keepsListOpen.current) afterPress(() => open(false));
      keepsListOpen.current = false;
    },
    // eslint-disable-next-line react-hooks/refs -- read when a key is pressed, not while drawing
    comboBox: comboBoxProps({ ...given, isOpen, active, goTo, open: (opens) => open(opens && count > 0) }),
  };
}

type ComboBoxState = Pick<OpenList, 'id' | 'isOpen' | 'active' | 'open'> & { goTo: (place: number) => void };

/**
 * Returns the browser props of a combo box. The focus stays in the field: the arrow keys open the list and
 * move in it, Enter chooses, Escape closes it.
 */
function comboBoxProps({ id, isOpen, active, goTo, open }: ComboBoxState) {
  if (Platform.OS !== 'web') return undefined;
  const handleArrowKey = (event: KeyboardEvent) => {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (!step) return;
    if (isOpen) goTo(active + step);
    else open(true);
    event.preventDefault();
    event.stopPropagation();
  };
  // Stop Escape here. The sheet around the field listens to keyup, too, and would also close.
  const handleEscape = (event: KeyboardEvent) => {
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
    onKeyPress: handleArrowKey,
    onKeyUp: handleEscape,
  } as object;
}

/**
 * Keeps the focus in the field when the user clicks on the list. Otherwise the list would close before the
 * click.
 */
export const keepFieldFocus =
  Platform.OS === 'web'
    ? ({ onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } as object)
    : undefined;
