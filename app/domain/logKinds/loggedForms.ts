/*
 * Translates each kind of logged item between the shape a request carries and the shape a cached
 * log keeps, with one pair of functions per kind. `logFromRequest` runs `kept` over every list of
 * a request, handing in the log's ids and the item's position; `requestFromLog` runs `sent` over
 * the log's lists to build the request again. An edit carries the whole log, so a field that
 * either direction leaves out is lost on the way. The pairs share no state and return new values;
 * small helpers even out missing icons, reminders, notes and the several ways of writing a time.
 */
import { dayOf } from '../dates';
import { doseAmount, doseUnit, doseUnitCode } from '../doses';
import { idAtPlace, isLocalId } from '../localIds';
import type {
  ActivityLogItem,
  AdherenceItem,
  FluidLogItem,
  Id,
  MeasurementValue,
  NutritionLogItem,
  SentActivity,
  SentAdherence,
  SentFluid,
  SentNutrition,
  SentSymptom,
  SentTherapy,
  StoolItem,
  SymptomItem,
  TherapyLogItem,
  WeatherItem,
} from '../records';
import { noMovement } from '../sharedConstants';

/** The log that an item belongs to. */
interface Holder {
  stack_id: Id;
  user_id?: Id;
  /**
   * The service's id for the log or, until there is one, the number the phone gave it. Symptoms
   * repeat it as `log_id`.
   */
  user_entry_id: Id;
}

/** One kind of item, as a request carries it and as the log keeps it. What `sent` gives, `kept` reads back. */
interface LoggedForm<Sent, Kept> {
  /**
   * `place` counts from 0 and stands in for an id where the item brings none.
   */
  kept(sent: Sent, holder: Holder, place: number): Kept;
  /**
   * Handed directly to `map`, so it must work without `this`, and a second parameter would receive
   * the list index.
   */
  sent(kept: Kept): Sent;
}

/** An item's own number. Until the service gives one, its place in the list. */
const keptId = ({ id }: { id?: Id | null }, place: number): Id => id || idAtPlace(place);
/** Only the service's numbers mean something to it. */
const sentId = ({ id }: { id?: Id | null }): Id | null => (id && !isLocalId(id) ? id : null);

interface Icons {
  icon_type?: number | string | null;
  icon_name?: string | null;
  icon_unicode?: string | null;
}
const icons = ({ icon_type, icon_name, icon_unicode }: Icons) => ({
  icon_type: icon_type ?? null,
  icon_name: icon_name ?? null,
  icon_unicode: icon_unicode ?? null,
});

interface Answer {
  reminder_id?: Id | null;
  reminder_id_index?: number | null;
}
/**
 * Uses `??` so that index 0 survives; only a missing value becomes null. `therapies.sent` relies
 * on that difference.
 */
const answer = ({ reminder_id, reminder_id_index }: Answer) => ({
  reminder_id: reminder_id ?? null,
  reminder_id_index: reminder_id_index ?? null,
});

/**
 * Missing and blank notes both give an empty string. Kinds whose request wants null instead add
 * `|| null` themselves.
 */
const trimmed = (notes: string | null | undefined): string => String(notes ?? '').trim();

/** "08:30", "08:30:00" and a full time as "08:30:00". */
function clock(time: string): string {
  // More than eight characters means a date stands in front: "2024-05-22 08:30:00" loses its first
  // eleven characters and leaves "08:30:00".
  const text = time.length > 8 ? time.slice(11) : time;
  return text.length === 5 ? `${text}:00` : text;
}

/** "08:30" and "08:30:00" on a date, or a full time as it is. */
const fullTime = (date: string | null | undefined, time: string): string =>
  time.length > 8 ? time : `${date} ${clock(time)}`;

