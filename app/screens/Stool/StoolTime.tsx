import { observer } from 'mobx-react';
import { useState } from 'react';
import { Card } from '@/components/Card';
import { Chip } from '@/components/Chip';
import { Elapsed } from '@/components/Elapsed';
import { Question } from '@/components/Question';
import { Row } from '@/components/Row';
import { TimeRangeSheet } from '@/components/TimeRangeSheet';
import { dayOf, timeOf, timeText } from '@/domain/dates';
import { durationText } from '@/domain/durations';
import type { TimeRangeResult } from '@/domain/timeRange';
import { clockText } from '@/i18n/clock';
import { dateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import type { StoolStep } from './StoolStep';

interface StoolTimeProps {
  step: StoolStep;
  place: number;
}

const minutesBetween = (start: Date, end: Date): number =>
  Math.floor((end.getTime() - start.getTime()) / 60_000);
const clockOf = (time: string): string => time.slice(11);

/** From when to when it was: with a stopwatch, or set by hand. */
export const StoolTime = observer(function StoolTime({ step, place }: StoolTimeProps) {
  const [isOpen, setOpen] = useState(false);
  const [asksToStop, setAsksToStop] = useState(false);
  const { start_time, end_time } = step.entries[place];
  const [start, end] = [timeOf(start_time), timeOf(end_time)];
  const minutes = minutesBetween(start, end);
  const isOfOtherDay = dayOf(start_time) !== dayOf(step.checkIn.time);
  const state = [isOfOtherDay && dateText(start), minutes > 0 && durationText(minutes)].filter(Boolean);
  const name = minutes > 0 ? `${clockText(start)} – ${clockText(end)}` : clockText(start);
  const isRunning = step.timedPlace === place;
  return (
    <Card>
      <Row
        icon="clock"
        name={name}
        state={state.join(' · ')}
        label={[`${translations.time}: ${name}`, ...state].join(', ')}
        onPress={() => setOpen(true)}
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
      <TimeSheets step={step} place={place} {...{ isOpen, setOpen }} />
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

interface TimeSheetsProps extends StoolTimeProps {
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
}

/** Asks for both times. When they are an hour or more apart, it asks again: that is a slip more often than not. */
function TimeSheets({ step, place, isOpen, setOpen }: TimeSheetsProps) {
  /** Chosen, and not yet confirmed. */
  const [range, setRange] = useState<TimeRangeResult | null>(null);
  const [isAsking, setAsking] = useState(false);
  const save = (chosen: TimeRangeResult) => {
    step.setTimes(place, chosen);
    setRange(null);
  };
  const take = (chosen: TimeRangeResult) => {
    const isLong = !chosen.isNull && minutesBetween(chosen.startTime, chosen.endTime) >= 60;
    if (!isLong) return save(chosen);
    setRange(chosen);
    setAsking(true);
  };
  const close = () => {
    setOpen(false);
    setRange(null);
  };
  const minutes = range ? minutesBetween(range.startTime, range.endTime) : 0;
  const { start_time, end_time } = step.entries[place];
  const [start, end] = range ? [timeText(range.startTime), timeText(range.endTime)] : [start_time, end_time];
  return (
    <>
      <TimeRangeSheet
        showMinutes
        visible={isOpen}
        onClose={close}
        update={take}
        text={translations.factor_time}
        mode="time"
        start={clockOf(start)}
        // Whoever names one time only needn't set another.
        end={end === start ? null : clockOf(end)}
      />
      <Question
        mustAnswer
        visible={isAsking}
        title={translations.stool_tracker}
        text={fill(translations.stool_alert_1, { time: durationText(minutes) })}
        no={translations.edit}
        yes={translations.save}
        onNo={() => setOpen(true)}
        onYes={() => range && save(range)}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
