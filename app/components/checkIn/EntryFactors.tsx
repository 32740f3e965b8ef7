import { observer } from 'mobx-react';
import { FactorChips } from '../planItem/FactorChips';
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
  /** Lets the user hide the group. */
  canHide?: boolean;
}

/** Lets the user choose factors for an entry, such as stress or weather. */
export const EntryFactors = observer(function EntryFactors(props: EntryFactorsProps) {
  const { step, place = 0, groupId, title, canHide } = props;
  return (
    <FactorChips
      group={factorGroup(records, groupId)}
      title={title}
      tracker={step.step.color}
      chosen={step.entries[place].factors}
      onPress={props.onPress ?? ((factor) => step.toggleFactor(place, factor))}
      canHide={canHide}
    />
  );
});
