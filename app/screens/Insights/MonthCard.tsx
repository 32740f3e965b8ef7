import { useState } from 'react';
import { Card } from '@/components/look/Card';
import { MonthHeader, MonthWheels } from '@/components/times/Calendar';
import { addMonths } from '@/domain/basics/dates';

interface MonthCardProps {
  /** The first day of the month. */
  month: string;
  minimum: string;
  maximum: string;
  show: (month: string) => void;
}

/** Shows the month, and lets the user choose another one. */
export function MonthCard({ month, minimum, maximum, show }: MonthCardProps) {
  const [isChoosingMonth, setChoosingMonth] = useState(false);
  const move = (step: 1 | -1) => show(addMonths(month, step));
  return (
    <Card>
      <MonthHeader {...{ month, minimum, maximum, isChoosingMonth, setChoosingMonth, move }} />
      {isChoosingMonth && <MonthWheels {...{ month, minimum, maximum }} onChange={show} />}
    </Card>
  );
}
