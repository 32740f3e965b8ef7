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

/** What runs out, as the plans have it now, the emptiest box first. */
const runningOut = (): RefillItem[] =>
  findRefillItems(records).sort((one, other) => Number(one.total_doses) - Number(other.total_doses));

/** Where a warning of empty boxes leads: each medication that runs out, until it is refilled or no longer counted. */
function RefillHandler({ navigation }: ScreenProps<'RefillHandler'>) {
  const items = runningOut();
  return (
    <Screen back title={translations.Reminder} subtitle={translations.refill_reminder_title}>
      {items.map((item) => (
        <EmptyBox key={`${item.stack_id} ${item.id}`} item={item} navigation={navigation} />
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

const turnReminder = (item: RefillItem, isOn: boolean) =>
  void planItems.edit('medication', { id: item.id, stack_id: item.stack_id, refill_status: isOn });

function turnOff(item: RefillItem, navigation: Navigation): void {
  turnReminder(item, false);
  if (runningOut().length === 0) navigation.goBack();
  showToast(fill(translations.refill_disabled, { name: refillItemName(item) }), {
    action: { text: translations.today_undo, onPress: () => turnReminder(item, true) },
  });
}

interface EmptyBoxProps {
  item: RefillItem;
  navigation: Navigation;
}

function EmptyBox({ item, navigation }: EmptyBoxProps) {
  const styles = useStyles();
  const { id, stack_id, dose_form, dose_color } = item;
  const name = itemName(item);
  const named = refillItemName(item);
  const left = Number(item.total_doses) > 0 ? dosesLeftText(item) : translations.refill_depleted;
  return (
    <Card>
      <Row
        tile={
          <Tile tracker="adherence">
            <MedicationPicture form={dose_form} color={dose_color} />
          </Tile>
        }
        name={name}
        state={[left, refillPlanName(item)].filter(Boolean).join(' · ')}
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
            label={`${translations.refill_disable}: ${named}`}
            onPress={() => turnOff(item, navigation)}
            style={styles.way}
          />
          <Button
            kind="quiet"
            text={translations.refill_update_dose}
            label={`${translations.refill_update_dose}: ${named}`}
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
