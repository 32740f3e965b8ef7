import type { UserSettingsRecord } from './settings';
import { sameId } from '../basics/same';

/** The switches that early versions of the app kept on the phone alone. */
// prettier-ignore
const earlySwitches: (keyof UserSettingsRecord)[] = [
  'showMyCareTeam', 'showMyReminder', 'showMyCarePlans', 'showImmunity', 'showAppointment', 'showConditions',
  'showGoals', 'showMedicine', 'showDiary', 'showNutrition', 'showActivity', 'showTherapy', 'showFactor',
  'showQuestion', 'showCycle', 'showFluidTracker', 'showSymptom', 'showMeasurement', 'showWeather', 'weatherSync',
  'showPharmacy', 'showMedicationLibrary', 'showWeight', 'showSleep', 'showSleepTracker', 'showStoolTracker',
  'rateApp', 'shareApp', 'showCalConsumed', 'showCalBurned', 'showSystolic', 'showDiSystolic', 'showEnergy',
  'showPain', 'showMood', 'showAttention', 'showMemory', 'showExerciseLibrary',
];

type EarlyRecord = UserSettingsRecord & { user_id?: number | string };

/**
 * Takes the person's switches out of what an early version stored: one record for each user of the phone, or, in
 * the oldest form, a single record, which knew no drinks.
 */
export function takeEarlySwitches(
  stored: EarlyRecord[] | EarlyRecord,
  userId: number,
): { switches: UserSettingsRecord | null; left: EarlyRecord[] } {
  const pick = (record: EarlyRecord, names: (keyof UserSettingsRecord)[]) =>
    Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]]));
  if (!Array.isArray(stored)) {
    return {
      switches: pick(
        stored,
        earlySwitches.filter((name) => name !== 'showFluidTracker'),
      ),
      left: [],
    };
  }
  const own = stored.filter((record) => sameId(record.user_id, userId)).at(-1);
  return { switches: own ? pick(own, earlySwitches) : null, left: stored.filter((record) => record !== own) };
}
