import { englishActivity } from '@/i18n/lists/activities';
import { newEnglishChronicCondition } from '@/i18n/lists/conditions';
import { englishFluids } from '@/i18n/lists/fluids';
import { englishMeasurement } from '@/i18n/lists/measurements';
import { englishTherapy } from '@/i18n/lists/therapies';
import { newEnglishSymptoms } from '@/i18n/lists/wizardSymptoms';
import type { PlanSuggestions, SuggestedItem } from '../records/catalogueRecords';
import { pregnancyConditions } from '../records/healthRecords/condition';
import type { Id } from '../records/records';
import { pregnancyPurpose } from './planPurposes';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';

/**
 * What is suggested for a purpose or a condition: English names from the lists in `i18n`, separated by
 * commas.
 */
interface Theme {
  symptoms: string;
  measurements?: string;
  activity?: string;
  therapy?: string;
  fluids?: string;
  /** The suggested trackers, besides those that every plan uses (`usualTrackers`). */
  trackers?: TrackerKind[];
}

const general: Theme = {
  symptoms: 'Fatigue, Headache, Stress, Trouble concentrating, Back pain, Trouble falling asleep',
  measurements: 'Well Being, Energy',
  activity: 'Walking',
  therapy: 'Deep breathing',
  fluids: 'Black coffee, Green tea, Herbal tea, Fruit juice, Sparkling water',
  trackers: ['sleep', 'activity'],
};

/** The suggestions for each purpose. Purposes that are missing here use `general`. */
const byPurpose: Record<number, Theme> = {
  2: {
    ...general,
    symptoms: 'Fatigue, Daytime sleepiness, Unrefreshing sleep, Brain fog, Lack of motivation',
  },
  3: {
    symptoms: 'Low mood, Anxiety, Mood swings, Irritability, Lack of motivation, Racing thoughts',
    measurements: 'Well Being, Stress Level',
    activity: 'Walking',
    therapy: 'Gratitude practice, Journaling',
    trackers: ['sleep', 'activity', 'diary'],
  },
  4: {
    symptoms:
      'Stress, Feeling overwhelmed, Racing thoughts, Muscle tension, Headache, Trouble falling asleep',
    measurements: 'Stress Level, Resting Heart Rate',
    activity: 'Walking',
    therapy: 'Deep breathing, Meditation',
    trackers: ['sleep', 'therapy', 'diary'],
  },
  5: {
    symptoms:
      'Trouble falling asleep, Waking up at night, Waking up too early, Daytime sleepiness, Snoring, Restless legs',
    measurements: 'Energy',
    therapy: 'Meditation, Warm bath',
    fluids: 'Chamomile tea, Herbal tea, Black coffee, Black tea, Red wine',
    trackers: ['sleep', 'therapy'],
  },
  6: {
    symptoms: 'Food cravings, Fatigue, Stress, Bloating, Knee pain',
    measurements: 'Weight, Waist Circumference, Body Fat',
    activity: 'Walking, Bicycling',
    trackers: ['nutrition', 'activity', 'sleep'],
  },
  7: {
    symptoms: 'Muscle pain, Fatigue, Joint pain, Muscle cramps, Back pain',
    measurements: 'Weight, Muscle Mass, Grip Strength',
    activity: 'Bicycling, Swimming',
    therapy: 'Stretching',
    trackers: ['activity', 'nutrition', 'sleep'],
  },
  8: {
    ...general,
    symptoms: 'Low sex drive, Fatigue, Muscle weakness, Mood swings, Night sweats, Hot flashes',
  },
  [pregnancyPurpose]: {
    symptoms: 'Nausea, Fatigue, Heartburn, Back pain, Swollen ankles, Frequent urination',
    measurements: 'Weight, Blood pressure',
    activity: 'Walking',
    trackers: ['nutrition', 'sleep', 'activity'],
  },
};

