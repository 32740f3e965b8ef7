import { observer } from 'mobx-react';
import { useState } from 'react';
import { IconButton } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import type { ScreenProps } from '@/components/pages/navigation';
import { ItemTile } from '@/components/pictures/ItemTile';
import { ReorderList } from '@/components/lists/ReorderList';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { Sheet } from '@/components/sheets/Sheet';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { itemOrders, type ItemOrder } from '@/domain/planItems/itemOrders';
import { itemName } from '@/domain/planItems/itemWords';
import { isScoreName } from '@/domain/catalogues/assessments';
import { isWater } from '@/domain/logKinds/fluid';
import { itemsOnPage } from '@/domain/plans/planView';
import { trackers, trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { planPage } from '@/store/planPage';
import { inChosenOrder, inOwnOrder } from './ownOrder';

/** An address may say anything. */
const kindNamed = (type: string): TrackerKind =>
  trackers.find(({ kind }) => kind === type)?.kind ?? 'medication';

/** Scores have a step of their own, and water is counted by the glass. */
const isElsewhere = ({ name, type_name }: ItemRow): boolean =>
  isScoreName(name) || isWater({ name: type_name ?? '' });

/** The items of one kind in an order of the person's own. What they see is kept at once, whichever way they leave. */
export default observer(function SortScreen({ route: { params } }: ScreenProps<'SortScreen'>) {
  const kind = kindNamed(params.type);
  const [isChoosing, setChoosing] = useState(false);
  const isAsked = (item: ItemRow) => !params.fromTracker || !isElsewhere(item);
  const items = itemsOnPage(planPage(params.plan_id, GlobalStore), kind).filter(isAsked);
  const keep = (next: ItemRow[]) => void planItems.reorder(kind, next).catch(reportError);
  const { plan_id: planId } = params;
  const put = async (order: ItemOrder) => {
    setChoosing(false);
    const isOwn = order.name === 'custom_sort';
    keep(await (isOwn ? inOwnOrder(planId, kind, items) : inChosenOrder(planId, kind, items, order)));
  };
  return (
    <Screen
      back
      scroll={false}
      title={translations.sort}
      subtitle={translations[trackerOfKind(kind).title]}
      actions={<IconButton icon="sort" label={translations.sort_orders} onPress={() => setChoosing(true)} />}
    >
      {items.length === 0 ? (
        <EmptyState
          icon="sort"
          title={translations.custom_order_title}
          subTitle={translations.custom_order_message}
        />
      ) : (
        <ReorderList
          items={items}
          keyOf={(item) => item[formOf(kind).id]}
          nameOf={itemName}
          onChange={keep}
          renderRow={(item, handle) => (
            <Row name={itemName(item)} tile={<ItemTile kind={kind} item={item} />} control={handle} />
          )}
        />
      )}
      <Sheet visible={isChoosing} onClose={() => setChoosing(false)} title={translations.sort} flush>
        {itemOrders(kind).map((order) => (
          <Row key={order.name} name={translations[order.name]} onPress={() => put(order)} />
        ))}
      </Sheet>
    </Screen>
  );
});
