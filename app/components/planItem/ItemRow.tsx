import type { ItemRow as Item } from '@/domain/planItems/itemForms';
import { refillText } from '@/domain/planItems/itemFacts';
import { itemState } from '@/domain/planItems/itemState';
import { itemName, itemNotes } from '@/domain/planItems/itemWords';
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

/** An item of a care plan, whatever its kind: what it is, how it is taken, when it reminds. */
export function ItemRow({ kind, item, ...rest }: ItemRowProps) {
  return (
    <Row
      name={itemName(item)}
      state={itemState(kind, item)}
      detail={itemNotes(item)}
      tile={<ItemTile kind={kind} item={item} />}
      badge={kind === 'medication' ? refillText(item) : undefined}
      badgeTone="attention"
      {...rest}
    />
  );
}
