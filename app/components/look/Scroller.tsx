import { createContext, useImperativeHandle, useRef, useState } from 'react';
import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

interface ScrollArea {
  list: React.RefObject<ScrollView | null>;
  /** Stops scrolling during a drag. In browsers, the dragged element's `touch-action` does that. */
  lock(isLocked: boolean): void;
}

/** The page or sheet that scrolls around a component. */
export const ScrollAreaContext = createContext<ScrollArea | null>(null);

interface ScrollerProps extends ScrollViewProps {
  listRef?: React.Ref<ScrollView>;
}

/**
 * A ScrollView for a page or sheet. It doesn't scroll while the user drags something inside it, such as a
 * wheel.
 */
export function Scroller({ listRef, children, ...rest }: ScrollerProps) {
  const list = useRef<ScrollView>(null);
  const [isLocked, setLocked] = useState(false);
  const [scrollArea] = useState((): ScrollArea => ({
    list,
    lock: Platform.OS === 'web' ? () => undefined : setLocked,
  }));
  useImperativeHandle(listRef, () => list.current!);
  return (
    <ScrollView ref={list} {...rest} scrollEnabled={!isLocked}>
      <ScrollAreaContext value={scrollArea}>{children}</ScrollAreaContext>
    </ScrollView>
  );
}
