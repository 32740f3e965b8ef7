import { observer } from 'mobx-react';
import { useState } from 'react';
import { Card } from '@/components/Card';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { Chip } from '@/components/Chip';
import { Elapsed } from '@/components/Elapsed';
import { Question } from '@/components/Question';
import { durationText } from '@/domain/durations';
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
  const [asksToStop, setAsksToStop] = useState(false);
  const { start_time, end_time } = step.entries[place];
  const isRunning = step.timedPlace === place;
  return (
    <Card>
      <EntryTime
        showMinutes
        start={start_time}
        end={end_time}
        onChange={(start, end) => step.setTimes(place, start, end)}
        doubt={doubt}
        control={
          isRunning ? (
            <Chip
              role="button"
              selected
              label={translations.stop_timer}
              onPress={() => setAsksToStop(true)}
            />
          ) : (
            step.canTime(place) && (
              <Chip
                role="button"
                emoji="⏱️"
                label={translations.stopwatch}
                onPress={() => step.startStopwatch(place)}
              />
            )
          )
        }
      />
      {isRunning && <Running step={step} />}
      <Question
        mustAnswer
        visible={asksToStop}
        title={translations.stool_tracker}
        text={translations.stool_time_question}
        onYes={() => {
          step.keepTime();
          void step.stopwatch.stop();
        }}
        onClose={() => setAsksToStop(false)}
      />
    </Card>
  );
});

const Running = observer(({ step }: { step: StoolStep }) => (
  <Elapsed
    type="figure"
    since={step.stopwatch.startedAt!}
    onMinute={() => step.keepTime()}
    style={{ textAlign: 'center', paddingBottom: 12 }}
  />
));
