import { observer } from 'mobx-react';
import { View } from 'react-native';
import { trackerById } from '@/domain/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { TrackerEntry } from '@/store/settings';
import { Row } from './Row';
import { Sheet } from './Sheet';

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
    <Sheet visible={visible} onClose={close} title={translations.select_treatment} flush>
      <View role="radiogroup">
        {GlobalStore.trackersArray.filter(isOffered).map((tracker) => (
          <Row
            key={tracker.id}
            name={tracker.title}
            emoji={tracker.icon}
            tracker={trackerById(tracker.id)!.color}
            choice={String(tracker.id) === String(selectedPlan)}
            onPress={() => onValueChange(tracker)}
          />
        ))}
      </View>
    </Sheet>
  );
});
