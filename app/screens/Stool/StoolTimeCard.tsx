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

/** From this many minutes on, the app asks whether the duration is right. */
const suspiciousMinutes = 60;

const createDurationQuestion = (minutes: number): string | undefined =>
  minutes >= suspiciousMinutes
    ? fill(translations.stool_alert_1, { time: durationText(minutes) })
    : undefined;

/** The start and end of an entry, which can be set or measured by the stopwatch. */
export const StoolTimeCard = observer(function StoolTimeCard({ step, place }: StoolTimeProps) {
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
        confirmDuration={createDurationQuestion}
        control={
          (step.timedPlace === place || step.canStartStopwatch(place)) && (
            <StopwatchChip step={step} place={place} question={question} />
          )
        }
      />
      <StopwatchTime step={step} place={place} />
    </Card>
  );
});
