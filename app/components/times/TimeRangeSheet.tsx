import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { dayIn, dayText, parseTime } from '@/domain/basics/dates';
import { onDay } from '@/domain/basics/timePicker';
import {
  addMinutes,
  isInOrder,
  toTimeRange,
  withEnd,
  type RangeMode,
  type TimeRangeResult,
} from '@/domain/basics/timeRange';
import { clockText } from '@/i18n/clock';
import { numericDateText } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { Button, TextButton } from '../buttons/Button';
import { Calendar } from './Calendar';
import { Chip } from '../buttons/Chip';
import { QuickTimes } from './QuickTimes';
import { Sheet, useOpening } from '../sheets/Sheet';
import { SideTabs, type Side } from '../buttons/SideTabs';
import { themedStyles } from '../look/theme';
import { TimeWheels } from './TimeWheels';

interface TimeRangeSheetProps {
  visible: boolean;
  /** Called when the sheet should close, also after `update`. The owner has to set `visible` to false. */
  onClose: () => void;
  update: (range: TimeRangeResult) => void;
  text: string;
  /** time: two times of one day, as "HH:mm:ss". date: two dates, as "YYYY-MM-DD". */
  mode: RangeMode;
  start?: string | null;
  end?: string | null;
  /** Shows buttons that add a few minutes to the end. */
  showMinutes?: boolean;
  /** Allows a range without an end date. */
  allowsNoEnd?: boolean;
}

/** Asks for a start and an end. It starts from the given values each time it opens. */
export const TimeRangeSheet = observer(function TimeRangeSheet(props: TimeRangeSheetProps) {
  const { visible, onClose, update, text, mode, start, end, showMinutes, allowsNoEnd } = props;
  const styles = useStyles();
  const [range, setRange] = useState(() => toTimeRange(mode, start, end));
  const [side, setSide] = useState<Side>('start');
  const [isRefused, setRefused] = useState(false);
  const change = (changed: TimeRangeResult) => {
    setRange(changed);
    setRefused(false);
  };
  useOpening(visible, () => change(toTimeRange(mode, start, end)));
  const set = (time: Date) =>
    change(side === 'start' ? { ...range, startTime: time } : { ...range, endTime: time, isNull: false });
  const choose = (chosen: Side) => {
    setSide(chosen);
    // An open range stays open until the user chooses an end date.
    if (chosen === 'end' && !allowsNoEnd) change(withEnd(range));
  };
  const confirm = () => {
    if (!isInOrder(mode, range)) return setRefused(true);
    onClose();
    update(range);
  };

  const isDate = mode === 'date';
  const formatTime = (time: Date) => (isDate ? numericDateText(time) : clockText(time));
  const value = side === 'start' ? range.startTime : range.endTime;
  const isOpen = side === 'end' && range.isNull;
  const day = isOpen ? dayText(withEnd(range).endTime) : dayText(value);
  // If the date is in the past, show the current month: a new date is probably from now on.
  const isPastDate = day === dayIn(side === 'start' ? start : end) && day < dayText();
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={text}
      action={<Button text={translations.done} onPress={confirm} />}
    >
      <SideTabs
        labels={{
          start: isDate ? translations.startdate : translations.starttime,
          end: isDate ? translations.enddate : translations.endtime,
        }}
        values={{ start: formatTime(range.startTime), end: range.isNull ? '–' : formatTime(range.endTime) }}
        chosen={side}
        onChoose={choose}
        isWrong={isRefused}
      />
      {isDate ? (
        <>
          <Calendar
            value={isOpen ? null : dayText(value)}
            month={isPastDate ? dayText() : day}
            onChange={(chosen) => set(parseTime(chosen))}
            minimum={side === 'end' ? dayText(range.startTime) : undefined}
          />
          {allowsNoEnd && !range.isNull && (
            <TextButton
              text={translations.no_end_date}
              onPress={() => {
                setSide('start');
                change({ ...range, isNull: true });
              }}
            />
          )}
        </>
      ) : (
        <>
          <QuickTimes value={value} onChange={(time) => set(onDay(time, dayText()))} />
          {showMinutes && (
            <View style={styles.minutes}>
              {[1, 2, 5, 10].map((count) => (
                <Chip
                  key={count}
                  role="button"
                  label={fill(translations.add_minutes, { count })}
                  onPress={() => change(addMinutes(range, count))}
                />
              ))}
            </View>
          )}
          <TimeWheels
            key={side}
            value={value}
            onChange={set}
            minimum={side === 'end' ? range.startTime : undefined}
          />
        </>
      )}
    </Sheet>
  );
});

const useStyles = themedStyles(() => ({
  minutes: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap' },
}));