export const doses: LoggedForm<SentAdherence, AdherenceItem> = {
  // The name comes from whichever of the two name fields is filled, and a unit that `doseUnit`
  // can't tell becomes "mg". Being in the log means the dose was taken, so `is_taken` is 1 here.
  kept: (dose, holder, place) => ({
    ...holder,
    ...answer(dose),
    id: keptId(dose, place),
    med_id: dose.med_id,
    element_id: dose.el_id,
    name: dose.med_name ?? dose.ele_name ?? '',
    dose: dose.dose,
    unit: doseUnit(dose.unit) ?? 'mg',
    is_taken: 1,
    dose_from: dose.dose_from,
    notes: dose.notes,
    date_time: dose.doseTakenTime,
  }),
  sent(dose) {
    // `med_id` decides which pair of fields carries the name; the other name goes out as null, so
    // `kept` finds the right one again. A dose without a reminder is sent with 0, unlike the other
    // kinds, which send null.
    const isDrug = dose.med_id != null;
    return {
      id: sentId(dose),
      med_id: dose.med_id,
      med_name: isDrug ? dose.name : null,
      el_id: dose.element_id,
      ele_name: isDrug ? null : dose.name,
      dose: doseAmount(dose.dose),
      unit: doseUnitCode(dose.unit) ?? 1,
      notes: trimmed(dose.notes) || null,
      dose_from: dose.dose_from,
      reminder_id: dose.reminder_id ?? 0,
      reminder_id_index: dose.reminder_id_index,
      doseTakenTime: dose.date_time!,
      isActive: true,
    };
  },
};

export const symptoms: LoggedForm<SentSymptom, SymptomItem> = {
  // Unlike most kinds, a symptom without an id gets 0 and not its place; `sentId` turns that 0
  // back into null. The start is stored twice, as `symptom_start` and as `date_time`.
  kept: (symptom, holder) => ({
    ...holder,
    ...answer(symptom),
    ...icons(symptom),
    id: symptom.id ?? 0,
    symp_id: symptom.symptom_id,
    log_id: holder.user_entry_id,
    name: symptom.name,
    scale: symptom.symptom_value,
    symptom_start: symptom.symptom_start_date,
    symptom_end: symptom.symptom_end_date,
    date_time: symptom.symptom_start_date,
    notes: symptom.notes ?? '',
  }),
  sent: (symptom) => ({
    ...answer(symptom),
    ...icons(symptom),
    id: sentId(symptom),
    symptom_id: symptom.symp_id,
    symptom_value: symptom.scale,
    name: symptom.name,
    symptom_start_date: symptom.symptom_start,
    symptom_end_date: symptom.symptom_end,
    notes: trimmed(symptom.notes),
  }),
};

/** Values of measurements keep the number of their measurement. */
export const measurements: LoggedForm<MeasurementValue, MeasurementValue> = {
  // The id stays untouched, even when it is missing: `requestFromLog` sorts values into new and
  // existing ones by whether they have an id, so a made-up one would put a new measurement among
  // the existing.
  kept: (value, { stack_id, user_id }) => ({ ...value, stack_id, user_id }),
  // An empty value or a numeric 0 goes out as the text "0". A blood pressure is an object and
  // passes as it is.
  sent: (value) => ({ ...value, is_active: 1, value: value.value || '0', notes: trimmed(value.notes) }),
};

export const activities: LoggedForm<SentActivity, ActivityLogItem> = {
  // Each time is kept both as a clock and in full. With the date 2024-05-22, "08:30" becomes
  // "08:30:00" in `timefrom` and "2024-05-22 08:30:00" in `start_time`. The end uses `date_end`,
  // so an activity may run past midnight.
  kept: (activity, holder, place) => ({
    ...holder,
    ...answer(activity),
    ...icons(activity),
    id: keptId(activity, place),
    exercise: activity.exercise ?? activity.name,
    date: activity.date,
    date_end: activity.date_end,
    timefrom: clock(activity.start_time),
    timeto: clock(activity.end_time),
    start_time: fullTime(activity.date, activity.start_time),
    end_time: fullTime(activity.date_end, activity.end_time),
    date_time: fullTime(activity.date, activity.start_time),
    calories: activity.calories,
    sets: activity.sets,
    quantity: activity.quantity ?? null,
    distance_unit: activity.distance_unit ?? null,
    notes: activity.notes ?? '',
  }),
  sent(activity) {
    // Null for an activity the service hasn't numbered. Spreading `id && …` then adds nothing, so
    // `exercise` goes out only with a numbered one.
    const id = sentId(activity);
    return {
      ...answer(activity),
      ...icons(activity),
      id,
      name: activity.exercise,
      // What an edit calls it.
      ...(id && { exercise: activity.exercise }),
      date: activity.date,
      date_end: activity.date_end,
      start_time: clock(activity.timefrom ?? activity.start_time),
      end_time: clock(activity.timeto ?? activity.end_time),
      calories: activity.calories || null,
      sets: activity.sets,
      quantity: activity.quantity,
      distance_unit: activity.distance_unit,
      notes: trimmed(activity.notes),
    };
  },
};

