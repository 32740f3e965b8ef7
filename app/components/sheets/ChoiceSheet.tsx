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
  /** Below the title: what it is asked of. */
  text?: string;
  /** For a screen reader, when there is no title. */
  label?: string;
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** What the item's row shows. */
  rowOf: (item: Item) => Pick<RowProps, 'name' | 'state' | 'emoji' | 'icon' | 'tracker'>;
  /** The key of the chosen one: the sheet opens there. */
  chosen?: string;
  onChoose: (item: Item) => void;
  /** Without anything to choose from, where that comes from. */
  empty?: { title: string; subTitle?: string };
}

/** As many as every screen shows at once. */
const few = 8;
const rowHeight = 65;

/** Asks for one of a list, of a few or of hundreds. */
export function ChoiceSheet<Item>(props: ChoiceSheetProps<Item>) {
  const { visible, close, title, text, label, items, empty } = props;
  const isLong = items.length > few;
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

function Choice<Item>({ item, keyOf, rowOf, chosen, onChoose }: ChoiceSheetProps<Item> & { item: Item }) {
  return <Row {...rowOf(item)} choice={keyOf(item) === chosen} onPress={() => onChoose(item)} />;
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
