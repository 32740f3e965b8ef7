import { observer } from 'mobx-react';
import { useState } from 'react';
import { TextButton } from '@/components/buttons/Button';
import { Hint } from '@/components/lists/Hint';
import { ReorderList } from '@/components/lists/ReorderList';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { Question } from '@/components/sheets/Question';
import { defaultTrackerOrder, trackerById, type TrackerPlace } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/**
 * Saves the trackers' order on all of the user's phones. Stores only ids and positions, because the names
 * depend on the language.
 */
function saveOrder(order: readonly TrackerPlace[]): void {
  const places = order.map(({ id }, position) => ({ id, position }));
  void GlobalStore.updateEnableModule('arrangeOrder', places);
  GlobalStore.setUpdateLogs(true);
}

const nameOf = ({ id }: TrackerPlace): string => translations[trackerById(id)!.title];

/** The page to sort the trackers, for the whole app. */
export default observer(function TrackersList() {
  const [isAsking, setAsking] = useState(false);
  return (
    <Screen
      back
      scroll={false}
      title={translations.custom_order}
      actions={<TextButton text={translations.reset} onPress={() => setAsking(true)} />}
    >
      <ReorderList
        items={GlobalStore.trackerOrder}
        keyOf={({ id }) => id}
        nameOf={nameOf}
        onChange={saveOrder}
        header={
          GlobalStore.lbl_custom_order && (
            <Hint
              text={translations.custom_order_hint}
              onClose={() => void GlobalStore.updateEnableModule('lbl_custom_order', false)}
            />
          )
        }
        renderRow={(place, handle) => {
          const { icon, color } = trackerById(place.id)!;
          return <Row emoji={icon} tracker={color} name={nameOf(place)} control={handle} />;
        }}
      />
      <Question
        visible={isAsking}
        title={translations.custom_order}
        text={translations.custom_order_reset}
        yes={translations.reset}
        onYes={() => saveOrder(defaultTrackerOrder)}
        onClose={() => setAsking(false)}
      />
    </Screen>
  );
});
