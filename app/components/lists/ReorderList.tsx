import { useEffect, useRef, useState } from 'react';
import {
  Platform,
  ScrollView,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { moveItem, findDropIndex } from '@/domain/basics/reorder';
import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { haptics } from '@/platform/haptics';
import { Card } from '../look/Card';
import { Icon } from '../look/Icon';
import { prefersReducedMotion, useDrag } from '../look/motion';
import { themedStyles, toastRoom } from '../look/theme';

type Key = string | number;

interface ReorderListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => Key;
  nameOf: (item: Item) => string;
  /** Returns a `Row` with the handle as its `control`. */
  renderRow: (item: Item, handle: React.ReactElement) => React.ReactElement;
  /** Called with all items in their new order. */
  onChange: (items: Item[]) => void;
  header?: React.ReactNode;
}

interface Drag {
  from: number;
  to: number;
  /** The distance of the dragged row from its original position, in points. */
  distance: number;
}

/** The list scrolls while a row is dragged this close to its edge, in points. */
const scrollZone = 72;
const scrollStep = 10;

/** Tracks how far the list has scrolled since a drag began. */
class DragScroll {
  private list: ScrollView | null = null;
  private now = 0;
  private atStart = 0;

  setList = (list: ScrollView | null) => {
    this.list = list;
  };

  handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.now = nativeEvent.contentOffset.y;
  };

  toEnd() {
    this.list?.scrollToEnd({ animated: !prefersReducedMotion() });
  }

  begin() {
    this.atStart = this.now;
  }

  get distance(): number {
    return this.now - this.atStart;
  }

  /**
   * Scrolls one step if the finger is near an edge of the list, and then calls `onMoved`. `finger` is
   * its y position in the window.
   */
  scrollNearEdge(finger: number, onMoved: () => void) {
    const frame = this.list as unknown as View | null;
    frame?.measureInWindow((_x, top, _width, height) => {
      const direction = finger < top + scrollZone ? -1 : finger > top + height - scrollZone ? 1 : 0;
      if (direction === 0) return;
      this.list?.scrollTo({ y: Math.max(0, this.now + direction * scrollStep), animated: false });
      onMoved();
    });
  }
}

/** A list that the user can sort by dragging the handles, with the arrow keys or with a screen reader. */
export function ReorderList<Item>(props: ReorderListProps<Item>) {
  const { items, keyOf, nameOf, renderRow, onChange, header } = props;
  const styles = useStyles();
  const [scrolling] = useState(() => new DragScroll());
  const [heights] = useState(() => new Map<Key, number>());
  const [drag, setDrag] = useState<Drag | null>(null);
  const [movedKey, setMovedKey] = useState<Key | null>(null);

  const shown = useRef(items.length);
  /** Scrolls to the end when an item was added. */
  const scrollToAdded = () => {
    if (items.length > shown.current) scrolling.toEnd();
    shown.current = items.length;
  };

  const updateDrag = (from: number, fingerDistance: number) => {
    const distance = fingerDistance + scrolling.distance;
    const to = findDropIndex(
      items.map((item) => heights.get(keyOf(item)) ?? 0),
      from,
      distance,
    );
    if (drag && to !== drag.to) haptics.tap();
    setDrag({ from, to, distance });
  };
  const drop = () => {
    if (drag && drag.to !== drag.from) onChange(moveItem(items, drag.from, drag.to));
    setDrag(null);
  };
  const step = (from: number, direction: number) => {
    const to = from + direction;
    if (to < 0 || to >= items.length) return;
    setMovedKey(keyOf(items[from]));
    onChange(moveItem(items, from, to));
  };
  /** Returns how far a row moves to make room for the dragged one. */
  const offsetOf = (place: number): number => {
    if (!drag) return 0;
    if (place === drag.from) return drag.distance;
    const height = heights.get(keyOf(items[drag.from])) ?? 0;
    if (place > drag.from && place <= drag.to) return -height;
    return place < drag.from && place >= drag.to ? height : 0;
  };
  return (
    <ScrollView
      ref={(list) => scrolling.setList(list)}
      scrollEnabled={!drag}
      scrollEventThrottle={16}
      onScroll={(event) => scrolling.handleScroll(event)}
      onContentSizeChange={scrollToAdded}
      contentContainerStyle={styles.content}
    >
      {header}
      <Card>
        {items.map((item, place) => {
          const key = keyOf(item);
          const handle = (
            <DragHandle
              label={fill(translations.move_named, {
                name: nameOf(item),
                place: place + 1,
                count: items.length,
              })}
              hasFocus={movedKey === key}
              scrolling={scrolling}
              onBegin={() => updateDrag(place, 0)}
              onMove={(finger) => updateDrag(place, finger)}
              onEnd={drop}
              onStep={(direction) => step(place, direction)}
            />
          );
          return (
            <View
              key={key}
              onLayout={({ nativeEvent }: LayoutChangeEvent) => heights.set(key, nativeEvent.layout.height)}
              style={[
                { transform: [{ translateY: offsetOf(place) }] },
                drag?.from === place && styles.dragged,
              ]}
            >
              {renderRow(item, handle)}
            </View>
          );
        })}
      </Card>
    </ScrollView>
  );
}

