import { observer } from 'mobx-react';
import { trackerById } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { TrackerEntry } from '@/store/settings';
import { ChoiceSheet } from '../sheets/ChoiceSheet';

interface TrackerPickerProps {
  visible: boolean;
  close: () => void;
  /** The id of the chosen tracker. */
  selectedPlan?: number | string | null;
  /** The owner has to set `visible` to false. */
  onValueChange: (tracker: TrackerEntry) => void;
}

/** Excludes the cycle, which has a screen of its own, and trackers that are switched off. */
const isOffered = ({ id }: TrackerEntry) => {
  const tracker = trackerById(id)!;
  return tracker.kind !== 'cycle' && !!GlobalStore[tracker.moduleSwitch];
};

/** Lets the user choose one of their active trackers. */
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
