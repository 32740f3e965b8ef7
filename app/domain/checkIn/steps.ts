import { decode } from 'html-entities';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { dayOf } from '../dates';
import { displayName } from '../displayName';
import { doseAmount } from '../doses';
import type { Factor, Id } from '../records';
import { noMovement } from '../sharedConstants';
import { trackerById, trackerOfKind, trackers, type Tracker, type TrackerKind } from '../trackers';
import type { ShortcutScreen } from '../waysIn/voiceShortcuts';
import { shownReading } from '../weatherReadings';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';
import { isOfOwnDay, timeOfEntry } from './entryDays';

/** What a summary must know about the person. */
interface Say {
  /** A time of day as the phone shows it. */
  clock(time: string): string;
  /** A day as the phone shows it. */
  day(day: string): string;
  /** Temperatures are logged in Celsius and read in the person's own degrees. */
  isCelsius: boolean;
}

interface StepRules<Kind extends TrackerKind> {
  /** Counted when the step is shown. */
  event?: string;
  /** The voice shortcut that opens it. */
  shortcut?: ShortcutScreen;
  /** Asked while nothing is entered. */
  question: TextKey;
  /** The factor categories that are chosen together with an entry. */
  factors?: readonly Id[];
  /** Whether the entry says something; without it, every entry does. One that says nothing is not logged. */
  hasContent?(entry: CheckInEntry<Kind>): boolean;
  /** The row shows a tick, not a count: there is one entry at most. */
  ticks?: true;
  /** What was entered, in words. */
  line(entries: readonly CheckInEntry<Kind>[], say: Say): string;
}

type AllRules = { [Kind in TrackerKind]: StepRules<Kind> };

