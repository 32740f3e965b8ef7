import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Button, ButtonRow, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { dosesLeftText } from '@/domain/planItems/itemFacts';
import { itemName } from '@/domain/planItems/itemWords';
import { findRefillItems, refillItemName, refillPlanName, type RefillItem } from '@/domain/plans/refills';
import translations, { fill } from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import { records } from '@/store/records';

/** Returns the medications whose refill reminder is due, those with the fewest doses left first. */
const findItemsToRefill = (): RefillItem[] =>
  findRefillItems(records).sort((a, b) => Number(a.total_doses) - Number(b.total_doses));

/**
 * Opened by the refill notification: lists each medication that runs out, until it is refilled or its
 * reminder is turned off.
 */
function RefillHandler({ navigation }: ScreenProps<'RefillHandler'>) {
  const items = findItemsToRefill();
  return (
    <Screen back title={translations.Reminder} subtitle={translations.refill_reminder_title}>
      {items.map((item) => (
        <RefillCard key={`${item.stack_id} ${item.id}`} item={item} navigation={navigation} />
      ))}
      {items.length === 0 && (
        <EmptyState
          emoji="💊"
          title={translations.refill_nothing}
          subTitle={translations.refill_nothing_hint}
        />
      )}
    </Screen>
  );
}
export default observer(RefillHandler);

const setRefillReminder = (item: RefillItem, isOn: boolean) =>
  void planItems.edit('medication', { id: item.id, stack_id: item.stack_id, refill_status: isOn });

/** Turns off the refill reminder, with a toast to undo it. Closes the page after the last one. */
function disableReminder(item: RefillItem, navigation: Navigation): void {
  setRefillReminder(item, false);
  if (findItemsToRefill().length === 0) navigation.goBack();
  showToast(fill(translations.refill_disabled, { name: refillItemName(item) }), {
    action: { text: translations.today_undo, onPress: () => setRefillReminder(item, true) },
  });
}

interface RefillCardProps {
  item: RefillItem;
  navigation: Navigation;
}

function RefillCard({ item, navigation }: RefillCardProps) {
  const styles = useStyles();
  const { id, stack_id, dose_form, dose_color } = item;
  const name = itemName(item);
  const uniqueName = refillItemName(item);
  const supplyText = Number(item.total_doses) > 0 ? dosesLeftText(item) : translations.refill_depleted;
  return (
    <Card>
      <Row
        tile={
          <Tile tracker="adherence">
            <MedicationPicture form={dose_form} color={dose_color} />
          </Tile>
        }
        name={name}
        state={[supplyText, refillPlanName(item)].filter(Boolean).join(' · ')}
        control={
          <IconButton
            icon="book"
            on="bare"
            label={fill(translations.refill_look_up, { name })}
            onPress={() => navigation.navigate('DrugSupplements', { drug_name: name })}
          />
        }
      />
      <View style={styles.ways}>
        <ButtonRow>
          <Button
            kind="quiet"
            text={translations.refill_disable}
            label={`${translations.refill_disable}: ${uniqueName}`}
            onPress={() => disableReminder(item, navigation)}
            style={styles.way}
          />
          <Button
            kind="quiet"
            text={translations.refill_update_dose}
            label={`${translations.refill_update_dose}: ${uniqueName}`}
            onPress={() =>
              navigation.navigate('AddSupplement', { plan_id: stack_id, tracker_id: id, forRefill: true })
            }
            style={styles.way}
          />
        </ButtonRow>
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ space }) => ({
  ways: { paddingHorizontal: space.l, paddingBottom: space.l },
  way: { flex: 1 },
}));
