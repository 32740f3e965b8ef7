/** Each screen's flag for its button, by the name that the screen gives; `asksOnce` has no flag for being closed. */
const buttons: Record<string, { flag: ButtonFlag; asksOnce?: true }> = {
  JournalActivity: { flag: 'activityScreen' },
  JournalTherapy: { flag: 'therapyScreen' },
  JournalFluid: { flag: 'fluidScreen' },
  Fluid: { flag: 'fluidScreen', asksOnce: true },
  JournalNutrition: { flag: 'nutritionScreen' },
  AdheranceMenu: { flag: 'adheranceScreen' },
  VitalsMenu: { flag: 'measurementScreen' },
  Mood: { flag: 'moodScreen' },
  MoodTracker: { flag: 'moodScreen' },
  WeatherTracker: { flag: 'weatherScreen' },
  SymptomMenu: { flag: 'symptomScreen' },
  JournalDaily: { flag: 'diaryScreen' },
  Factors: { flag: 'factorScreen' },
  Sleep: { flag: 'sleepScreen' },
  Stool: { flag: 'stoolScreen' },
  Cycle: { flag: 'cycleScreen' },
  CarePlan: { flag: 'carePlanScreen' },
  Reports: { flag: 'reportsScreen' },
  'Labs&Reprts': { flag: 'labsReportScreen' },
  Appointments: { flag: 'appointmentScreen' },
  Reminders: { flag: 'remindersScreen' },
  CareTeam: { flag: 'careTeamScreen' },
  Dependents: { flag: 'dependentScreen' },
  Pharmacy: { flag: 'pharmacyScreen' },
  Goals: { flag: 'goalsScreen', asksOnce: true },
  Conditions: { flag: 'conditionsScreen', asksOnce: true },
  Immunity: { flag: 'immunityScreen', asksOnce: true },
  Medication: { flag: 'medicationScreen', asksOnce: true },
  Exercise: { flag: 'exerciseScreen', asksOnce: true },
};

// prettier-ignore
const closable = [
  'diaryScreen', 'adheranceScreen', 'symptomScreen', 'measurementScreen', 'moodScreen', 'weatherScreen',
  'activityScreen', 'therapyScreen', 'fluidScreen', 'nutritionScreen', 'factorScreen', 'sleepScreen', 'stoolScreen',
  'cycleScreen', 'carePlanScreen', 'reportsScreen', 'labsReportScreen', 'appointmentScreen', 'careTeamScreen',
  'dependentScreen', 'pharmacyScreen',
] as const;
const others = [
  'goalsScreen',
  'conditionsScreen',
  'immunityScreen',
  'medicationScreen',
  'exerciseScreen',
  'remindersScreen',
] as const;

type ButtonFlag = (typeof closable)[number] | (typeof others)[number];
export type ButtonFlags = Partial<Record<ButtonFlag, boolean>>;

const allOn = (flags: readonly ButtonFlag[]): ButtonFlags =>
  Object.fromEntries(flags.map((flag) => [flag, true]));

/** Every screen still offers its button. */
export const offeredAtFirst = (): ButtonFlags => allOn([...closable, ...others]);
/** Nobody has closed one yet. */
export const openAtFirst = (): ButtonFlags => allOn(closable);

/** The name of a screen's flags. */
export const shortcutFlag = (screen: string): ButtonFlag | undefined => buttons[screen]?.flag;

/** The flags with the screen's one changed; nothing for a screen that has no such flag. */
export const withOffered = (flags: ButtonFlags, screen: string, isOn: boolean): ButtonFlags | null => {
  const button = buttons[screen];
  return button ? { ...flags, [button.flag]: isOn } : null;
};
export const withOpen = (flags: ButtonFlags, screen: string, isOn: boolean): ButtonFlags | null =>
  buttons[screen]?.asksOnce ? null : withOffered(flags, screen, isOn);
