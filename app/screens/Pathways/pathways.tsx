import { Tile } from '@/components/look/Tile';
import type { Navigation } from '@/components/pages/navigation';
import { ExercisePicture } from '@/components/pictures/ExercisePicture';
import { PlanPicture } from '@/components/pictures/PlanPicture';
import { PromptPicture } from '@/components/pictures/PromptPicture';
import { SoundPicture } from '@/components/pictures/SoundPicture';
import { assessmentById } from '@/domain/catalogues/assessments';
import { displayName } from '@/domain/catalogues/displayName';
import { exerciseGroupOf } from '@/domain/catalogues/exerciseGroups';
import { findExercise, exerciseTitle } from '@/domain/catalogues/exercises/library';
import { listPrompts } from '@/domain/catalogues/prompts';
import { soundKinds, soundscapes, type SoundKind } from '@/domain/catalogues/soundscapes';
import { planStoreKey } from '@/domain/records/storedRecords';
import translations, { type TextKey } from '@/i18n/translations';
import { groupName } from '@/screens/Exercises/groups';
import { aboutText, findShortName } from '@/screens/Questionnaire/assessmentTexts';
import { record, records } from '@/store/records';
import type { Pathway } from './PathwayCard';

interface PathwayKind {
  title: TextKey;
  /** The name for a single card of the kind. */
  single: TextKey;
  cards: Pathway[];
  openAll: () => void;
}

const maxPlans = 8;

/** Returns the first four words with "..." behind them; undefined for an empty text. */
function firstWordsOf(text = ''): string | undefined {
  const words = text.split(/\s+/).filter(Boolean);
  return words.length > 0 ? `${words.slice(0, 4).join(' ')}...` : undefined;
}

/** Returns cards for the plans with the most users, from the cached list of the store. */
const createStorePlanCards = ({ navigate }: Navigation): Pathway[] =>
  [...(record(planStoreKey) ?? [])]
    .sort((a, b) => Number(b.count) - Number(a.count))
    .slice(0, maxPlans)
    .map(({ id, stack_id, img, name, desc }) => ({
      key: String(id),
      name: displayName(name ?? ''),
      note: firstWordsOf(desc),
      picture: <PlanPicture picture={img} style={{ width: '100%', height: '100%' }} />,
      open: () => navigate('CarePlanStore', { id: stack_id }),
    }));

/** Returns the card that replaces the plans as long as the store's list was never loaded. */
const createStoreCard = ({ navigate }: Navigation): Pathway => ({
  key: 'store',
  name: translations.Store_Beta,
  picture: <Tile emoji="🗂️" size={64} />,
  open: () => navigate('CarePlanStore'),
});

/** In the order of the cards: the sounds that people look for at night come first. */
const shownSoundKinds: readonly SoundKind[] = [7, 2, 3, 5, 4, 1, 6];

/** Returns a card for the first sound of each kind. */
const createSoundCards = ({ navigate }: Navigation): Pathway[] =>
  shownSoundKinds
    .map((kind) => soundscapes.find((sound) => sound.category_id === kind)!)
    .map((sound) => ({
      key: String(sound.id),
      name: translations[sound.name],
      note: translations[soundKinds[sound.category_id - 1]],
      picture: <SoundPicture sound={sound} size={64} />,
      open: () => navigate('SoundScapes', { id: sound.id, index: sound.category_id }),
    }));

/** Short questionnaires about common questions. */
const shownAssessments = [21, 3, 5, 17, 9, 22, 20, 33].map((id) => assessmentById(id)!);

const createAssessmentCards = ({ navigate }: Navigation): Pathway[] =>
  shownAssessments.map((assessment) => ({
    key: assessment.slot,
    name: displayName(assessment.title),
    note: aboutText(assessment),
    letters: findShortName(assessment),
    open: () => navigate('Questionnaire', { isNormal: true, id: assessment.id }),
  }));

const maxPrompts = 12;

/** Returns cards for the first built-in prompts. The user's own have no picture. */
const createPromptCards = ({ navigate }: Navigation): Pathway[] =>
  listPrompts(records)
    .flatMap(({ key, name, label, subLabel }) =>
      name
        ? [
            {
              key,
              name: label,
              note: subLabel,
              picture: <PromptPicture name={name} size={64} />,
              open: () => navigate('Prompts', { id: key }),
            },
          ]
        : [],
    )
    .slice(0, maxPrompts);

/** Exercises from every group. */
const shownExercises = [502, 304, 103, 401, 602, 201, 801, 705, 904, 508, 306, 605];

const createExerciseCards = ({ navigate }: Navigation): Pathway[] =>
  shownExercises.map((id) => {
    const row = findExercise(id)!;
    return {
      key: String(id),
      name: exerciseTitle(row),
      note: groupName(exerciseGroupOf(row)),
      picture: <ExercisePicture of={[row.poses[1]]} tool={row.tool} width={92} />,
      open: () => navigate('ExerciseDetails', { id }),
    };
  });

/** Returns the single card for the library of medications and supplements. */
const createMedicalLibraryCards = ({ navigate }: Navigation): Pathway[] => [
  {
    key: 'library',
    name: translations.pathway_library,
    note: translations.pathway_library_note,
    picture: <Tile emoji="💊" tracker="adherence" size={64} />,
    open: () => navigate('DrugSupplements'),
  },
];

/** Returns the kinds of pathways in the order of the page, each with its cards. */
export function listPathwayKinds(navigation: Navigation): PathwayKind[] {
  const { navigate } = navigation;
  const planCards = createStorePlanCards(navigation);
  return [
    {
      title: 'Store_Beta',
      single: 'item_plan',
      cards: planCards.length > 0 ? planCards : [createStoreCard(navigation)],
      openAll: () => navigate('CarePlanStore'),
    },
    {
      title: 'store_tab_soundscapes',
      single: 'pathway_sound',
      cards: createSoundCards(navigation),
      openAll: () => navigate('SoundScapes'),
    },
    {
      title: 'assesment',
      single: 'pathway_assessment',
      cards: createAssessmentCards(navigation),
      openAll: () => navigate('Questionnaire', { isNormal: true }),
    },
    {
      title: 'promptLabel',
      single: 'pathway_prompt',
      cards: createPromptCards(navigation),
      openAll: () => navigate('Prompts'),
    },
    {
      title: 'exerciselibrary',
      single: 'pathway_exercise',
      cards: createExerciseCards(navigation),
      openAll: () => navigate('ExerciseLibrary'),
    },
    {
      title: 'medical_library',
      single: 'medical_library',
      cards: createMedicalLibraryCards(navigation),
      openAll: () => navigate('DrugSupplements'),
    },
  ];
}