interface HandleProps {
  label: string;
  /** Restores the focus after the row was moved with the keyboard. Phones read the new place aloud. */
  hasFocus: boolean;
  scrolling: DragScroll;
  onBegin: () => void;
  onMove: (distance: number) => void;
  onEnd: () => void;
  onStep: (direction: 1 | -1) => void;
}

const steps: Record<string, 1 | -1> = { ArrowUp: -1, ArrowDown: 1 };

/** The handle by which the user drags a row, or moves it with the arrow keys. */
function DragHandle({ label, hasFocus, scrolling, onBegin, onMove, onEnd, onStep }: HandleProps) {
  const styles = useStyles();
  const handle = useRef<View>(null);
  const move = useRef(onMove);
  useEffect(() => {
    move.current = onMove;
  }, [onMove]);
  useEffect(() => {
    if (!hasFocus) return;
    if (Platform.OS === 'web') handle.current?.focus();
    else announce(label);
  }, [hasFocus, label]);

  const finger = useRef({ y: 0, distance: 0 });
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  useEffect(() => () => clearInterval(timer.current), []);
  const scrollAtEdges = () => {
    const { y, distance } = finger.current;
    scrolling.scrollNearEdge(y, () => move.current(distance));
  };
  const handlers = useDrag({
    startsOnTouch: true,
    isDrag: () => true,
    onStart: (event) => {
      scrolling.begin();
      finger.current = { y: event.nativeEvent.pageY, distance: 0 };
      timer.current = setInterval(scrollAtEdges, 16);
      haptics.tap();
      onBegin();
    },
    onMove: ({ dy, moveY }) => {
      finger.current = { y: moveY, distance: dy };
      onMove(dy);
    },
    onEnd: () => {
      clearInterval(timer.current);
      onEnd();
    },
  });
  const handleKey = (event: KeyboardEvent) => {
    if (!steps[event.key]) return;
    event.preventDefault();
    onStep(steps[event.key]);
  };
  return (
    <View
      ref={handle}
      {...handlers}
      {...({ onKeyDown: handleKey } as object)}
      tabIndex={0}
      accessible
      role="button"
      aria-label={label}
      accessibilityActions={[
        { name: 'up', label: translations.move_up },
        { name: 'down', label: translations.move_down },
      ]}
      onAccessibilityAction={({ nativeEvent }) => onStep(nativeEvent.actionName === 'up' ? -1 : 1)}
      style={styles.handle}
    >
      <Icon name="drag" size={20} color="label" />
    </View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  content: { paddingHorizontal: space.l, paddingBottom: toastRoom, gap: space.cards },
  dragged: { zIndex: 1, backgroundColor: colors.card, boxShadow: colors.shadow },
  handle: {
    width: size.touch,
    minHeight: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    userSelect: 'none',
    touchAction: 'none',
  },
}));
