import { englishActivity } from '@/i18n/lists/activities';
import { newEnglishChronicCondition } from '@/i18n/lists/conditions';
import { englishFluids } from '@/i18n/lists/fluids';
import { englishMeasurement } from '@/i18n/lists/measurements';
import { englishTherapy } from '@/i18n/lists/therapies';
import { newEnglishSymptoms } from '@/i18n/lists/wizardSymptoms';
import type { PlanSuggestions, SuggestedItem } from '../records/catalogueRecords';
import { pregnancies } from '../records/healthRecords/condition';
import type { Id } from '../records/records';
import { pregnancyPurpose } from './planPurposes';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';

/** By name, as the English lists have them, parted by commas. */
interface Theme {
  symptoms: string;
  measurements?: string;
  activity?: string;
  therapy?: string;
  fluids?: string;
  /** Besides medication, symptoms, measurements, drinks and mood, which every plan uses. */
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

/** By the code of the plan's purpose; the others are general. */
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

/** By the heading under which the condition stands; the others are general. */
const byConditionGroup: Record<string, Theme> = {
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

/** What was hurt lately, or is inflamed, wants to be cooled, and not to be stretched. */
const hurt: Theme = {
  ...byConditionGroup['Bones, joints and muscles'],
  activity: 'Walking',
  therapy: 'Ice pack',
};

/** By the number of a condition that has little in common with the others under its heading. */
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
  77: hurt,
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
  102: byConditionGroup['Bones, joints and muscles'],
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
    ...byConditionGroup["Women's health"],
    symptoms: 'Hot flashes, Night sweats, Irregular periods, Waking up at night, Mood swings, Low sex drive',
  },
  ...Object.fromEntries(pregnancies.map((id) => [id, byPurpose[pregnancyPurpose]])),
  // New joints, broken bones, sprains, whiplash and torn ligaments
  302: hurt,
  304: hurt,
  305: hurt,
  306: hurt,
  307: hurt,
};

const always: TrackerKind[] = ['medication', 'symptom', 'measurement', 'fluid', 'mood'];
const bothers = () => newEnglishSymptoms().flatMap((group) => group.data);

/** The rows that have these names, in the order of the names. */
function named<Row extends { name: string }>(names: readonly string[], rows: readonly Row[]): Row[] {
  return names.flatMap((name) => rows.find((row) => row.name === name) ?? []);
}

const withIcon = <Row extends SuggestedItem>({ id, name, unit, icon_unicode }: Row): SuggestedItem => ({
  ...(id === undefined ? {} : { id }),
  ...(unit === undefined ? {} : { unit }),
  name,
  icon_unicode: icon_unicode ?? '',
  icon_type: icon_unicode ? 1 : null,
});

/** The English heading under which a condition stands. */
const conditionGroup = (conditionId: Id | undefined): string | undefined =>
  newEnglishChronicCondition().find(({ data }) => data.some(({ id }) => id === conditionId))?.title;

/** What a plan for these conditions is about, each once: their headings, and the purpose that pregnancies share. */
export const subjectsOf = (conditionIds: readonly Id[]): (string | number)[] => [
  ...new Set(
    conditionIds.flatMap((id) =>
      pregnancies.includes(Number(id)) ? pregnancyPurpose : (conditionGroup(id) ?? []),
    ),
  ),
];

/** The names of all lists in turn, each once: what matters most for any of them comes first. */
export function namesInTurn(lists: readonly string[]): string[] {
  const parted = lists.map((list) => list.split(', '));
  const longest = Math.max(0, ...parted.map(({ length }) => length));
  const inTurn = Array.from({ length: longest }, (_, place) => parted.flatMap((names) => names[place] ?? []));
  return [...new Set(inTurn.flat())];
}

function themesOf(purpose: number, conditionIds: readonly Id[]): Theme[] {
  const themes = conditionIds.flatMap((id) => {
    const group = conditionGroup(id);
    return byCondition[id] ?? (group ? (byConditionGroup[group] ?? general) : []);
  });
  return themes.length > 0 ? [...new Set(themes)] : [byPurpose[purpose] ?? general];
}

/** What people with this purpose or these conditions commonly track. */
export function commonItems(purpose: number, conditionIds: readonly Id[] = []): PlanSuggestions {
  const themes = themesOf(purpose, conditionIds);
  const namesOf = (list: 'symptoms' | 'measurements' | 'activity' | 'therapy' | 'fluids', usual?: string) => {
    const own = themes.flatMap((theme) => theme[list] ?? []);
    return namesInTurn(own.length > 0 ? own : [usual ?? []].flat());
  };
  const trackers = new Set([...always, ...themes.flatMap((theme) => theme.trackers ?? [])]);
  return {
    trackers: [...trackers].map((kind) => trackerOfKind(kind).id),
    symptoms: named(namesOf('symptoms'), bothers()).map(withIcon),
    measurements: named(namesOf('measurements'), englishMeasurement()).map(withIcon),
    activity: named(namesOf('activity', general.activity), englishActivity()).map(withIcon),
    therapy: named(namesOf('therapy', general.therapy), englishTherapy()).map(withIcon),
    fluids: named(namesOf('fluids', general.fluids), englishFluids()).map(withIcon),
  };
}
