import { useState } from 'react';
import { Card } from '@/components/look/Card';
import { MonthHeader, MonthWheels } from '@/components/times/Calendar';
import { monthAfter } from '@/domain/basics/dates';

interface MonthCardProps {
  /** Its first day. */
  month: string;
  minimum: string;
  maximum: string;
  show: (month: string) => void;
}

/** Which month is looked at, and the way to others. */
export function MonthCard({ month, minimum, maximum, show }: MonthCardProps) {
  const [isChoosingMonth, setChoosingMonth] = useState(false);
  const move = (step: 1 | -1) => show(monthAfter(month, step));
  return (
    <Card>
      <MonthHeader {...{ month, minimum, maximum, isChoosingMonth, setChoosingMonth, move }} />
      {isChoosingMonth && <MonthWheels {...{ month, minimum, maximum }} onChange={show} />}
    </Card>
  );
}
