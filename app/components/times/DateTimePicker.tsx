import { useState } from 'react';
import { View } from 'react-native';
import { dayText } from '@/domain/basics/dates';
import { onDay, nowOnDay, clampTime, type TimeLimits } from '@/domain/basics/timePicker';
import { clockText } from '@/i18n/clock';
import { dateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { Calendar } from './Calendar';
import { QuickTimes } from './QuickTimes';
import { Tabs } from '../buttons/Tabs';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { TimeWheels } from './TimeWheels';

export type PickerMode = 'date' | 'time' | 'datetime';
export type PickerSide = 'date' | 'time';

interface DateTimePickerProps extends TimeLimits {
  value: Date;
  /** The day to show, if it isn't that of `value`. */
  shownDay?: Date;
  onChange: (time: Date) => void;
  mode: PickerMode;
  /** Shows buttons for morning, noon, evening and night above the wheels. */
  showButton?: boolean;
  /** Opens the date tab first. For future events. */
  dayFirst?: boolean;
  /** Any day of the month that the calendar shows first. Defaults to the month of `value`. */
  month?: string;
  /** Lets the owner control the visible tab. */
  side?: PickerSide;
  onSide?: (side: PickerSide) => void;
}

/** A calendar, time wheels, or both behind two tabs. */
export function DateTimePicker({
  value,
  shownDay = value,
  onChange,
  mode,
  showButton,
  dayFirst,
  month,
  minimum,
  maximum,
  ...owner
}: DateTimePickerProps) {
  const styles = useStyles();
  const [ownSide, setOwnSide] = useState<PickerSide>(mode === 'date' || dayFirst ? 'date' : 'time');
  const { side = ownSide, onSide: setSide = setOwnSide } = owner;
  const shown = mode === 'datetime' ? side : mode;
  /** The future hour that the user tried to choose, and the time that was kept instead. */
  const [rejected, setRejected] = useState<{ hour: Date; value: Date } | null>(null);
  const [isTurned, setTurned] = useState(false);
  const change = (time: Date) => onChange(clampTime(time, { minimum, maximum }));
  // `hour` is the time on the wheels if the limits don't allow it.
  const turn = (time: Date, hour?: Date) => {
    setTurned(true);
    setRejected(hour && hour > new Date() ? { hour, value: time } : null);
    onChange(time);
  };
  const isRejected = rejected?.value.getTime() === value.getTime();
  const today = dayText();
  const isOfNow = maximum && mode === 'datetime' && dayText(value) === today && !isTurned;
  return (
    <View style={styles.whole}>
      {mode === 'datetime' && (
        <Tabs
          value={side}
          onChange={setSide}
          options={[
            { key: 'date', label: dayText(shownDay) === today ? translations.today : dateText(shownDay) },
            { key: 'time', label: clockText(value) },
          ]}
        />
      )}
      {shown === 'date' ? (
        <Calendar
          value={dayText(shownDay)}
          month={month}
          onChange={(day) => change(isOfNow ? nowOnDay(value, day) : onDay(value, day))}
          minimum={minimum && dayText(minimum)}
          maximum={maximum && dayText(maximum)}
        />
      ) : (
        <View style={[styles.time, mode === 'datetime' && styles.asHighAsCalendar]}>
          {showButton && (
            <QuickTimes
              value={value}
              onChange={change}
              onFutureTime={(hour) => setRejected({ hour, value })}
              minimum={minimum}
              maximum={maximum}
            />
          )}
          <TimeWheels value={value} onChange={turn} minimum={minimum} maximum={maximum} />
          {isRejected && (
            <AppText
              type="note"
              color="danger"
              role="alert"
              style={[styles.missed, mode === 'datetime' && styles.inFreeRoom]}
            >
              {fill(translations.sleep_not_yet, { time: clockText(rejected.hour) })}
            </AppText>
          )}
        </View>
      )}
    </View>
  );
}

const useStyles = themedStyles(({ size, space }) => ({
  whole: { gap: space.m },
  time: { gap: space.m, justifyContent: 'center' },
  missed: { textAlign: 'center' },
  // Positioned absolutely, so that the wheels don't move under the finger.
  inFreeRoom: { position: 'absolute', left: 0, right: 0, bottom: space.xs },
  // As high as the calendar, so that the tabs don't move under the finger.
  asHighAsCalendar: { minHeight: 24 + 7 * size.touch },
}));
