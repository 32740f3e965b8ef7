import { observer } from 'mobx-react';
import { useState } from 'react';
import { rangeProblem, rangeOf, type DateRange } from '@/domain/basics/dateRange';
import { dateText } from '@/i18n/dates';
import { plural } from '@/i18n/plural';
import translations, { type TextKey } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import type { ReportScope } from '@/store/ReportScope';
import { Button } from '../buttons/Button';
import { Calendar, type DayMark } from './Calendar';
import { ChipRow } from '../buttons/Chip';
import { Sheet, useOpening } from '../sheets/Sheet';
import { Tabs } from '../buttons/Tabs';
import { AppText } from '../look/texts';

const inRange: DayMark = { fill: 'tint', color: 'link' };
const quickChoices = [1, 7, 14, 30];

interface RangeSheetProps {
  scope: ReportScope;
  visible: boolean;
  close: () => void;
}

/** Lets the user choose the first and last day of a report, or a number of past days. */
export const RangeSheet = observer(({ scope, visible, close }: RangeSheetProps) => {
  const [range, setRange] = useState<DateRange>(scope.range);
  const [end, setEnd] = useState<keyof DateRange>('from');
  /** The last day that was pressed. The calendar stays at its month. */
  const [pressedDay, setPressedDay] = useState<string>();
  /**
   * Changes when the user switches between first and last day: the calendar then opens at the month of that
   * day.
   */
  const [calendarKey, setCalendarKey] = useState(0);
  const [problem, setProblem] = useState<TextKey>();
  useOpening(visible, () => {
    choose(scope.range);
    editEnd('from');
  });
  const { today } = scope;
  const isChosen = (days: number) => {
    const quick = rangeOf(days, today);
    return quick.from === range.from && quick.to === range.to;
  };

  function choose(chosen: DateRange, day?: string) {
    setRange(chosen);
    setPressedDay(day);
    setProblem(undefined);
  }
  function editEnd(wanted: keyof DateRange) {
    setEnd(wanted);
    setPressedDay(undefined);
    setCalendarKey(calendarKey + 1);
  }
  /** After the first day, selects the last one. A last day before the first one starts the range anew. */
  const chooseDay = (day: string, isTurning?: boolean) => {
    if (isTurning) return choose({ ...range, [end]: day });
    if (end === 'to' && day >= range.from) return choose({ ...range, to: day }, day);
    // If the first day is after the last one, it becomes both until the user chooses a last day.
    choose({ from: day, to: day > range.to ? day : range.to }, day);
    setEnd('to');
    announce(translations.enddate);
  };
  const apply = () => {
    const found = rangeProblem(range);
    if (found) return setProblem(found);
    scope.chooseRange(range);
    close();
  };

  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={translations.reports_duration}
      action={
        <>
          {problem && (
            <AppText role="alert" type="note" color="danger" style={{ textAlign: 'center' }}>
              {translations[problem]}
            </AppText>
          )}
          <Button text={translations.apply} onPress={apply} />
        </>
      }
    >
      <ChipRow
        options={quickChoices.map((days) => ({
          key: days,
          label: days === 1 ? translations.today : plural('range_days', days),
        }))}
        value={quickChoices.find(isChosen) ?? null}
        onPress={(days) => choose(rangeOf(days, today))}
      />
      <Tabs
        value={end}
        onChange={editEnd}
        options={[
          { key: 'from', label: `${translations.startdate}\n${dateText(range.from)}` },
          { key: 'to', label: `${translations.enddate}\n${dateText(range.to)}` },
        ]}
      />
      <Calendar
        key={calendarKey}
        value={range[end]}
        month={pressedDay}
        markOf={(day) => (range.from <= day && day <= range.to ? inRange : undefined)}
        onChange={chooseDay}
      />
    </Sheet>
  );
});
