import { dayOf, timeOf } from '../dates';
import { noSleep } from './logs';
import type { MeasurementValue } from '../records';
import type { LogEntries } from './index';

/** The meal that a time of day belongs to: breakfast until noon, then lunch, dinner, and a late snack from eight. */
function mealSlot(time: string): 1 | 2 | 3 | 4 {
  const hour = timeOf(time).getHours();
  if (hour < 12) return 1;
  if (hour < 16) return 2;
  return hour < 20 ? 3 : 4;
}

/** What activities and therapies have in common: they begin and end. */
function beginAndEnd(time: string) {
  const [date, clock] = time.split(' ');
  return { date, date_end: date, timefrom: clock, timeto: clock, start_time: time, end_time: time };
}

const measurement = (time: string): MeasurementValue => ({
  is_active: 1,
  name: '',
  value: '0',
  unit: '',
  start_time: time,
  notes: '',
});

/** What each kind of entry says while nothing is entered, at "YYYY-MM-DD HH:mm:ss". */
export const emptyEntries: { [Kind in keyof LogEntries]: (time: string) => LogEntries[Kind] } = {
  medication: (time) => ({
    med_id: null,
    element_id: null,
    name: '',
    dose: 1,
    unit: 'mg',
    is_taken: 1,
    dose_from: null,
    notes: null,
    date_time: time,
  }),
  symptom: (time) => ({
    symp_id: 0,
    log_id: 0,
    name: '',
    scale: 0,
    symptom_start: time,
    symptom_end: time,
    notes: '',
  }),
  measurement,
  vital: () => ({ name: '', value: 0 }),
  assessment: (time) => ({ ...measurement(time), unit: 'score' }),
  activity: (time) => ({
    exercise: '',
    ...beginAndEnd(time),
    notes: '',
    calories: '',
    sets: [],
    quantity: null,
    distance_unit: null,
  }),
  nutrition: (time) => ({
    food: '',
    calories: '0',
    protein: '0',
    fat: '0',
    carbohydrate: '0',
    fiber: '0',
    sugar: '0',
    energy: '0',
    quantity: '0',
    foodMatch: '0',
    weight: mealSlot(time),
    total_nutrients: 0,
    nutrition_pic: null,
    notes: '',
    start_date: time,
  }),
  therapy: (time) => ({ therapy: '', ...beginAndEnd(time), notes: '', calories: null }),
  fluid: (time) => ({ name: '', dose_quant: 0, dose_unit: '', calories: '', notes: '', start_time: time }),
  stool: (time) => ({
    // No form chosen yet.
    s_type: 0,
    quant: 1,
    color: 1,
    urine_quant: '',
    notes: '',
    start_time: time,
    end_time: time,
  }),
  weather: (time) => ({
    temperature: '',
    barometric: '',
    pollen: '',
    humidity: '',
    airQuality: '',
    location: '',
    notes: '',
    start_date: time,
  }),
  factor: (time) => ({ name: '', date_time: time, date: dayOf(time) }),
  mood: (time) => ({ value: 0, moodNotes: '', moodDate: time }),
  // Asleep, until somebody says otherwise.
  sleep: (time) => noSleep(time, 0),
  cycle: () => ({ stack_id: 0, cycle: 0, period: 0, track: 0, start_date: null, notes: '' }),
  diary: (time) => ({ msg: '', diaryTitle: '', diaryDate: time, picture_url: '', picture_caption: '' }),
};
