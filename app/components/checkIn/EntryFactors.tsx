import { observer } from 'mobx-react';
import { FactorChips, saveGroupEnabled } from '../planItem/FactorChips';
import { factorGroup } from '@/domain/catalogues/factors/catalogue';
import type { Factor, Id } from '@/domain/records/records';
import { records } from '@/store/records';
import type { TrackerStep } from './TrackerStep';

interface EntryFactorsProps {
  step: TrackerStep<any>;
  /** The index of the entry in the step. */
  place?: number;
  /** The group of factors to choose from. */
  groupId: Id;
  /** A question such as "What went with it?" */
  title: string;
  /** Replaces the default, which toggles the factor. */
  onPress?: (factor: Factor) => void;
  /** Adds a switch for the group. The caller updates the chosen factors. */
  onSwitch?: (isOn: boolean) => void;
}

/** Lets the user choose factors for an entry, such as stress or weather. */
export const EntryFactors = observer(function EntryFactors(props: EntryFactorsProps) {
  const { step, place = 0, groupId, title, onSwitch } = props;
  const group = factorGroup(records, groupId);
  // Stores whether the user logs factors of this group, and tells the caller.
  const switchGroup = (isOn: boolean) => {
    onSwitch?.(isOn);
    void saveGroupEnabled(group, isOn);
  };
  return (
    <FactorChips
      group={group}
      title={title}
      tracker={step.step.color}
      chosen={step.entries[place].factors}
      onPress={props.onPress ?? ((factor) => step.toggleFactor(place, factor))}
      onSwitch={onSwitch && switchGroup}
    />
  );
});
