/**
 * The flag of each screen's button that adds a voice shortcut, by the screen's name. There are two sets
 * of these flags: whether the screen offers the button, and whether the user has kept it or dismissed
 * it. A permanent button can't be dismissed, so it only has the first flag.
 */
const buttons: Record<string, { flag: ButtonFlag; isPermanent?: true }> = {
  JournalActivity: { flag: 'activityScreen' },
  JournalTherapy: { flag: 'therapyScreen' },
  JournalFluid: { flag: 'fluidScreen' },
  Fluid: { flag: 'fluidScreen', isPermanent: true },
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
  Goals: { flag: 'goalsScreen', isPermanent: true },
  Conditions: { flag: 'conditionsScreen', isPermanent: true },
  Immunity: { flag: 'immunityScreen', isPermanent: true },
  Medication: { flag: 'medicationScreen', isPermanent: true },
  Exercise: { flag: 'exerciseScreen', isPermanent: true },
};

// prettier-ignore
const dismissibleFlags = [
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

type ButtonFlag = (typeof dismissibleFlags)[number] | (typeof otherFlags)[number];
export type ButtonFlags = Partial<Record<ButtonFlag, boolean>>;

const allOn = (flags: readonly ButtonFlag[]): ButtonFlags =>
  Object.fromEntries(flags.map((flag) => [flag, true]));

/** Returns the initial flags for `withButtonOffered`: all screens offer their button. */
export const initiallyOffered = (): ButtonFlags => allOn([...dismissibleFlags, ...otherFlags]);
/** Returns the initial flags for `withButtonKept`: no button is dismissed. */
export const initiallyKept = (): ButtonFlags => allOn(dismissibleFlags);

/** Returns the name of a screen's flag. */
export const shortcutFlag = (screen: string): ButtonFlag | undefined => buttons[screen]?.flag;

/**
 * Sets whether a screen offers its button that adds a voice shortcut. Returns the changed copy of the
 * flags, or null if the screen has no such button. Screens with the same flag change together.
 */
export const withButtonOffered = (
  flags: ButtonFlags,
  screen: string,
  isOffered: boolean,
): ButtonFlags | null => {
  const button = buttons[screen];
  return button ? { ...flags, [button.flag]: isOffered } : null;
};
/**
 * Sets whether the user has kept a screen's button that adds a voice shortcut, or dismissed it. Returns
 * the changed copy of the flags, or null if the screen has no such button, or a permanent one.
 */
export const withButtonKept = (flags: ButtonFlags, screen: string, isKept: boolean): ButtonFlags | null =>
  buttons[screen]?.isPermanent ? null : withButtonOffered(flags, screen, isKept);
