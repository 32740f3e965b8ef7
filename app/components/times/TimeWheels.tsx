import { turnWheel, type TimeLimits } from '@/domain/basics/timePicker';
import { dayPeriods, isDayPeriodFirst, shortClockText, uses24Hours } from '@/i18n/clock';
import translations from '@/i18n/translations';
import { Wheel, Wheels } from './Wheel';

interface TimeWheelsProps extends TimeLimits {
  /** The wheels change the time in whole minutes and keep the date. */
  value: Date;
  /**
   * Called with the new time. `rejected` is the time that the user has turned to, if the limits don't
   * allow it.
   */
  onChange: (time: Date, rejected?: Date) => void;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Wheels for a time of day, in the phone's 12- or 24-hour format. */
export function TimeWheels({ value, onChange, minimum, maximum }: TimeWheelsProps) {
  const turn = (part: { hour?: number; minute?: number }) => {
    const time = turnWheel(value, part, { minimum, maximum });
    const isTaken = part.hour === undefined || time.getHours() === part.hour;
    onChange(time, isTaken ? undefined : turnWheel(value, part, {}));
  };
  const hour = value.getHours();
  const half = hour < 12 ? 0 : 1;
  const minutes = (
    <Wheel
      loops
      label={translations.wheel_minutes}
      count={60}
      textOf={twoDigits}
      value={value.getMinutes()}
      onChange={(minute) => turn({ minute })}
    />
  );
  if (uses24Hours()) {
    return (
      <Wheels narrow>
        <Wheel
          loops
          label={translations.wheel_hours}
          count={24}
          textOf={twoDigits}
          value={hour}
          onChange={(row) => turn({ hour: row })}
        />
        {minutes}
      </Wheels>
    );
  }
  const halves = dayPeriods();
  const halfWheel = (
    <Wheel
      label={translations.wheel_half}
      count={2}
      textOf={(row) => halves[row]}
      value={half}
      onChange={(row) => turn({ hour: (hour % 12) + 12 * row })}
    />
  );
  return (
    <Wheels narrow>
      {isDayPeriodFirst() && halfWheel}
      <Wheel
        loops
        label={translations.wheel_hours}
        // 24 rows, so that turning from 11 AM leads to 12 PM.
        count={24}
        textOf={(row) => String(row % 12 || 12)}
        accessibilityTextOf={(row) => shortClockText(`${row}:00`)}
        value={hour}
        onChange={(row) => turn({ hour: row })}
      />
      {minutes}
      {!isDayPeriodFirst() && halfWheel}
    </Wheels>
  );
}
