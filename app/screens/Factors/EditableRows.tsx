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
import { keepOrder } from './keepOrder';

interface RowWords {
  name: string;
  state?: string;
  detail?: string;
  tile: React.ReactNode;
  /** What sets it apart from most others. */
  value?: 'factor_is_on' | 'factor_is_off';
}

interface EditableRowsProps<Item> {
  items: readonly Item[];
  wordsOf: (item: Item) => RowWords;
  onOpen: (item: Item) => void;
  /** Rows can be moved and removed, and not opened. */
  isEditing: boolean;
  order: (items: readonly Item[]) => Write;
  remove: (item: Item) => Write;
  header?: React.ReactNode;
}

/** Categories, or the factors of one: to open, and in edit mode to sort and remove. What people see is kept at once. */
export function EditableRows<Item extends FactorCategory | CatalogueFactor>(props: EditableRowsProps<Item>) {
  const { items, wordsOf, onOpen, isEditing, order, remove, header } = props;
  const styles = useStyles();
  const [removed, setRemoved] = useState<Item | null>(null);
  const removeNow = (item: Item) =>
    void offlineWrite({
      request: remove(item),
      patches: (tap) => updateFactorReminders(tap, item, { isDeleted: 1 }),
    }).catch(reportError);
  const rowOf = (item: Item, handle: React.ReactElement) => {
    const { name, state, detail, tile, value } = wordsOf(item);
    if (!isEditing) {
      return (
        <Row
          {...{ name, state, detail, tile }}
          value={value && translations[value]}
          valueColor={value === 'factor_is_on' ? 'doneText' : undefined}
          onPress={() => onOpen(item)}
        />
      );
    }
    const button = (
      <IconButton
        icon="minus"
        on="tint"
        color="danger"
        label={fill(translations.delete_named, { name })}
        onPress={() => setRemoved(item)}
      />
    );
    return (
      <Row
        name={name}
        tile={
          <View style={styles.tiles}>
            {button}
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
        nameOf={(item) => wordsOf(item).name}
        onChange={(next) => void keepOrder(order(next)).catch(reportError)}
        header={header}
        renderRow={rowOf}
      />
      <RemoveQuestion
        name={removed && wordsOf(removed).name}
        subject={removed}
        onYes={() => removed && removeNow(removed)}
        onClose={() => setRemoved(null)}
      />
    </>
  );
}

const useStyles = themedStyles(({ space }) => ({
  tiles: { flexDirection: 'row', alignItems: 'center', gap: space.s },
}));
