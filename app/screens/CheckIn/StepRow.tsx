import { observer } from 'mobx-react';
import { Row } from '@/components/Row';
import { badgeOf, lineOf, type CheckInStep } from '@/domain/checkIn/steps';
import { timeOf } from '@/domain/dates';
import { clockText } from '@/i18n/clock';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

const clock = (time: string) => clockText(timeOf(time));

/** A tracker in the check-in: what was entered, in words, and how much. */
export const StepRow = observer(
  ({ step, onPress }: { step: CheckInStep; onPress: (step: CheckInStep) => void }) => {
    const { state } = GlobalStore.checkIn;
    const badge = badgeOf(state, step);
    return (
      <Row
        name={translations[step.title]}
        state={lineOf(state, step, { clock, isCelsius: GlobalStore.readsCelsius() })}
        emoji={step.icon}
        tracker={step.color}
        badge={badge === 'tick' ? '✓' : badge}
        onPress={() => onPress(step)}
      />
    );
  },
);
