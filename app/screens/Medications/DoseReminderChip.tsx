import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Chip } from '@/components/buttons/Chip';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { dayOf, isInNight, parseTime } from '@/domain/basics/dates';
import type { DoseTime } from '@/domain/reminders/doseTimes';
import { doseToTake } from '@/domain/reminders/reminderTexts';
import type { AdherenceItem } from '@/domain/records/records';
import { clockText } from '@/i18n/clock';
import { capitalize } from '@/i18n/dates';
import translations, { fill } from '@/i18n/translations';
import { relativeTimeOnPage } from '@/i18n/relativeTimes';
import type { MedicationStep } from './MedicationStep';

/**
 * Returns when the reminder is due, with the day unless the reminder, the dose and the check-in (`now`)
 * are on the same one. A dose taken at night always gets the day if it is due by day: at 00:15, "8:00
 * AM" might be read as that of the day before.
 */
function reminderTimeText(due: string, taken: string, now: string): string {
  const isOfOneDay = [taken, now].every((time) => dayOf(time) === dayOf(due));
  const isTimeEnough = isOfOneDay && (!isInNight(taken) || isInNight(due));
  return isTimeEnough ? clockText(parseTime(due)) : relativeTimeOnPage(parseTime(due), parseTime(now));
}

/** "For 12:30 PM", "For yesterday, 10:00 PM", "An extra one". Old entries have no due time, and use the time of the dose. */
export function doseReminderText(dose: Partial<AdherenceItem>, now: string): string {
  if (!dose.reminder_id) return translations.dose_extra;
  const taken = String(dose.date_time);
  return fill(translations.dose_for, { time: reminderTimeText(dose.reminder_time ?? taken, taken, now) });
}

/**
 * Shows for which reminder a dose is, and lets the user choose another. Hidden if there is none to
 * choose.
 */
export const DoseReminderChip = observer(function DoseReminderChip({
  step,
  line,
}: {
  step: MedicationStep;
  line: ItemLine;
}) {
  const [isOpen, setOpen] = useState(false);
  const dose = step.entries[line.place];
  const choices = step.findReminderChoices(line);
  if (choices.length === 0) return null;
  const label = doseReminderText(dose, step.now);
  const choose = (time?: DoseTime) => {
    setOpen(false);
    step.chooseReminder(line, time);
  };
  return (
    <>
      <Chip
        role="button"
        label={label}
        name={`${label}. ${translations.dose_which_time}`}
        onPress={() => setOpen(true)}
      />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={translations.dose_which_time} flush>
        <View role="radiogroup" aria-label={translations.dose_which_time}>
          {choices.map((time) => (
            <Row
              key={`${time.reminder.reminder_id} ${time.time}`}
              name={capitalize(reminderTimeText(time.time, String(dose.date_time), step.now))}
              state={doseToTake(time.reminder)}
              choice={time.isNamed}
              onPress={() => choose(time)}
            />
          ))}
          <Row name={translations.dose_extra} choice={!dose.reminder_id} onPress={() => choose()} />
        </View>
      </Sheet>
    </>
  );
});
