import { useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { ReorderList } from '@/components/lists/ReorderList';
import { Row } from '@/components/lists/Row';
import { themedStyles } from '@/components/look/theme';
import type { FactorCategory, CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { updateFactorReminders } from '@/domain/changes/factorReminders';
import type { Write } from '@/domain/records/writes';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { offlineWrite } from '@/services/offlineWrite';
import { RemoveQuestion } from './EditPage';
import { saveOrder } from './saveOrder';

interface RowTexts {
  name: string;
  state?: string;
  detail?: string;
  tile: React.ReactNode;
  /** A note whether the item is enabled, if most other items differ. */
  value?: 'factor_is_on' | 'factor_is_off';
}

interface EditableRowsProps<Item> {
  items: readonly Item[];
  describe: (item: Item) => RowTexts;
  onOpen: (item: Item) => void;
  /** True if rows can be sorted and deleted, but not opened. */
  isEditing: boolean;
  createOrderWrite: (items: readonly Item[]) => Write;
  createRemovalWrite: (item: Item) => Write;
  header?: React.ReactNode;
}

/** Lists categories or factors, to open, sort and delete them. Changes are saved at once. */
export function EditableRows<Item extends FactorCategory | CatalogueFactor>(props: EditableRowsProps<Item>) {
  const { items, describe, onOpen, isEditing, createOrderWrite, createRemovalWrite, header } = props;
  const styles = useStyles();
  const [itemToRemove, setItemToRemove] = useState<Item | null>(null);
  // Also removes the reminders of the item's factors.
  const removeItem = (item: Item) =>
    void offlineWrite({
      request: createRemovalWrite(item),
      patches: (tx) => updateFactorReminders(tx, item, { isDeleted: 1 }),
    }).catch(reportError);
  const renderRow = (item: Item, handle: React.ReactElement) => {
    const { name, state, detail, tile, value } = describe(item);
    if (!isEditing) {
      return (
        <Row
          {...{ name, state, detail, tile }}
          value={value && translations[value]}
          keepsArrow
          valueColor={value === 'factor_is_on' ? 'doneText' : undefined}
          onPress={() => onOpen(item)}
        />
      );
    }
    const removeButton = (
      <IconButton
        icon="minus"
        on="tint"
        color="danger"
        label={fill(translations.delete_named, { name })}
        onPress={() => setItemToRemove(item)}
      />
    );
    return (
      <Row
        name={name}
        tile={
          <View style={styles.tiles}>
            {removeButton}
            {tile}
          </View>
        }
        control={handle}
      />
    );
  };
  return (
    <>
      <ReorderList
        items={items}
        keyOf={({ id }) => id}
        nameOf={(item) => describe(item).name}
        onChange={(sorted) => void saveOrder(createOrderWrite(sorted)).catch(reportError)}
        header={header}
        renderRow={renderRow}
      />
      <RemoveQuestion
        name={itemToRemove && describe(itemToRemove).name}
        item={itemToRemove}
        onYes={() => itemToRemove && removeItem(itemToRemove)}
        onClose={() => setItemToRemove(null)}
      />
    </>
  );
}

const useStyles = themedStyles(({ space }) => ({
  tiles: { flexDirection: 'row', alignItems: 'center', gap: space.s },
}));
