import { storedName } from '../catalogues/storedName';
import type { ItemRow } from '../planItems/itemForms';
import type { Id, ReminderTime } from '../records/records';
import { weekdayFlags } from '../planItems/scheduleRows';

/** Returns a reminder time that is due every day from `today` on. `time` is "HH:mm:ss". */
export const createDailyTime = (time: string, today: string): ReminderTime => ({
  ...weekdayFlags(() => true),
  plan_time: time,
  reminder_date: null,
  days_count: 0,
  week_count: 0,
  start_date: today,
  end_date: null,
  on_mobile: 1,
});

export interface SymptomChoice {
  name: string;
  icon_unicode?: string | null;
}

/** The hours of the first symptoms. All further ones share the last hour. */
const symptomTimes = ['10:00:00', '12:00:00', '13:00:00', '20:00:00'];

/** Returns items for the symptoms that the user has chosen in the first steps, each with a daily reminder. */
export const createSymptomItems = (choices: readonly SymptomChoice[], planId: Id, today: string): ItemRow[] =>
  choices.map(({ name, icon_unicode }, place) => ({
    stack_id: planId,
    name: storedName('symptom', name),
    icon_type: icon_unicode ? 1 : null,
    icon_unicode: icon_unicode || '',
    cond_id: null,
    tracker_frequency: [createDailyTime(symptomTimes[Math.min(place, symptomTimes.length - 1)], today)],
  }));

/** Returns the measurement "Well Being", with a daily reminder at each of these times. */
export const createWellBeingItem = (planId: Id, times: readonly string[], today: string): ItemRow => ({
  stack_id: planId,
  // Stored by this name in every language: `displayName` translates it.
  name: 'Well Being',
  unit: '/10',
  value: 0,
  icon_type: 1,
  icon_unicode: '1F60C',
  weekly_plan_time: times.map((time) => createDailyTime(time, today)),
});

const wellBeingTimes = ['12:00:00', '20:00:00', '15:30:00', '22:30:00', '06:00:00'];
export const maxWellBeingTimes = wellBeingTimes.length;
export const initialWellBeingTimes = wellBeingTimes.slice(0, 2);

/** Returns a time for the next well-being reminder that isn't in `times` yet. */
export const findUnusedTime = (times: readonly string[]): string =>
  wellBeingTimes.find((time) => !times.includes(time)) ?? wellBeingTimes[0];
