import { useState } from 'react';
import { dayText, timeText } from '@/domain/basics/dates';
import { visitingHour, within } from '@/domain/basics/pickedTime';
import translations from '@/i18n/translations';
import { Button, TextButton } from '../buttons/Button';
import { DateTimePicker, type PickerMode, type PickerSide } from './DateTimePicker';
import { Hint } from '../lists/Hint';
import { Sheet, useOpening } from '../sheets/Sheet';

interface DateTimeSheetProps {
  visible: boolean;
  /** Closed without a choice. The owner sets `visible` to false. */
  close: () => void;
  /** The chosen time, and one with the hour that `stood` there before anybody turned it. The owner sets `visible` to false here too. */
  onComplete: (time: Date, stood: Date) => void;
  /** The title: "When was it?" */
  text: string;
  /** What the sheet opens on; the present without it. */
  date?: Date | null;
  /** The month that the calendar shows first, by any of its days; without it, that of `date`. */
  month?: string;
  mode?: PickerMode;
  minimumDate?: Date;
  /** The present, for entries about the past. */
  maximumDate?: Date;
  /** Shows morning, noon, evening and night. */
  showButton?: boolean;
  /** Begins with the day, not with the time of day. Where there is neither yet, one leads on to the other. */
  dayFirst?: boolean;
  /** Says what a time for many entries is for. */
  showInfo?: boolean;
  /** Offers the way back to the present. */
  showToday?: boolean;
  /** There is a time already, and it can be taken away. */
  onRemove?: () => void;
}

const clockOf = (time: Date): string => timeText(time).slice(11, 16);

/** Asks for one point in time. Each opening starts from `date`. */
export function DateTimeSheet(props: DateTimeSheetProps) {
  const {
    visible,
    close,
    onComplete,
    text,
    date,
    mode = 'datetime',
    showButton,
    dayFirst,
    showInfo,
    showToday,
  } = props;
  const limits = { minimum: props.minimumDate, maximum: props.maximumDate };
  const asksBoth = dayFirst && mode === 'datetime' && !date;
  const first = () => within(date ?? (asksBoth ? visitingHour(new Date()) : new Date()), limits);
  const [value, setValue] = useState(first);
  const [stood, setStood] = useState(value);
  const [side, setSide] = useState<PickerSide>('date');
  const [isTimeSeen, setTimeSeen] = useState(false);
  const show = (next: PickerSide) => {
    setSide(next);
    if (next === 'time') setTimeSeen(true);
  };
  const begin = (time: Date) => {
    setValue(time);
    setStood(time);
  };
  const change = (time: Date) => {
    // Another day may change the hour by itself: today hasn’t come to it yet, or the clocks leave it out.
    const isOtherDay = dayText(time) !== dayText(value);
    if (isOtherDay && clockOf(value) === clockOf(stood)) begin(time);
    else setValue(time);
  };
  useOpening(visible, () => {
    begin(first());
    setSide('date');
    setTimeSeen(false);
  });
  const leadsOn = asksBoth && !isTimeSeen;
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={text}
      action={
        // Two buttons: a double tap on the first one doesn't press the other.
        <Button
          key={leadsOn ? 'continue' : 'done'}
          text={leadsOn ? translations.continue : translations.done}
          onPress={() => (leadsOn ? show('time') : onComplete(value, stood))}
        />
      }
    >
      {showInfo && <Hint text={translations.dropdown_txt} />}
      <DateTimePicker
        value={value}
        onChange={change}
        mode={mode}
        showButton={showButton}
        dayFirst={dayFirst}
        month={props.month}
        {...(dayFirst && { side, onSide: show })}
        {...limits}
      />
      {showToday && (
        <TextButton text={translations.select_today} onPress={() => begin(within(new Date(), limits))} />
      )}
      {props.onRemove && <TextButton color="danger" text={translations.delete} onPress={props.onRemove} />}
    </Sheet>
  );
}
