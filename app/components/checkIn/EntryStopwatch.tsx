/*
 * Two observers share one step: the chip starts or stops its stopwatch, and the time display shows
 * it running. Both compare the step's timedPlace with their own place, so only the timed entry
 * gets the stop chip and the elapsed time. The step keeps the stopwatch's state, while the chip
 * only remembers whether its question is open.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Chip } from '../buttons/Chip';
import { Elapsed } from '../look/Elapsed';
import { Question } from '../sheets/Question';
import translations from '@/i18n/translations';
import type { TimedStep } from './TimedStep';

interface EntryStopwatchProps {
  step: TimedStep<any>;
  place?: number;
  /** A question to ask before the stopwatch stops. */
  question?: { title: string; text: string; yes: string };
}

/** A chip that starts and stops the stopwatch of an entry. Hidden if the entry can't be timed. */
export const StopwatchChip = observer(function StopwatchChip(props: EntryStopwatchProps) {
  const { step, place = 0, question } = props;
  const [asksToStop, setAsksToStop] = useState(false);
  const stop = () => step.stopStopwatch();
  // With timedPlace 1, the chip at place 0 takes this branch and offers a start only if the step
  // allows it there.
  if (step.timedPlace !== place) {
    return step.canStartStopwatch(place) ? (
      <Chip
        role="button"
        emoji="⏱️"
        label={translations.stopwatch}
        onPress={() => step.startStopwatch(place)}
      />
    ) : null;
  }
  return (
    <>
      <Chip
        role="button"
        selected
        label={translations.stop_timer}
        onPress={question ? () => setAsksToStop(true) : stop}
      />
      {question && (
        <Question
          mustAnswer
          visible={asksToStop}
          {...question}
          onYes={stop}
          onClose={() => setAsksToStop(false)}
        />
      )}
    </>
  );
});

/** Shows the running stopwatch of this entry. */
export const StopwatchTime = observer(function StopwatchTime({ step, place = 0 }: EntryStopwatchProps) {
  // This check also keeps startedAt from being read for an entry that isn't timed.
  if (step.timedPlace !== place) return null;
  return (
    <Elapsed
      type="figure"
      since={step.stopwatch.startedAt!}
      onMinute={() => step.updateTimedEntry()}
      style={{ textAlign: 'center', paddingBottom: 12 }}
    />
  );
});
