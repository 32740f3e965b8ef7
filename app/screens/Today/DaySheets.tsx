import { observer } from 'mobx-react';
import { Button } from '@/components/Button';
import { Calendar } from '@/components/Calendar';
import { ChipRow } from '@/components/Chip';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import translations from '@/i18n/translations';
import { ReminderValue } from '@/screens/Reminders/NotificationHandlerValue';
import type { TodayDay } from './TodayDay';
import type { ValueEntry } from './ValueEntry';

/** Asks for the value of a symptom or a measurement. */
export const ValueSheet = observer(({ entry }: { entry: ValueEntry }) => (
  <Sheet
    visible={entry.isOpen}
    onClose={entry.close}
    title={entry.name}
    action={<Button text={translations.save} onPress={entry.save} />}
  >
    <ReminderValue
      measure={entry.measure}
      name={entry.name}
      unit={entry.reminder?.unit ?? ''}
      entered={entry.entered}
      problem={entry.problem ? translations[entry.problem] : undefined}
      onChange={entry.enter}
      onSubmit={entry.save}
    />
    {!!entry.lastTime && <AppText type="note">{entry.lastTime}</AppText>}
  </Sheet>
));

const snoozeChoices = [5, 10, 15, 20, 25, 30];

export const SnoozeSheet = observer(({ day }: { day: TodayDay }) => (
  <Sheet
    visible={day.snoozing !== null}
    onClose={() => day.askForSnooze(null)}
    title={translations.snooze_modal_label}
  >
    <ChipRow
      wrap
      label={translations.snooze_modal_label}
      options={snoozeChoices.map((key) => ({ key, label: `${key} ${translations.min}` }))}
      value={snoozeChoices[0]}
      onPress={day.snooze}
    />
  </Sheet>
));

/** Any day, for those that no swipe reaches. */
export const CalendarSheet = observer(({ day }: { day: TodayDay }) => (
  <Sheet
    visible={day.isCalendarOpen}
    onClose={() => day.setCalendarOpen(false)}
    label={translations.today_choose_day}
    action={<Button kind="quiet" text={translations.select_today} onPress={day.goToToday} />}
  >
    <Calendar value={day.day} onChange={day.choose} />
  </Sheet>
));
