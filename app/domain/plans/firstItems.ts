import { storedName } from '../catalogues/storedName';
import type { ItemRow } from '../planItems/itemForms';
import type { Id, ReminderTime } from '../records/records';
import { weekdayFlags } from '../planItems/scheduleRows';

/** A reminder for every day, at "HH:mm:ss". */
export const everyDay = (time: string, today: string): ReminderTime => ({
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

/** One after the other over the day; from the fourth on, all in the evening. */
const symptomTimes = ['10:00:00', '12:00:00', '13:00:00', '20:00:00'];

/** The chosen symptoms as items of the plan, each with a daily reminder. */
export const symptomItems = (choices: readonly SymptomChoice[], planId: Id, today: string): ItemRow[] =>
  choices.map(({ name, icon_unicode }, place) => ({
    stack_id: planId,
    name: storedName('symptom', name),
    icon_type: icon_unicode ? 1 : null,
    icon_unicode: icon_unicode || '',
    cond_id: null,
    tracker_frequency: [everyDay(symptomTimes[Math.min(place, symptomTimes.length - 1)], today)],
  }));

export const wellBeingItem = (planId: Id, times: readonly string[], today: string): ItemRow => ({
  stack_id: planId,
  // Told by this name in every language; see `displayName`.
  name: 'Well Being',
  unit: '/10',
  value: 0,
  icon_type: 1,
  icon_unicode: '1F60C',
  weekly_plan_time: times.map((time) => everyDay(time, today)),
});

const offeredTimes = ['12:00:00', '20:00:00', '15:30:00', '22:30:00', '06:00:00'];
export const mostTimes = offeredTimes.length;
export const timesAtFirst = offeredTimes.slice(0, 2);

/** The time to offer next: one that isn't among them yet. */
export const nextTime = (times: readonly string[]): string =>
  offeredTimes.find((time) => !times.includes(time)) ?? offeredTimes[0];
