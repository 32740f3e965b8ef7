import { compareStructural, computed } from 'mobx';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { badgeOf, lineOf, type CheckInStep } from '@/domain/checkIn/steps';
import { timeOf } from '@/domain/basics/dates';
import { clockText } from '@/i18n/clock';
import { shortDateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

const clock = (time: string) => clockText(timeOf(time));

function wordsOn(step: CheckInStep) {
  const { state } = GlobalStore.checkIn;
  return {
    badge: badgeOf(state, step),
    line: lineOf(state, step, { clock, day: shortDateText, isCelsius: GlobalStore.readsCelsius() }),
  };
}

/** A tracker in the check-in: what was entered, in words, and how much. */
export const StepRow = observer(
  ({ step, onPress }: { step: CheckInStep; onPress: (step: CheckInStep) => void }) => {
    // An entry in one step leaves the rows of the others as they are.
    const [words] = useState(() => computed(() => wordsOn(step), { equals: compareStructural }));
    const { badge, line } = words.get();
    return (
      <Row
        name={translations[step.title]}
        state={line}
        emoji={step.icon}
        tracker={step.color}
        badge={badge === 'tick' ? '✓' : badge}
        onPress={() => onPress(step)}
      />
    );
  },
);