/** The suggestions for the conditions under each heading. Headings that are missing here use `general`. */
const byConditionHeading: Record<string, Theme> = {
  'Heart and circulation': {
    symptoms: 'Palpitations, Shortness of breath, Dizziness, Chest tightness, Swollen ankles, Fatigue',
    measurements: 'Blood pressure, Resting Heart Rate, Weight',
    activity: 'Walking',
    trackers: ['activity', 'sleep'],
  },
  'Lungs and breathing': {
    symptoms: 'Shortness of breath, Cough, Wheezing, Chest tightness, Fatigue',
    measurements: 'Peak expiratory flow rate (PEFR), Oxygen Saturation',
    therapy: 'Pursed-lip breathing',
    trackers: ['weather', 'activity'],
  },
  Digestion: {
    symptoms: 'Abdominal pain, Bloating, Diarrhea, Constipation, Nausea, Heartburn, Gas',
    measurements: 'Well Being, Weight',
    fluids: 'Peppermint tea, Fennel tea, Ginger tea, Black coffee, Sparkling water',
    trackers: ['stool', 'nutrition'],
  },
  'Diabetes, hormones and metabolism': {
    symptoms: 'Fatigue, Increased thirst, Frequent urination, Dizziness, Blurred vision, Mood swings',
    measurements: 'Blood Glucose, Weight, Blood pressure',
    activity: 'Walking',
    trackers: ['nutrition', 'activity'],
  },
  'Brain and nerves': {
    symptoms: 'Headache, Fatigue, Dizziness, Brain fog, Sensitivity to light, Numbness, Nausea',
    measurements: 'Well Being',
    trackers: ['sleep', 'weather', 'factor'],
  },
  'Mental health': { ...byPurpose[3], measurements: 'Well Being, Anxiety Level' },
  Sleep: byPurpose[5],
  'Bones, joints and muscles': {
    symptoms: 'Joint pain, Back pain, Morning stiffness, Swollen joints, Muscle tension, Fatigue',
    measurements: 'Pain',
    activity: 'Walking, Swimming',
    therapy: 'Heat pack, Stretching',
    trackers: ['activity', 'therapy', 'weather'],
  },
  'Skin and hair': {
    symptoms: 'Itching, Rash, Dry skin, Hives, Stress',
    trackers: ['factor', 'nutrition', 'weather'],
  },
  'Allergies and immune system': {
    symptoms: 'Sneezing, Runny nose, Itchy eyes, Hives, Fatigue, Joint pain',
    trackers: ['weather', 'nutrition', 'factor'],
  },
  'Kidneys and bladder': {
    symptoms: 'Frequent urination, Urinating at night, Burning when urinating, Swollen ankles, Fatigue',
    measurements: 'Blood pressure, Weight',
    trackers: ['stool'],
  },
  "Women's health": {
    symptoms: 'Period pain, Heavy periods, Bloating, Mood swings, Hot flashes, Fatigue',
    trackers: ['cycle', 'sleep'],
  },
  "Men's health": { symptoms: 'Frequent urination, Urinating at night, Low sex drive, Fatigue' },
  Blood: {
    symptoms: 'Fatigue, Bruises, Dizziness, Shortness of breath, Cold hands',
    measurements: 'Hemoglobin',
  },
  Cancer: {
    symptoms: 'Fatigue, Nausea, Loss of appetite, Numbness, Trouble concentrating, Anxiety',
    measurements: 'Well Being, Weight',
    trackers: ['nutrition', 'sleep', 'diary'],
  },
};

const thyroid: Theme = {
  symptoms: 'Fatigue, Cold hands, Hair loss, Constipation, Dry skin, Brain fog',
  measurements: 'TSH (Thyroid), Weight, Resting Heart Rate',
  activity: 'Walking',
  trackers: ['sleep', 'activity'],
};
const fastThyroid: Theme = {
  ...thyroid,
  symptoms: 'Palpitations, Tremor, Irritability, Anxiety, Trouble falling asleep, Fatigue',
};

const epilepsy: Theme = {
  symptoms: 'Seizure, Headache, Fatigue, Dizziness, Trouble concentrating, Low mood',
  measurements: 'Well Being',
  trackers: ['sleep', 'factor'],
};

const rheumatism: Theme = {
  symptoms: 'Fatigue, Joint pain, Muscle pain, Rash, Dry eyes, Cold hands',
  measurements: 'Pain, Well Being',
  trackers: ['sleep', 'weather', 'factor'],
};

const exhaustion: Theme = {
  symptoms:
    'Exhaustion after activity, Fatigue, Unrefreshing sleep, Brain fog, Dizziness on standing up, Muscle pain',
  measurements: 'Energy, Resting Heart Rate',
  trackers: ['sleep', 'activity'],
};

const feverish: Theme = {
  symptoms: 'Sore throat, Fever, Headache, Runny nose, Cough, Fatigue',
  measurements: 'Body Temperature',
  trackers: ['sleep'],
};

/** Fresh injuries and inflamed joints should be cooled, and not stretched. */
const injury: Theme = {
  ...byConditionHeading['Bones, joints and muscles'],
  activity: 'Walking',
  therapy: 'Ice pack',
};

