import { observer } from 'mobx-react';
import { useState } from 'react';
import { TextButton } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { DateTimeSheet } from '../times/DateTimeSheet';
import { Row } from '../lists/Row';
import { dayOf, timeOf, timeText } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import { minutesOf } from '@/domain/basics/entrySpan';
import { clockText } from '@/i18n/clock';
import { dateText, shortDateText } from '@/i18n/dates';
import { dayAndTime } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { SpanSheet, type SpanSheetProps } from './SpanSheet';

interface EntryTimeProps {
  /** "YYYY-MM-DD HH:mm:ss" */
  start: string;
  /** For what may have taken a while. */
  end?: string;
  onChange: (start: string, end: string) => void;
  /** Asked in the sheet: "When was it?" */
  title?: string;
  /** In place of a row of its own: a chip among others, or a word below chips that mean something else. */
  as?: 'chip' | 'word';
  /** That of the check-in, "YYYY-MM-DD": chip and word say another one. */
  day?: string;
  /** What they say of the clock: "Taken at 8:05 AM". */
  say?: (time: string) => string;
  /** Stands at the end of the row. */
  control?: React.ReactNode;
  /** Asked before so many minutes are saved, when they are a slip more often than not. */
  doubt?: SpanSheetProps['doubt'];
  /** Buttons that lengthen the time by a few minutes. */
  showMinutes?: boolean;
  /** One that takes the whole day. */
  showDay?: boolean;
}

/** When an entry was, on any day and at any time up to now. */
export const EntryTime = observer(function EntryTime(props: EntryTimeProps) {
  const {
    start,
    end,
    onChange,
    title = translations.factor_time,
    as,
    day: usualDay = GlobalStore.today,
    say = (time) => time,
    control,
    doubt,
    showMinutes,
    showDay,
  } = props;
  const [isOpen, setOpen] = useState(false);
  const [from, to] = [timeOf(start), timeOf(end ?? start)];
  const minutes = minutesOf({ start: from, end: to });
  const clock = minutes > 0 ? `${clockText(from)} – ${clockText(to)}` : clockText(from);
  const isToday = dayOf(start) === GlobalStore.today;
  const close = () => setOpen(false);
  const save = (first: Date, last: Date) => {
    close();
    onChange(timeText(first), timeText(last));
  };
  const day = isToday ? translations.today : dateText(from);
  const duration = minutes > 0 ? shortDuration(minutes) : '';
  const state = [day, duration].filter(Boolean).join(' · ');
  const short = say(dayAndTime(dayOf(start) !== usualDay && shortDateText(from), clock));
  const shortName = `${short}. ${translations.time}`;
  const open = () => setOpen(true);
  return (
    <>
      {as === 'chip' && <Chip role="button" emoji="🕘" label={short} name={shortName} onPress={open} />}
      {as === 'word' && <TextButton icon="clock" text={short} label={shortName} onPress={open} />}
      {!as && (
        <Row
          icon="clock"
          name={clock}
          state={state}
          label={`${clock}, ${state}. ${translations.time}`}
          onPress={open}
          control={control}
        />
      )}
      {end === undefined ? (
        <DateTimeSheet
          showButton
          visible={isOpen}
          close={close}
          onComplete={(time) => save(time, time)}
          text={title}
          date={from}
          maximumDate={new Date()}
        />
      ) : (
        <SpanSheet
          visible={isOpen}
          onClose={close}
          onComplete={(span) => save(span.start, span.end)}
          title={title}
          span={{ start: from, end: to }}
          doubt={doubt}
          showMinutes={showMinutes}
          showDay={showDay}
        />
      )}
    </>
  );
});
