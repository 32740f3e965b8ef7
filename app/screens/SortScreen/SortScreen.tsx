/*
 * Shows the items of one tracker in a plan and lets the user move them or pick a sort order from a
 * sheet. The items are taken from the plan page on each render, with no copy in local state. Both
 * ways of sorting end in saveOrder(), which passes the complete new list to planItems.reorder(). A
 * sort order first goes through customOrder, which remembers the manual order so that it can be
 * restored later.
 */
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
import { listItemOrders, type ItemOrder } from '@/domain/planItems/itemOrders';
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
import { applySortOrder, restoreCustomOrder } from './customOrder';

/** Returns the tracker for a route's param, or medications for an unknown one. */
const parseKind = (type: string): TrackerKind =>
  trackers.find(({ kind }) => kind === type)?.kind ?? 'medication';

/**
 * True for items that their tracker's own list leaves out: scores belong to the questionnaires, and
 * water is counted by the glass.
 */
const isTrackedSeparately = ({ name, type_name }: ItemRow): boolean =>
  isScoreName(name) || isWater({ name: type_name ?? '' });

/** Sorts the items of a tracker by hand or by a sort order. Each change is saved at once. */
export default observer(function SortScreen({ route: { params } }: ScreenProps<'SortScreen'>) {
  const kind = parseKind(params.type);
  const [isOrderSheetOpen, setOrderSheetOpen] = useState(false);
  // Items that are tracked separately are left out only if the screen was opened from a tracker.
  // Otherwise they are listed and can be sorted like the others.
  const isIncluded = (item: ItemRow) => !params.fromTracker || !isTrackedSeparately(item);
  // What is filtered out here is also missing from the lists that are saved and from the stored
  // manual order.
  const items = itemsOnPage(planPage(params.plan_id, GlobalStore), kind).filter(isIncluded);
  // Nothing waits for the saving, and a failure of reorder() is reported without a message on this
  // screen.
  const saveOrder = (next: ItemRow[]) => void planItems.reorder(kind, next).catch(reportError);
  const { plan_id: planId } = params;
  // The sheet closes before the stored orders are read, so it doesn't stay open during the wait.
  // The items must be passed in the order in which they are shown: applySortOrder() may store
  // exactly that as the manual order, and both functions compare it with the last sort order.
  const applyOrder = async (order: ItemOrder) => {
    setOrderSheetOpen(false);
    // The custom order is looked up in storage instead of being computed with the order's compare
    // function.
    const isCustomOrder = order.name === 'custom_sort';
    saveOrder(
      await (isCustomOrder
        ? restoreCustomOrder(planId, kind, items)
        : applySortOrder(planId, kind, items, order)),
    );
  };
  return (
    <Screen
      back
      scroll={false}
      title={translations.sort}
      subtitle={translations[trackerOfKind(kind).title]}
      actions={
        <IconButton icon="sort" label={translations.sort_orders} onPress={() => setOrderSheetOpen(true)} />
      }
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
          onChange={saveOrder}
          renderRow={(item, handle) => (
            <Row name={itemName(item)} tile={<ItemTile kind={kind} item={item} />} control={handle} />
          )}
        />
      )}
      <Sheet
        visible={isOrderSheetOpen}
        onClose={() => setOrderSheetOpen(false)}
        title={translations.sort}
        flush
      >
        {listItemOrders(kind).map((order) => (
          <Row key={order.name} name={translations[order.name]} onPress={() => applyOrder(order)} />
        ))}
      </Sheet>
    </Screen>
  );
});
