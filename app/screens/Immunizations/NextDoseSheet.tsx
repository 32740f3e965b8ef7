import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { addDays, dayText, parseTime, timeText } from '@/domain/basics/dates';
import translations from '@/i18n/translations';

interface NextDoseSheetProps {
  visible: boolean;
  /** "YYYY-MM-DD HH:mm:ss" */
  time?: string | null;
  close: () => void;
  /** Called with null to remove the reminder. */
  onChange: (time: string | null) => void;
}

/** Asks on which day and at which time the reminder of the next dose should ring. */
export function NextDoseSheet({ visible, time, close, onChange }: NextDoseSheetProps) {
  const changeTime = (chosen: string | null) => {
    close();
    onChange(chosen);
  };
  return (
    <DateTimeSheet
      dayFirst
      visible={visible}
      text={translations.immunity_next_dose}
      date={time ? parseTime(time) : parseTime(`${addDays(dayText(), 1)} 09:00:00`)}
      minimumDate={new Date()}
      close={close}
      onComplete={(chosen) => changeTime(`${timeText(chosen).slice(0, 16)}:00`)}
      onRemove={time ? () => changeTime(null) : undefined}
    />
  );
}
