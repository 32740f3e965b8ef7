import type { UserSettingsRecord } from './settings';
import { sameId } from '../basics/same';

/** The settings that early versions of the app stored only on the phone. */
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
 * Splits what early versions stored, a record for each user of the phone, into the user's settings and
 * the records of the others (`left`). `switches` is null if there are none of this user. The oldest
 * versions stored a single record: it counts as this user's, except for its switch for drinks.
 */
export function splitEarlySwitches(
  stored: EarlyRecord[] | EarlyRecord,
  userId: number,
): { switches: UserSettingsRecord | null; left: EarlyRecord[] } {
  const pickFields = (record: EarlyRecord, names: (keyof UserSettingsRecord)[]) =>
    Object.fromEntries(names.filter((name) => name in record).map((name) => [name, record[name]]));
  if (!Array.isArray(stored)) {
    return {
      switches: pickFields(
        stored,
        earlySwitches.filter((name) => name !== 'showFluidTracker'),
      ),
      left: [],
    };
  }
  const userRecord = stored.filter((record) => sameId(record.user_id, userId)).at(-1);
  return {
    switches: userRecord ? pickFields(userRecord, earlySwitches) : null,
    left: stored.filter((record) => record !== userRecord),
  };
}
