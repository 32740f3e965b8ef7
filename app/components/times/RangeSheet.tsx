import { observer } from 'mobx-react';
import { useState } from 'react';
import { problemOf, rangeOf, type DateRange } from '@/domain/basics/dateRange';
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

/** Asks for the first and the last day, or for the last few. */
export const RangeSheet = observer(({ scope, visible, close }: RangeSheetProps) => {
  const [range, setRange] = useState<DateRange>(scope.range);
  const [end, setEnd] = useState<keyof DateRange>('from');
  /** The last day that was touched: the calendar stays at its month. */
  const [touched, setTouched] = useState<string>();
  /** Whoever turns to one of the two days finds the calendar at its month. */
  const [turns, setTurns] = useState(0);
  const [problem, setProblem] = useState<TextKey>();
  useOpening(visible, () => {
    choose(scope.range);
    turnTo('from');
  });
  const { today } = scope;
  const isChosen = (days: number) => {
    const quick = rangeOf(days, today);
    return quick.from === range.from && quick.to === range.to;
  };

  function choose(chosen: DateRange, day?: string) {
    setRange(chosen);
    setTouched(day);
    setProblem(undefined);
  }
  function turnTo(wanted: keyof DateRange) {
    setEnd(wanted);
    setTouched(undefined);
    setTurns(turns + 1);
  }
  /** After the first day comes the last one. Touched before the first one, it begins anew: that was a slip. */
  const chooseDay = (day: string, isTurning?: boolean) => {
    if (isTurning) return choose({ ...range, [end]: day });
    if (end === 'to' && day >= range.from) return choose({ ...range, to: day }, day);
    // A first day behind the last one is both, until the last one is touched.
    choose({ from: day, to: day > range.to ? day : range.to }, day);
    setEnd('to');
    announce(translations.enddate);
  };
  const apply = () => {
    const found = problemOf(range);
    if (found) return setProblem(found);
    scope.choose(range);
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
        onChange={turnTo}
        options={[
          { key: 'from', label: `${translations.startdate}\n${dateText(range.from)}` },
          { key: 'to', label: `${translations.enddate}\n${dateText(range.to)}` },
        ]}
      />
      <Calendar
        key={turns}
        value={range[end]}
        month={touched}
        markOf={(day) => (range.from <= day && day <= range.to ? inRange : undefined)}
        onChange={chooseDay}
      />
    </Sheet>
  );
});
