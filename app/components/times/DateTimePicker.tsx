import { useState } from 'react';
import { View } from 'react-native';
import { dayText } from '@/domain/basics/dates';
import { onDay, onDayOver, within, type Limits } from '@/domain/basics/pickedTime';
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

interface DateTimePickerProps extends Limits {
  value: Date;
  onChange: (time: Date) => void;
  mode: PickerMode;
  /** Shows morning, noon, evening and night above the wheels. */
  showButton?: boolean;
  /** Of the two tabs, the day shows first: for what is still to come. */
  dayFirst?: boolean;
  /** The month that the calendar shows first, by any of its days; without it, that of the value. */
  month?: string;
  /** Where the owner says which tab shows. */
  side?: PickerSide;
  onSide?: (side: PickerSide) => void;
}

/** A day on a calendar, a time on wheels, or both behind two tabs that show what is chosen. */
export function DateTimePicker({
  value,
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
  /** The hour that was wanted last and is yet to come, and the time that holds in its place. */
  const [missed, setMissed] = useState<{ hour: Date; value: Date } | null>(null);
  const [isTurned, setTurned] = useState(false);
  const change = (time: Date) => onChange(within(time, { minimum, maximum }));
  const turn = (time: Date, hour?: Date) => {
    setTurned(true);
    setMissed(hour && hour > new Date() ? { hour, value: time } : null);
    onChange(time);
  };
  const isMissed = missed?.value.getTime() === value.getTime();
  const isToday = dayText(value) === dayText();
  const isOfNow = maximum && mode === 'datetime' && isToday && !isTurned;
  return (
    <View style={styles.whole}>
      {mode === 'datetime' && (
        <Tabs
          value={side}
          onChange={setSide}
          options={[
            { key: 'date', label: isToday ? translations.today : dateText(value) },
            { key: 'time', label: clockText(value) },
          ]}
        />
      )}
      {shown === 'date' ? (
        <Calendar
          value={dayText(value)}
          month={month}
          onChange={(day) => change(isOfNow ? onDayOver(value, day) : onDay(value, day))}
          minimum={minimum && dayText(minimum)}
          maximum={maximum && dayText(maximum)}
        />
      ) : (
        <View style={[styles.time, mode === 'datetime' && styles.asHighAsCalendar]}>
          {showButton && (
            <QuickTimes
              value={value}
              onChange={change}
              onMissed={(hour) => setMissed({ hour, value })}
              minimum={minimum}
              maximum={maximum}
            />
          )}
          <TimeWheels value={value} onChange={turn} minimum={minimum} maximum={maximum} />
          {isMissed && (
            <AppText
              type="note"
              color="danger"
              role="alert"
              style={[styles.missed, mode === 'datetime' && styles.inFreeRoom]}
            >
              {fill(translations.sleep_not_yet, { time: clockText(missed.hour) })}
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
  // So that the wheels stay under the finger.
  inFreeRoom: { position: 'absolute', left: 0, right: 0, bottom: space.xs },
  // So that the tabs stay under the finger.
  asHighAsCalendar: { minHeight: 24 + 7 * size.touch },
}));