// prettier-ignore
const foodValues = [
  'name', 'calories', 'quantity', 'food_match', 'weight', 'protein', 'fat', 'carbohydrate', 'sugar', 'energy',
  'total_nutrients', 'nutrition_pic', 'notes', 'start_date', 'fiber', 'icon_type', 'icon_name', 'icon_unicode',
  'reminder_id_index',
] as const;

/** A food may also travel as a list of its values. */
const foodRecord = (food: SentNutrition | (string | number | null)[]): SentNutrition =>
  Array.isArray(food)
    ? (Object.fromEntries(foodValues.map((field, place) => [field, food[place]])) as unknown as SentNutrition)
    : food;

/** What both forms call by the same name. Nutrients are those of the whole amount eaten. */
const eaten = (food: Omit<SentNutrition, 'name' | 'food_match'> | NutritionLogItem) => ({
  calories: food.calories,
  protein: food.protein,
  fat: food.fat,
  carbohydrate: food.carbohydrate,
  fiber: food.fiber,
  sugar: food.sugar,
  energy: food.energy,
  quantity: food.quantity,
  weight: food.weight,
  micros: food.micros ?? null,
  total_nutrients: food.total_nutrients || 0,
  reminder_id_index: food.reminder_id_index ?? null,
  nutrition_pic: food.nutrition_pic,
  start_date: food.start_date,
});

export const foods: LoggedForm<SentNutrition | (string | number | null)[], NutritionLogItem> = {
  kept(sent, holder, place) {
    // Values in a list are matched to `foodValues` by position alone, so changing that order would
    // shift every field. The list has no id, so such a food takes its place as its number.
    const food = foodRecord(sent);
    return {
      ...holder,
      ...icons(food),
      ...eaten(food),
      id: keptId(food, place),
      food: food.name,
      foodMatch: food.food_match ?? (food as { foodMatch?: string }).foodMatch,
      notes: food.notes ?? '',
      date_time: food.start_date,
    };
  },
  // Gives a record with field names, even for a food that arrived as a list.
  sent: (food) => ({
    ...icons(food),
    ...eaten(food),
    id: sentId(food),
    name: food.food,
    food_match: food.foodMatch,
    notes: trimmed(food.notes),
  }),
};

/**
 * A therapy travels as a list: ten values, or six from a reminder, with full times, no icon, and the reminder's row
 * last.
 */
export const therapies: LoggedForm<SentTherapy, TherapyLogItem> = {
  kept(sent, holder, place) {
    // The length tells the two forms apart, which matters because position 5 holds the reminder's
    // row in the short form and the date in the long one.
    const isAnswer = sent.length <= 6;
    const [name, start, end, notes] = sent as [string, string, string, string | null];
    // The short form has no separate dates, so they are cut from its full times.
    const [date, dateEnd] = isAnswer ? [dayOf(start), dayOf(end)] : [String(sent[5]), String(sent[6])];
    // Neither form carries an id, so the number is the place counted from 1. Empty icon texts
    // become null again.
    return {
      ...holder,
      id: place + 1,
      therapy: name,
      date,
      date_end: dateEnd,
      timefrom: clock(start),
      timeto: clock(end),
      start_time: fullTime(date, start),
      end_time: fullTime(dateEnd, end),
      date_time: fullTime(date, start),
      calories: null,
      notes: notes ?? '',
      reminder_id: (sent[4] as number | null) ?? null,
      reminder_id_index: isAnswer ? ((sent[5] as number | null) ?? null) : null,
      icon_type: isAnswer ? null : sent[7],
      icon_name: isAnswer ? null : (sent[8] as string) || null,
      icon_unicode: isAnswer ? null : (sent[9] as string) || null,
    };
  },
  sent(therapy) {
    const { date, date_end, reminder_id = null, reminder_id_index = null } = therapy;
    const notes = trimmed(therapy.notes);
    // `clock` removes any date first, so the short form below can put the date in front exactly
    // once.
    const start = clock(therapy.timefrom ?? therapy.start_time);
    const end = clock(therapy.timeto ?? therapy.end_time);
    // The short form has no room for an icon and the long one none for the reminder's row, so the
    // short one is used only when there is a row, 0 included, and no `icon_unicode`. Its times go
    // out in full, as "2024-05-22 08:30:00".
    if (reminder_id_index !== null && !therapy.icon_unicode) {
      return [
        therapy.therapy,
        `${date} ${start}`,
        `${date_end} ${end}`,
        notes,
        reminder_id,
        reminder_id_index,
      ];
    }
    const icon = [therapy.icon_type ?? null, therapy.icon_name ?? '', therapy.icon_unicode ?? ''];
    // Four values, the reminder, two dates and three icon fields make ten, which `kept` recognises
    // as the long form by being more than six.
    return [therapy.therapy, start, end, notes, reminder_id, date, date_end, ...icon];
  },
};

