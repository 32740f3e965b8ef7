import type { ItemRow as Item } from '@/domain/planItems/itemForms';
import { itemLines, itemName, reminderCount, remindersText } from '@/domain/planItems/itemWords';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { Row } from '../lists/Row';
import { ItemTile } from '../pictures/ItemTile';

interface ItemRowProps {
  kind: TrackerKind;
  item: Item;
  onPress?: () => void;
  onLongPress?: () => void;
  control?: React.ReactNode;
}

/** An item of a care plan, whatever its kind: what it is, how it is taken, how often it reminds. */
export function ItemRow({ kind, item, ...rest }: ItemRowProps) {
  const count = reminderCount(kind, item);
  const [name, lines] = [itemName(item), itemLines(kind, item)];
  const said = [name, lines, count > 0 && remindersText(count)];
  return (
    <Row
      name={name}
      state={lines}
      tile={<ItemTile kind={kind} item={item} />}
      value={count > 0 ? `⏰\u00a0${count}` : undefined}
      label={said.filter(Boolean).join(', ')}
      {...rest}
    />
  );
}
