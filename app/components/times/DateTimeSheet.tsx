import { useState } from 'react';
import { fullHour, within } from '@/domain/basics/pickedTime';
import translations from '@/i18n/translations';
import { Button, TextButton } from '../buttons/Button';
import { DateTimePicker, type PickerMode, type PickerSide } from './DateTimePicker';
import { Hint } from '../lists/Hint';
import { Sheet, useOpening } from '../sheets/Sheet';

interface DateTimeSheetProps {
  visible: boolean;
  /** Closed without a choice. The owner sets `visible` to false. */
  close: () => void;
  /** The chosen time. The owner sets `visible` to false here too. */
  onComplete: (time: Date) => void;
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
  /** Explains the times of day. */
  showInfo?: boolean;
  /** Offers the way back to the present. */
  showToday?: boolean;
  /** There is a time already, and it can be taken away. */
  onRemove?: () => void;
}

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
  // Nobody is asked to come at 4:37.
  const first = () => within(date ?? (asksBoth ? fullHour(new Date()) : new Date()), limits);
  const [value, setValue] = useState(first);
  const [side, setSide] = useState<PickerSide>('date');
  const [isTimeSeen, setTimeSeen] = useState(false);
  const show = (next: PickerSide) => {
    setSide(next);
    if (next === 'time') setTimeSeen(true);
  };
  useOpening(visible, () => {
    setValue(first());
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
        <Button
          text={leadsOn ? translations.continue : translations.done}
          onPress={() => (leadsOn ? show('time') : onComplete(value))}
        />
      }
    >
      {showInfo && <Hint text={translations.dropdown_txt} />}
      <DateTimePicker
        value={value}
        onChange={setValue}
        mode={mode}
        showButton={showButton}
        dayFirst={dayFirst}
        month={props.month}
        {...(dayFirst && { side, onSide: show })}
        {...limits}
      />
      {showToday && (
        <TextButton text={translations.select_today} onPress={() => setValue(within(new Date(), limits))} />
      )}
      {props.onRemove && <TextButton color="danger" text={translations.delete} onPress={props.onRemove} />}
    </Sheet>
  );
}
