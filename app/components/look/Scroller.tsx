import { createContext, useImperativeHandle, useRef, useState } from 'react';
import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

interface Around {
  list: React.RefObject<ScrollView | null>;
  /** Keeps it still. A browser is told by the style of what is dragged. */
  hold(isHeld: boolean): void;
}

/** What scrolls around a view: the page, or the sheet. */
export const Scrolling = createContext<Around | null>(null);

interface ScrollerProps extends ScrollViewProps {
  listRef?: React.Ref<ScrollView>;
}

/** Scrolls a page or a sheet. While a finger drags something inside, such as a wheel, it stands still. */
export function Scroller({ listRef, children, ...rest }: ScrollerProps) {
  const list = useRef<ScrollView>(null);
  const [isHeld, setHeld] = useState(false);
  const [around] = useState((): Around => ({
    list,
    hold: Platform.OS === 'web' ? () => undefined : setHeld,
  }));
  useImperativeHandle(listRef, () => list.current!);
  return (
    <ScrollView ref={list} {...rest} scrollEnabled={!isHeld}>
      <Scrolling value={around}>{children}</Scrolling>
    </ScrollView>
  );
}
