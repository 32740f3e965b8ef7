/**
 * The flags for the buttons with which screens offer to add a voice shortcut, by the screen's name. A
 * button with `asksOnce` can't be dismissed: it only has a flag for being offered.
 */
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
const otherFlags = [
  'goalsScreen',
  'conditionsScreen',
  'immunityScreen',
  'medicationScreen',
  'exerciseScreen',
  'remindersScreen',
] as const;

type ButtonFlag = (typeof closable)[number] | (typeof otherFlags)[number];
export type ButtonFlags = Partial<Record<ButtonFlag, boolean>>;

const allOn = (flags: readonly ButtonFlag[]): ButtonFlags =>
  Object.fromEntries(flags.map((flag) => [flag, true]));

/** Returns the first flags for offering the buttons: all screens do. */
export const initiallyOffered = (): ButtonFlags => allOn([...closable, ...otherFlags]);
/** Returns the first flags for dismissing the buttons: none is dismissed. */
export const initiallyOpen = (): ButtonFlags => allOn(closable);

/** Returns the name of a screen's flag. */
export const shortcutFlag = (screen: string): ButtonFlag | undefined => buttons[screen]?.flag;

/** Changes whether a screen offers its button. Returns null if the screen has none. */
export const withButtonOffered = (
  flags: ButtonFlags,
  screen: string,
  isOffered: boolean,
): ButtonFlags | null => {
  const button = buttons[screen];
  return button ? { ...flags, [button.flag]: isOffered } : null;
};
/** Changes whether a button stays open, or was dismissed. Returns null if it can't be dismissed. */
export const withButtonOpen = (flags: ButtonFlags, screen: string, isOpen: boolean): ButtonFlags | null =>
  buttons[screen]?.asksOnce ? null : withButtonOffered(flags, screen, isOpen);
