import { observer } from 'mobx-react';
import type { ItemRow as Item } from '@/domain/planItems/itemForms';
import { refillText } from '@/domain/planItems/itemFacts';
import { itemState } from '@/domain/planItems/itemState';
import { itemName, itemNotes } from '@/domain/planItems/itemWords';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import GlobalStore from '@/store/GlobalStore';
import { asRead } from '@/store/units';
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
export const ItemRow = observer(({ kind, item, ...rest }: ItemRowProps) => {
  // A plan may stay open for days: what ended yesterday is over by now.
  void GlobalStore.today;
  return (
    <Row
      name={itemName(item)}
      state={itemState(kind, asRead(item))}
      detail={itemNotes(item)}
      tile={<ItemTile kind={kind} item={item} />}
      badge={kind === 'medication' ? refillText(item) : undefined}
      badgeTone="attention"
      {...rest}
    />
  );
});
