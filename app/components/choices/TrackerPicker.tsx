import { observer } from 'mobx-react';
import { trackerById } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { TrackerEntry } from '@/store/settings';
import { ChoiceSheet } from '../sheets/ChoiceSheet';

interface TrackerPickerProps {
  visible: boolean;
  close: () => void;
  /** The chosen tracker's id. */
  selectedPlan?: number | string | null;
  /** The owner sets `visible` to false here too. */
  onValueChange: (tracker: TrackerEntry) => void;
}

/** The cycle is followed in its own place. */
const isOffered = ({ id }: TrackerEntry) => {
  const tracker = trackerById(id)!;
  return tracker.kind !== 'cycle' && !!GlobalStore[tracker.moduleSwitch];
};

/** Asks for one of the trackers that the person uses, in their order. */
export const TrackerPicker = observer(function TrackerPicker(props: TrackerPickerProps) {
  const { visible, close, selectedPlan, onValueChange } = props;
  return (
    <ChoiceSheet
      visible={visible}
      close={close}
      title={translations.select_treatment}
      items={GlobalStore.trackersArray.filter(isOffered)}
      keyOf={({ id }) => String(id)}
      rowPropsOf={({ id, title, icon }) => ({ name: title, emoji: icon, tracker: trackerById(id)!.color })}
      chosen={String(selectedPlan)}
      onChoose={onValueChange}
    />
  );
});
