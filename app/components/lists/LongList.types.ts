import type { ScrollViewProps, ViewStyle } from 'react-native';

export interface LongListHandle {
  toTop(): void;
  toEnd(): void;
  /** Scrolls a row into view, no further than needed. */
  reveal(place: number): void;
}

/** A virtualized list: it renders only the rows near the visible ones. */
export interface LongListProps<Line> {
  lines: readonly Line[];
  keyOf: (line: Line) => string;
  renderLine: (line: Line) => React.ReactElement;
  /** Returns the row's type. FlashList reuses views for rows of the same type. */
  kindOf: (line: Line) => string;
  /** Other values that `renderLine` depends on. */
  extraData?: unknown;
  /**
   * Set if no row can be pressed. The list itself then takes the focus, so that it can be scrolled with the
   * keyboard.
   */
  readOnly?: boolean;
  header?: React.ReactElement;
  footer?: React.ReactElement;
  /** The index of the row at which the list opens. */
  first?: number;
  /** Shown if there are no rows. */
  empty?: React.ReactElement;
  style: ViewStyle;
  onScroll?: ScrollViewProps['onScroll'];
  refreshControl?: ScrollViewProps['refreshControl'];
  ref?: React.Ref<LongListHandle>;
}