/**
 * A missing or empty unit counts as "ml". Units that aren't in the table pass through `shortUnit`
 * unchanged.
 */
const shortUnits: Record<string, string> = {
  '': 'ml',
  'cups (c)': 'c',
  'pint (pt)': 'pt',
  'quart (qt)': 'qt',
  'gallon (gal)': 'gal',
  'pound (lbs)': 'lbs',
};
/** "gal" for "gallon (gal)", which only the pickers write out. */
export const shortUnit = (unit: string | null | undefined): string => shortUnits[unit ?? ''] ?? unit;

export const fluids: LoggedForm<SentFluid, FluidLogItem> = {
  // The request's `unit` is the log's `dose_unit`. The time stands in `start_time` alone;
  // `date_time` stays null.
  kept: (fluid, holder, place) => ({
    ...holder,
    ...answer(fluid),
    ...icons(fluid),
    id: keptId(fluid, place),
    name: fluid.name,
    dose_quant: fluid.dose_quant,
    dose_unit: fluid.unit,
    start_time: fluid.start_time,
    date_time: null,
    calories: fluid.calories ?? null,
    notes: fluid.notes ?? '',
  }),
  // Zero calories and blank notes both go out as null.
  sent: (fluid) => ({
    ...answer(fluid),
    ...icons(fluid),
    id: sentId(fluid),
    name: fluid.name,
    dose_quant: doseAmount(fluid.dose_quant),
    unit: shortUnit(fluid.dose_unit),
    start_time: fluid.start_time,
    calories: fluid.calories || null,
    notes: trimmed(fluid.notes) || null,
  }),
};

export const stools: LoggedForm<Partial<StoolItem>, StoolItem> = {
  // The holder and the id are spread after the item, so this log's ids win over those the item
  // brought along.
  kept: (stool, holder, place) =>
    ({ ...stool, ...holder, id: keptId(stool, place), date_time: null }) as StoolItem,
  // Names its fields one by one, which leaves the log's ids and `date_time` out of the request.
  sent: (stool) => ({
    id: sentId(stool),
    s_type: stool.s_type,
    // Without a movement there is no size.
    quant: stool.s_type === noMovement ? 0 : stool.quant,
    color: stool.color,
    urine_quant: String(stool.urine_quant ?? '').trim(),
    start_time: stool.start_time,
    end_time: stool.end_time,
    notes: trimmed(stool.notes),
  }),
};

/** A typed reading as a number; what is none, stays as it is. */
function reading(value: string | number): string | number {
  const text = String(value ?? '').trim();
  // Only a plain number, with a point or comma for decimals, goes through `doseAmount`: "1013,5"
  // does, while "high", "40 %" and "1,013.5" stay text. An empty reading stays empty and so isn't
  // mistaken for 0.
  return /^-?\d+([.,]\d+)?$/.test(text) ? doseAmount(text) : text;
}

export const weathers: LoggedForm<Partial<WeatherItem>, WeatherItem> = {
  kept: (weather, holder, place) =>
    ({ ...weather, ...holder, id: keptId(weather, place), date_time: null }) as WeatherItem,
  // The four readings that may be words go through `reading`; the temperature is passed on as
  // stored.
  sent: (weather) => ({
    id: sentId(weather),
    temperature: weather.temperature,
    barometric: reading(weather.barometric),
    pollen: reading(weather.pollen),
    humidity: reading(weather.humidity),
    airQuality: reading(weather.airQuality),
    location: weather.location,
    start_date: weather.start_date,
    notes: trimmed(weather.notes),
  }),
};