const list = (parts: readonly (string | false | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');
const namesOf = (factors: readonly Factor[] = []): string =>
  list(factors.map(({ name }) => displayName(name)));

/** Neither empty nor zero: "Yes" and -2 are values too. */
function isValue(value: unknown): boolean {
  if (typeof value === 'object' && value) return Object.values(value).some(isValue);
  const text = String(value ?? '').trim();
  return text !== '' && Number(text.replace(',', '.')) !== 0;
}

const stoolSizes = ['stool_size_1', 'stool_size_2', 'stool_size_3'] as const;
const sleepStages = ['asleep_from', 'inbed_from', 'deep_from', 'core_from', 'rem_from'] as const;
const moods = [
  'terrible',
  'factor_meh',
  'factor_fine',
  'factor_skin_good',
  'factor_digestion_great',
] as const;

/** "Great" for 9 and 10, "Terrible" for 1 and 2. */
export const moodWord = (value: number): string =>
  translations[moods[Math.min(Math.max(Math.ceil(value / 2), 1), 5) - 1]];

/** "Small" for 1. */
export const stoolSize = (quant: number): string => translations[stoolSizes[quant - 1] ?? 'stool_size_3'];

/** "Type 3", as people count the seven forms, or "No movement". */
export const stoolType = (s_type: number): string =>
  s_type === noMovement ? translations.stool_type_label_8 : `${translations.stool_type_1} ${s_type - 1}`;

/** "21.5 °C" as the person reads it. */
export const degrees = (celsius: string | number, { isCelsius }: Pick<Say, 'isCelsius'>): string =>
  `${doseAmount(shownReading('temperature', celsius, isCelsius))} ${isCelsius ? '°C' : '°F'}`;

/** What distinguishes one step of the check-in from another; all else about it stands among the trackers. */
const rules: AllRules = {
  medication: {
    shortcut: 'AdheranceMenu',
    question: 'checkin_ask_medication',
    line: (doses) => list(doses.map(({ name }) => displayName(name))),
  },
  symptom: {
    shortcut: 'SymptomMenu',
    question: 'checkin_ask_symptom',
    line: (symptoms) =>
      list(
        symptoms.map(({ name, scale }) => (scale < 0 ? displayName(name) : `${displayName(name)} ${scale}`)),
      ),
  },
  activity: {
    shortcut: 'JournalActivity',
    question: 'checkin_ask_activity',
    line: (activities) => list(activities.map(({ exercise }) => displayName(exercise))),
  },
  therapy: {
    shortcut: 'JournalTherapy',
    question: 'checkin_ask_therapy',
    line: (therapies) => list(therapies.map(({ therapy }) => displayName(therapy))),
  },
  stool: {
    event: 's_stool',
    shortcut: 'Stool',
    question: 'checkin_ask_stool',
    factors: [24, 104],
    hasContent: ({ s_type }) => s_type > 0,
    line: (stools, { clock }) =>
      list(
        stools.map(({ s_type, quant, start_time }) => {
          const type = stoolType(s_type);
          const what =
            s_type === noMovement ? type : fill(translations.stool_sized, { size: stoolSize(quant), type });
          return `${what} ${translations.at} ${clock(start_time)}`;
        }),
      ),
  },
  weather: {
    event: 's_weather',
    shortcut: 'WeatherTracker',
    question: 'checkin_ask_weather',
    factors: [13, 14],
    hasContent: ({ temperature, barometric, humidity, pollen, airQuality, factors = [], notes }) =>
      [temperature, barometric, humidity, pollen, airQuality, notes].some(
        (value) => value != null && value !== '',
      ) || factors.length > 0,
    line: (weathers, say) =>
      list(
        weathers.map(({ location, temperature, barometric, humidity, pollen, airQuality }) => {
          const readings = list([
            temperature !== '' && degrees(temperature, say),
            barometric !== '' && `${barometric} inHg`,
            humidity !== '' && `${humidity}% ${translations.factor_humidity}`,
            pollen !== '' && `${pollen} grains/m3`,
            airQuality !== '' && `${airQuality} AQI/ppm`,
          ]);
          return [location, readings].filter(Boolean).join(': ');
        }),
      ),
  },
  mood: {
    event: 's_mood',
    shortcut: 'Mood',
    question: 'rate_mood',
    factors: [100, 101],
    hasContent: ({ value }) => value > 0,
    line: ([mood]) => list([`${moodWord(mood.value)} ${mood.value}/10`, namesOf(mood.factors)]),
  },
  nutrition: {
    shortcut: 'JournalNutrition',
    question: 'checkin_ask_nutrition',
    line: (foods) => list(foods.map(({ food }) => displayName(food))),
  },
  fluid: {
    shortcut: 'JournalFluid',
    question: 'checkin_ask_fluid',
    line: (fluids) => list(fluids.map(({ name }) => displayName(name))),
  },
  factor: {
    shortcut: 'Factors',
    question: 'checkin_ask_factor',
    line: (factors) => namesOf(factors),
  },
  measurement: {
    shortcut: 'VitalsMenu',
    question: 'checkin_ask_measurement',
    line: (values) => list(values.filter(({ value }) => isValue(value)).map(({ name }) => displayName(name))),
  },
  assessment: {
    question: 'checkin_ask_assessment',
    ticks: true,
    line: (scores) => list(scores.map(({ name }) => displayName(name))),
  },
  sleep: {
    shortcut: 'Sleep',
    question: 'sleep_duration',
    factors: [16],
    ticks: true,
    hasContent: ({ value }) => value > 0,
    line: ([sleep], { clock }) => {
      const stage = translations[sleepStages[Number(sleep.sleep_type ?? 0)] ?? 'rem_from'];
      return list([
        `${stage}: ${clock(sleep.start_time)} – ${clock(sleep.end_time)}`,
        namesOf(sleep.factors),
      ]);
    },
  },
  cycle: {
    question: 'checkin_ask_cycle',
    factors: [4, 8, 15, 103],
    ticks: true,
    hasContent: ({ notes, factors = [] }) => Boolean(notes) || factors.length > 0,
    line: ([cycle]) => cycle.notes || namesOf(cycle.factors),
  },
  diary: {
    shortcut: 'JournalDaily',
    question: 'checkin_ask_diary',
    factors: [99],
    ticks: true,
    hasContent: ({ msg, diaryTitle, picture_url, factors = [] }) =>
      Boolean(msg || diaryTitle || picture_url) || factors.length > 0,
    line: ([diary]) => diary.diaryTitle || plainText(diary.msg) || namesOf(diary.factors),
  },
};

/** The words of a diary entry, which may be HTML. */
export const plainText = (html: string): string =>
  decode(html.replace(/<[^>]*(>|$)/g, ' '))
    .replace(/\s+/g, ' ')
    .trim();

/** A step of the check-in: a tracker, with what the check-in must know of it. */
export type CheckInStep<Kind extends TrackerKind = TrackerKind> = Tracker & { kind: Kind } & StepRules<Kind>;

/** The kinds in the order in which their entries find a log. */
export const stepKinds = Object.keys(rules) as TrackerKind[];

export const stepOf = <Kind extends TrackerKind>(kind: Kind): CheckInStep<Kind> =>
  ({ ...trackerOfKind(kind), ...rules[kind] }) as unknown as CheckInStep<Kind>;

/** The fifteen steps. */
const checkInSteps: readonly CheckInStep[] = trackers.map(({ kind }) => stepOf(kind));

/** The trackers that the person uses, in their order. One whose screen isn't there is left out. */
export const stepsInUse = (
  order: readonly { id: number }[],
  isUsed: (tracker: Tracker) => boolean,
  hasScreen: (route: string) => boolean,
): CheckInStep[] =>
  order
    .map(({ id }) => trackerById(id))
    .filter((tracker) => tracker !== undefined)
    .filter((tracker) => isUsed(tracker) && hasScreen(tracker.route))
    .map(({ kind }) => stepOf(kind));

/** The step before (-1) or after (1) another one. One that is not in the list counts as the first. */
export function neighbour(
  steps: readonly CheckInStep[],
  kind: TrackerKind,
  direction: 1 | -1,
): CheckInStep | undefined {
  const place = Math.max(
    0,
    steps.findIndex((step) => step.kind === kind),
  );
  return steps[place + direction];
}

/** What a step's screen is opened with, from the check-in. */
export interface StepParams {
  /** It belongs to the open check-in, and the way back leads there. */
  inCheckIn?: boolean;
  /** The entry to show first. */
  scrollIndex?: number;
}

export const stepRoute = ({ route }: CheckInStep, scrollIndex = 0): { name: string; params: StepParams } => ({
  name: route,
  params: { inCheckIn: true, scrollIndex },
});

/** The step's entries that say something. */
export function contentOf<Kind extends TrackerKind>(
  checkIn: Pick<CheckIn, 'entries'>,
  kind: Kind,
): CheckInEntry<Kind>[] {
  const { hasContent } = rules[kind] as StepRules<Kind>;
  return entriesOf(checkIn, kind).filter((entry) => hasContent?.(entry) ?? true);
}

/** The factors of all steps, each once. Those of the mood stay with it. */
function factorsOf(checkIn: Pick<CheckIn, 'entries'>): Factor[] {
  const chosen = stepKinds
    .filter((kind) => kind !== 'mood')
    .flatMap((kind) => contentOf(checkIn, kind).flatMap((entry) => entry.factors ?? []));
  return onceEach([...entriesOf(checkIn, 'factor'), ...chosen]);
}

/** A log names a factor once. */
export function onceEach(factors: readonly Factor[]): Factor[] {
  const ids = new Set<Id>();
  return factors.filter(({ id }) => id == null || (!ids.has(id) && ids.add(id)));
}

/** Those chosen for the day's meals stand among the loose ones. */
export const isOfMeal = ({ category_id }: Factor): boolean => Number(category_id) === 102;
const mealFactors = (checkIn: Pick<CheckIn, 'entries'>): Factor[] =>
  entriesOf(checkIn, 'factor').filter(isOfMeal);

/** What a step's row says at its right: how much was entered, or that something was. */
export function badgeOf(checkIn: CheckIn, { kind, ticks }: CheckInStep): number | 'tick' | undefined {
  if (kind === 'factor') return factorsOf(checkIn).length || undefined;
  const content = contentOf(checkIn, kind);
  if (kind === 'measurement') {
    return (
      content.filter((entry) => isValue((entry as CheckInEntry<'measurement'>).value)).length || undefined
    );
  }
  if (kind === 'nutrition' && content.length === 0 && mealFactors(checkIn).length > 0) return 'tick';
  if (content.length === 0) return undefined;
  return ticks ? 'tick' : content.length;
}

/** The entries in words. Those that go into the journal of another day than the check-in's say which. */
function entriesLine(
  checkIn: CheckIn,
  { kind, line }: CheckInStep,
  content: readonly CheckInEntry[],
  say: Say,
) {
  const dayOfLog = (entry: CheckInEntry) =>
    isOfOwnDay(checkIn, kind, entry) ? '' : dayOf(timeOfEntry(kind, entry));
  const days = [...new Set(content.map(dayOfLog))].sort();
  return days
    .map((day) => {
      const words = line(content.filter((entry) => dayOfLog(entry) === day) as never, say);
      return day ? `${say.day(day)}: ${words}` : words;
    })
    .join(' · ');
}

/** What a step's row says below its name. */
export function lineOf(checkIn: CheckIn, step: CheckInStep, say: Say): string {
  const content = step.kind === 'factor' ? factorsOf(checkIn) : contentOf(checkIn, step.kind);
  const withMeals = step.kind === 'nutrition' && namesOf(mealFactors(checkIn));
  const said = [
    entriesLine(checkIn, step, content, say),
    withMeals && `${translations.jfactor}: ${withMeals}`,
  ];
  return list(said) || translations[step.question];
}

/** Whether there is anything to post. */
export const hasEntries = (checkIn: CheckIn): boolean =>
  checkInSteps.some((step) => badgeOf(checkIn, step) !== undefined);

/** How it is counted that somebody logged factors for their meals, but no food. */
const factorsOnly = 100;

/** What was entered, for counting how the check-in is used: {"1-diary": 1, "2-factor": 3, …}. */
export const countsOf = (checkIn: CheckIn): Record<string, number> =>
  Object.fromEntries(
    checkInSteps.map((step) => {
      const badge = badgeOf(checkIn, step);
      const ticked = step.kind === 'nutrition' ? factorsOnly : 1;
      const count = badge === 'tick' ? ticked : (badge ?? 0);
      return [`${step.id}-${step.kind}`, step.kind === 'measurement' ? Math.min(count, 1) : count];
    }),
  );
