import { timeOf } from './dates';
import { noSleep } from './logs';
import type {
  ActivityLogItem,
  CycleRecord,
  FluidLogItem,
  LogEntry,
  MoodRecord,
  NutritionLogItem,
  SleepRecord,
  StoolItem,
  TherapyLogItem,
  WeatherItem,
} from './records';

/** The meal that a time of day belongs to: breakfast until noon, then lunch, dinner, and a late snack from eight. */
export function mealSlot(time: string): 1 | 2 | 3 | 4 {
  const hour = timeOf(time).getHours();
  if (hour < 12) return 1;
  if (hour < 16) return 2;
  return hour < 20 ? 3 : 4;
}

const lasting = (now: string) => {
  const [date, clock] = now.split(' ');
  return { date, date_end: date, timefrom: clock, timeto: clock, start_time: now, end_time: now, notes: '' };
};

type Diary = Required<Pick<LogEntry, 'msg' | 'diaryTitle' | 'diaryDate' | 'picture_url' | 'picture_caption'>>;

interface EmptyEntries {
  diary: Diary;
  mood: MoodRecord;
  sleep: SleepRecord;
  stool: StoolItem;
  weather: WeatherItem;
  cycle: Pick<CycleRecord, 'start_date' | 'notes'>;
  nutrition: NutritionLogItem;
  fluid: FluidLogItem;
  activity: ActivityLogItem;
  therapy: TherapyLogItem;
}

const entries: { [Kind in keyof EmptyEntries]: (now: string) => EmptyEntries[Kind] } = {
  diary: (now) => ({ msg: '', diaryTitle: '', diaryDate: now, picture_url: '', picture_caption: '' }),
  mood: (now) => ({ value: 0, moodNotes: '', moodDate: now }),
  sleep: noSleep,
  // No form chosen yet.
  stool: (now) => ({
    s_type: 0,
    quant: 1,
    color: 1,
    urine_quant: '',
    notes: '',
    start_time: now,
    end_time: now,
  }),
  weather: (now) => ({
    temperature: '',
    barometric: '',
    pollen: '',
    humidity: '',
    airQuality: '',
    location: '',
    notes: '',
    start_date: now,
  }),
  cycle: () => ({ start_date: null, notes: '' }),
  nutrition: (now) => ({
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
    weight: mealSlot(now),
    total_nutrients: 0,
    nutrition_pic: null,
    notes: '',
    start_date: now,
  }),
  fluid: (now) => ({ name: '', dose_quant: 0, dose_unit: '', calories: '', notes: '', start_time: now }),
  activity: (now) => ({
    exercise: '',
    ...lasting(now),
    calories: '',
    sets: [],
    quantity: null,
    distance_unit: null,
  }),
  therapy: (now) => ({ therapy: '', ...lasting(now), calories: null }),
};

/** What a tracker starts with when nothing is logged yet, at "YYYY-MM-DD HH:mm:ss". */
export const emptyEntry = <Kind extends keyof EmptyEntries>(kind: Kind, now: string): EmptyEntries[Kind] =>
  entries[kind](now);
