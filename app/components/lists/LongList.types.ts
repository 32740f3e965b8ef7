import type { ScrollViewProps, ViewStyle } from 'react-native';

export interface LongListHandle {
  toTop(): void;
  /** Brings the line at that place into sight, if any of it is not, and moves the list no further than it must. */
  reveal(place: number): void;
}

/** A list of which only the lines around those in sight are drawn. */
export interface LongListProps<Line> {
  lines: readonly Line[];
  keyOf: (line: Line) => string;
  renderLine: (line: Line) => React.ReactElement;
  /** Lines of one kind look alike. */
  kindOf: (line: Line) => string;
  /** What else the lines are drawn from. */
  extraData?: unknown;
  /** No line answers: the list itself takes the focus, so that keys can move it. */
  readOnly?: boolean;
  header?: React.ReactElement;
  footer?: React.ReactElement;
  /** The place of the line that the list opens at. */
  first?: number;
  /** Stands in the place of the lines when there are none. */
  empty?: React.ReactElement;
  style: ViewStyle;
  onScroll?: ScrollViewProps['onScroll'];
  refreshControl?: ScrollViewProps['refreshControl'];
  ref?: React.Ref<LongListHandle>;
}
