import { observer } from 'mobx-react';
import { FactorChips, saveGroupEnabled } from '../planItem/FactorChips';
import { factorGroup } from '@/domain/catalogues/factors/catalogue';
import type { Factor, Id } from '@/domain/records/records';
import { records } from '@/store/records';
import type { TrackerStep } from './TrackerStep';

interface EntryFactorsProps {
  step: TrackerStep<any>;
  /** The entry's place in the step. */
  place?: number;
  /** The group of factors that goes with it. */
  groupId: Id;
  /** A question: "What went with it?" */
  title: string;
  /** In place of choosing a factor, or taking it back. */
  onPress?: (factor: Factor) => void;
  /** The group has a switch, and what was chosen follows it. */
  onSwitch?: (isOn: boolean) => void;
}

/** What may have gone with an entry. */
export const EntryFactors = observer(function EntryFactors(props: EntryFactorsProps) {
  const { step, place = 0, groupId, title, onSwitch } = props;
  const group = factorGroup(records, groupId);
  const change = (isOn: boolean) => {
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
      onSwitch={onSwitch && change}
    />
  );
});
