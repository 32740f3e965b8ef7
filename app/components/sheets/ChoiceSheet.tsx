import { View, useWindowDimensions } from 'react-native';
import { EmptyState } from '../lists/EmptyState';
import { LongList } from '../lists/LongList';
import { Row, type RowProps } from '../lists/Row';
import { Sheet } from './Sheet';
import { themedStyles } from '../look/theme';

interface ChoiceSheetProps<Item> {
  visible: boolean;
  close: () => void;
  title?: string;
  /** Explains the choice, below the title. */
  text?: string;
  /** The label for screen readers, if there is no title. */
  label?: string;
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** Returns the props of the item's row. */
  rowPropsOf: (item: Item) => Pick<RowProps, 'name' | 'state' | 'emoji' | 'icon' | 'tracker'>;
  /** The key of the chosen item. A long list starts there. */
  chosen?: string;
  /** Called with the chosen item. The owner has to set `visible` to false. */
  onChoose: (item: Item) => void;
  /** Shown if there are no items. */
  empty?: { title: string; subTitle?: string };
}

/** Up to this many items, the sheet shows all rows at once instead of a scrolling list. */
const maxPlainRows = 8;
const rowHeight = 65;

/** Lets the user choose one item of a list, which may have hundreds. */
export function ChoiceSheet<Item>(props: ChoiceSheetProps<Item>) {
  const { visible, close, title, text, label, items, empty } = props;
  const isLong = items.length > maxPlainRows;
  return (
    <Sheet visible={visible} onClose={close} title={title} text={text} label={label} flush scroll={!isLong}>
      {items.length === 0 && empty ? (
        <EmptyState {...empty} />
      ) : (
        <View role="radiogroup" aria-label={title ?? label}>
          {isLong ? (
            <LongChoice {...props} />
          ) : (
            items.map((item) => <Choice key={props.keyOf(item)} item={item} {...props} />)
          )}
        </View>
      )}
    </Sheet>
  );
}

function Choice<Item>({
  item,
  keyOf,
  rowPropsOf,
  chosen,
  onChoose,
}: ChoiceSheetProps<Item> & { item: Item }) {
  return <Row {...rowPropsOf(item)} choice={keyOf(item) === chosen} onPress={() => onChoose(item)} />;
}

function LongChoice<Item>(props: ChoiceSheetProps<Item>) {
  const { items, keyOf, chosen } = props;
  const styles = useStyles();
  const screen = useWindowDimensions();
  const height = Math.min(items.length * rowHeight, Math.round(screen.height * 0.6));
  return (
    <View style={{ height }}>
      <LongList
        lines={items}
        keyOf={keyOf}
        kindOf={() => 'choice'}
        extraData={chosen}
        first={items.findIndex((item) => keyOf(item) === chosen)}
        style={styles.list}
        renderLine={(item) => <Choice item={item} {...props} />}
      />
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  list: { paddingBottom: space.s },
}));
