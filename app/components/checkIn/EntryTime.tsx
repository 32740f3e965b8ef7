import { observer } from 'mobx-react';
import { useState } from 'react';
import { TextButton } from '../buttons/Button';
import { Chip } from '../buttons/Chip';
import { DateTimeSheet } from '../times/DateTimeSheet';
import { Row } from '../lists/Row';
import { dayOf, parseTime, timeText } from '@/domain/basics/dates';
import { shortDuration } from '@/domain/basics/durations';
import { minutesOf } from '@/domain/basics/entrySpan';
import { clockText } from '@/i18n/clock';
import { dateText, shortDateText } from '@/i18n/dates';
import { dayAndTimeText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { SpanSheet, type SpanSheetProps } from './SpanSheet';

interface EntryTimeProps {
  /** "YYYY-MM-DD HH:mm:ss" */
  start: string;
  /** Set for entries with a duration. */
  end?: string;
  onChange: (start: string, end: string) => void;
  /** The title of the sheet, such as "When was it?" */
  title?: string;
  /** Shows a chip or a text button instead of a row. */
  as?: 'chip' | 'word';
  /** The day of the check-in, "YYYY-MM-DD". Chip and text button show the date only if it differs. */
  day?: string;
  /** Returns the text of chip and text button, such as "Taken at 8:05 AM". */
  timeLabel?: (time: string) => string;
  /** A control at the end of the row. */
  control?: React.ReactNode;
  /** Returns a question if a duration in minutes is probably a mistake. */
  confirmDuration?: SpanSheetProps['confirmDuration'];
  /** Shows buttons that add a few minutes. */
  showMinutes?: boolean;
  /** Shows a button for the whole day. */
  showDay?: boolean;
}

/** Shows the time of an entry and lets the user change it, up to now. */
export const EntryTime = observer(function EntryTime(props: EntryTimeProps) {
  const {
    start,
    end,
    onChange,
    title = translations.factor_time,
    as,
    day: checkInDay = GlobalStore.today,
    timeLabel = (time) => time,
    control,
    confirmDuration,
    showMinutes,
    showDay,
  } = props;
  const [isOpen, setOpen] = useState(false);
  const [from, to] = [parseTime(start), parseTime(end ?? start)];
  const minutes = minutesOf({ start: from, end: to });
  const clock = minutes > 0 ? `${clockText(from)} – ${clockText(to)}` : clockText(from);
  const isToday = dayOf(start) === GlobalStore.today;
  const close = () => setOpen(false);
  const closeAndApply = (first: Date, last: Date) => {
    close();
    onChange(timeText(first), timeText(last));
  };
  const day = isToday ? translations.today : dateText(from);
  const duration = minutes > 0 ? shortDuration(minutes) : '';
  const state = [day, duration].filter(Boolean).join(' · ');
  const buttonText = timeLabel(dayAndTimeText(dayOf(start) !== checkInDay && shortDateText(from), clock));
  const spokenText = `${buttonText}. ${translations.time}`;
  const open = () => setOpen(true);
  return (
    <>
      {as === 'chip' && <Chip role="button" emoji="🕘" label={buttonText} name={spokenText} onPress={open} />}
      {as === 'word' && <TextButton icon="clock" text={buttonText} label={spokenText} onPress={open} />}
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
          onComplete={(time) => closeAndApply(time, time)}
          text={title}
          date={from}
          maximumDate={new Date()}
        />
      ) : (
        <SpanSheet
          visible={isOpen}
          onClose={close}
          onComplete={(span) => closeAndApply(span.start, span.end)}
          title={title}
          span={{ start: from, end: to }}
          confirmDuration={confirmDuration}
          showMinutes={showMinutes}
          showDay={showDay}
        />
      )}
    </>
  );
});
