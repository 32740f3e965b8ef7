import { useState } from 'react';
import { dayText, timeText } from '@/domain/basics/dates';
import { suggestVisitTime, clampTime } from '@/domain/basics/timePicker';
import translations from '@/i18n/translations';
import { Button, TextButton } from '../buttons/Button';
import { DateTimePicker, type PickerMode, type PickerSide } from './DateTimePicker';
import { Hint } from '../lists/Hint';
import { Sheet, useOpening } from '../sheets/Sheet';

interface DateTimeSheetProps {
  visible: boolean;
  /** Called when the sheet is closed without a choice. The owner has to set `visible` to false. */
  close: () => void;
  /**
   * Called with the chosen time, and with the time before the user changed the hour. The owner has to set
   * `visible` to false.
   */
  onComplete: (time: Date, initialTime: Date) => void;
  /** The title, such as "When was it?" */
  text: string;
  /** The initial time. Defaults to now. */
  date?: Date | null;
  /** Any day of the month that the calendar shows first. Defaults to the month of `date`. */
  month?: string;
  mode?: PickerMode;
  minimumDate?: Date;
  /** Set it to now for entries about the past. */
  maximumDate?: Date;
  /** Shows buttons for morning, noon, evening and night. */
  showButton?: boolean;
  /** Starts with the date. If no time is set yet, the main button then leads on to the time. */
  dayFirst?: boolean;
  /** Explains these buttons. */
  showInfo?: boolean;
  /** Adds a button that returns to the current time. */
  showToday?: boolean;
  /** Adds a button that deletes the existing time. */
  onRemove?: () => void;
}

const clockOf = (time: Date): string => timeText(time).slice(11, 16);

/** Asks for a date, a time or both. It starts from `date` each time it opens. */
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
  const first = () => clampTime(date ?? (asksBoth ? suggestVisitTime(new Date()) : new Date()), limits);
  const [value, setValue] = useState(first);
  const [initialTime, setInitialTime] = useState(value);
  const [side, setSide] = useState<PickerSide>('date');
  const [isTimeSeen, setTimeSeen] = useState(false);
  const show = (next: PickerSide) => {
    setSide(next);
    if (next === 'time') setTimeSeen(true);
  };
  const begin = (time: Date) => {
    setValue(time);
    setInitialTime(time);
  };
  const change = (time: Date) => {
    // Changing the day may also change the hour, because of the limits or of daylight saving time. That isn't
    // a choice of the user.
    const isOtherDay = dayText(time) !== dayText(value);
    if (isOtherDay && clockOf(value) === clockOf(initialTime)) begin(time);
    else setValue(time);
  };
  useOpening(visible, () => {
    begin(first());
    setSide('date');
    setTimeSeen(false);
  });
  const continuesToTime = asksBoth && !isTimeSeen;
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={text}
      action={
        // Separate buttons, so that a double tap on "Continue" doesn't also press "Done".
        <Button
          key={continuesToTime ? 'continue' : 'done'}
          text={continuesToTime ? translations.continue : translations.done}
          onPress={() => (continuesToTime ? show('time') : onComplete(value, initialTime))}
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
        <TextButton text={translations.select_today} onPress={() => begin(clampTime(new Date(), limits))} />
      )}
      {props.onRemove && <TextButton color="danger" text={translations.delete} onPress={props.onRemove} />}
    </Sheet>
  );
}
