import { observer } from 'mobx-react';
import type { ItemRow as Item } from '@/domain/planItems/itemForms';
import { refillText } from '@/domain/planItems/itemFacts';
import { itemStateText } from '@/domain/planItems/itemState';
import { itemName, itemNotes } from '@/domain/planItems/itemWords';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import GlobalStore from '@/store/GlobalStore';
import { withWaterUnit } from '@/store/units';
import { Row } from '../lists/Row';
import { ItemTile } from '../pictures/ItemTile';

interface PlanItemRowProps {
  kind: TrackerKind;
  item: Item;
  onPress?: () => void;
  onLongPress?: () => void;
  control?: React.ReactNode;
}

/** The row of a plan's item: name, dose or goal, and reminder times. */
export const PlanItemRow = observer(({ kind, item, ...rest }: PlanItemRowProps) => {
  // Read the date, so that the row renders again at midnight: a course may have ended.
  void GlobalStore.today;
  return (
    <Row
      name={itemName(item)}
      state={itemStateText(kind, withWaterUnit(item))}
      detail={itemNotes(item)}
      tile={<ItemTile kind={kind} item={item} />}
      badge={kind === 'medication' ? refillText(item) : undefined}
      badgeTone="attention"
      {...rest}
    />
  );
});
