import { observer } from 'mobx-react';
import { Card } from '@/components/look/Card';
import { StopwatchChip, StopwatchTime } from '@/components/checkIn/EntryStopwatch';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { durationText } from '@/domain/basics/durations';
import translations, { fill } from '@/i18n/translations';
import type { StoolStep } from './StoolStep';

interface StoolTimeProps {
  step: StoolStep;
  place: number;
}

/** An hour and more is a slip more often than not. */
const longest = 60;

const doubt = (minutes: number): string | undefined =>
  minutes >= longest ? fill(translations.stool_alert_1, { time: durationText(minutes) }) : undefined;

/** From when to when it was: with a stopwatch, or set by hand. */
export const StoolTime = observer(function StoolTime({ step, place }: StoolTimeProps) {
  const { start_time, end_time } = step.entries[place];
  const question = {
    title: translations.stool_tracker,
    text: translations.stool_time_question,
    yes: translations.stool_time_take,
  };
  return (
    <Card>
      <EntryTime
        showMinutes
        start={start_time}
        end={end_time}
        onChange={(start, end) => step.setTimes(place, start, end)}
        confirmDuration={doubt}
        control={
          (step.timedPlace === place || step.canTime(place)) && (
            <StopwatchChip step={step} place={place} question={question} />
          )
        }
      />
      <StopwatchTime step={step} place={place} />
    </Card>
  );
});