/** The suggestions for conditions that differ from the others under their heading, by the condition's id. */
const byCondition: Record<number, Theme> = {
  // Raynaud's phenomenon
  20: { symptoms: 'Cold hands, Numbness, Tingling, Stress', trackers: ['weather', 'factor'] },
  70: thyroid,
  71: fastThyroid,
  72: thyroid,
  73: fastThyroid,
  // Overweight
  75: byPurpose[6],
  // Gout
  77: injury,
  // Low testosterone
  82: byPurpose[8],
  // Too little vitamin D, and too little vitamin B12
  83: {
    symptoms: 'Fatigue, Muscle weakness, Muscle pain, Muscle cramps, Back pain',
    measurements: 'Vitamin D',
    trackers: ['nutrition', 'activity'],
  },
  84: {
    symptoms: 'Fatigue, Tingling, Numbness, Dizziness, Loss of balance, Forgetfulness',
    measurements: 'Vitamin B12, Hemoglobin',
    trackers: ['nutrition', 'sleep'],
  },
  91: epilepsy,
  // Sciatica, and restless legs
  102: byConditionHeading['Bones, joints and muscles'],
  106: byPurpose[5],
  // Lupus, Sjögren's syndrome, scleroderma and vasculitis
  198: rheumatism,
  199: rheumatism,
  200: rheumatism,
  201: rheumatism,
  // Chronic fatigue syndrome, and long COVID
  205: exhaustion,
  209: exhaustion,
  // Colds, flu, COVID-19, mononucleosis and tonsillitis
  206: feverish,
  207: feverish,
  208: feverish,
  213: feverish,
  265: feverish,
  // Menopause
  237: {
    ...byConditionHeading["Women's health"],
    symptoms: 'Hot flashes, Night sweats, Irregular periods, Waking up at night, Mood swings, Low sex drive',
  },
  ...Object.fromEntries(pregnancyConditions.map((id) => [id, byPurpose[pregnancyPurpose]])),
  // New joints, broken bones, sprains, whiplash and torn ligaments
  302: injury,
  304: injury,
  305: injury,
  306: injury,
  307: injury,
};

const usualTrackers: TrackerKind[] = ['medication', 'symptom', 'measurement', 'fluid', 'mood'];
const listSymptoms = () => newEnglishSymptoms().flatMap((group) => group.data);

/** Returns the rows with these names, in the order of the names. */
function findByNames<Row extends { name: string }>(names: readonly string[], rows: readonly Row[]): Row[] {
  return names.flatMap((name) => rows.find((row) => row.name === name) ?? []);
}

/** Returns only the fields that a suggestion needs. */
const toSuggestedItem = <Row extends SuggestedItem>({
  id,
  name,
  unit,
  icon_unicode,
}: Row): SuggestedItem => ({
  ...(id === undefined ? {} : { id }),
  ...(unit === undefined ? {} : { unit }),
  name,
  icon_unicode: icon_unicode ?? '',
  icon_type: icon_unicode ? 1 : null,
});

/** Returns the English heading under which the condition stands. */
const conditionHeadingOf = (conditionId: Id | undefined): string | undefined =>
  newEnglishChronicCondition().find(({ data }) => data.some(({ id }) => id === conditionId))?.title;

/**
 * Returns the subjects of a plan for these conditions, each once: the headings of the conditions, or the
 * purpose "pregnancy" for all conditions that are a pregnancy.
 */
export const findPlanSubjects = (conditionIds: readonly Id[]): (string | number)[] => [
  ...new Set(
    conditionIds.flatMap((id) =>
      pregnancyConditions.includes(Number(id)) ? pregnancyPurpose : (conditionHeadingOf(id) ?? []),
    ),
  ),
];

/**
 * Merges lists of names by taking the first name of each list, then the second ones, and so on. So the most
 * important names of all lists come first. Each name is there once.
 */
export function interleaveNames(lists: readonly string[]): string[] {
  const nameLists = lists.map((list) => list.split(', '));
  const longest = Math.max(0, ...nameLists.map(({ length }) => length));
  const inTurn = Array.from({ length: longest }, (_, place) =>
    nameLists.flatMap((names) => names[place] ?? []),
  );
  return [...new Set(inTurn.flat())];
}

/** Returns the suggestions for the conditions, or those for the purpose if there are no conditions. */
function themesOf(purpose: number, conditionIds: readonly Id[]): Theme[] {
  const themes = conditionIds.flatMap((id) => {
    const group = conditionHeadingOf(id);
    return byCondition[id] ?? (group ? (byConditionHeading[group] ?? general) : []);
  });
  return themes.length > 0 ? [...new Set(themes)] : [byPurpose[purpose] ?? general];
}

/**
 * Returns what people with these conditions commonly track, or people with this purpose if there are no
 * conditions.
 */
export function findCommonItems(purpose: number, conditionIds: readonly Id[] = []): PlanSuggestions {
  const themes = themesOf(purpose, conditionIds);
  const namesOf = (
    list: 'symptoms' | 'measurements' | 'activity' | 'therapy' | 'fluids',
    fallback?: string,
  ) => {
    const names = themes.flatMap((theme) => theme[list] ?? []);
    return interleaveNames(names.length > 0 ? names : [fallback ?? []].flat());
  };
  const trackers = new Set([...usualTrackers, ...themes.flatMap((theme) => theme.trackers ?? [])]);
  return {
    trackers: [...trackers].map((kind) => trackerOfKind(kind).id),
    symptoms: findByNames(namesOf('symptoms'), listSymptoms()).map(toSuggestedItem),
    measurements: findByNames(namesOf('measurements'), englishMeasurement()).map(toSuggestedItem),
    activity: findByNames(namesOf('activity', general.activity), englishActivity()).map(toSuggestedItem),
    therapy: findByNames(namesOf('therapy', general.therapy), englishTherapy()).map(toSuggestedItem),
    fluids: findByNames(namesOf('fluids', general.fluids), englishFluids()).map(toSuggestedItem),
  };
}
