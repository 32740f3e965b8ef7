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
import { aboutText, shortForm } from '@/screens/Questionnaire/words';
import { record, records } from '@/store/records';
import type { Pathway } from './PathwayCard';

interface PathwayKind {
  title: TextKey;
  /** One of them. */
  single: TextKey;
  cards: Pathway[];
  openAll: () => void;
}

const mostPlans = 8;

/** Enough to be curious. */
function beginning(text = ''): string | undefined {
  const words = text.split(/\s+/).filter(Boolean);
  return words.length > 0 ? `${words.slice(0, 4).join(' ')}...` : undefined;
}

/** Those that most people have started, as far as the phone knows the store. */
const plans = ({ navigate }: Navigation): Pathway[] =>
  [...(record(planStoreKey) ?? [])]
    .sort((one, other) => Number(other.count) - Number(one.count))
    .slice(0, mostPlans)
    .map(({ id, stack_id, img, name, desc }) => ({
      key: String(id),
      name: displayName(name ?? ''),
      note: beginning(desc),
      picture: <PlanPicture picture={img} style={{ width: '100%', height: '100%' }} />,
      open: () => navigate('CarePlanStore', { id: stack_id }),
    }));

/** Before the first connection. */
const store = ({ navigate }: Navigation): Pathway => ({
  key: 'store',
  name: translations.Store_Beta,
  picture: <Tile emoji="🗂️" size={64} />,
  open: () => navigate('CarePlanStore'),
});

/** What people look for at night first. */
const chosenKinds: readonly SoundKind[] = [7, 2, 3, 5, 4, 1, 6];

const sounds = ({ navigate }: Navigation): Pathway[] =>
  chosenKinds
    .map((kind) => soundscapes.find((sound) => sound.category_id === kind)!)
    .map(({ id, name, category_id: kind }) => ({
      key: String(id),
      name: translations[name],
      note: translations[soundKinds[kind - 1]],
      picture: <SoundPicture kind={kind} size={64} />,
      open: () => navigate('SoundScapes', { id, index: kind }),
    }));

/** Short ones, about what many ask themselves. */
const chosenAssessments = [21, 3, 5, 17, 9, 22, 20, 33].map((id) => assessmentById(id)!);

const assessments = ({ navigate }: Navigation): Pathway[] =>
  chosenAssessments.map((one) => ({
    key: one.slot,
    name: displayName(one.title),
    note: aboutText(one),
    letters: shortForm(one),
    open: () => navigate('Questionnaire', { isNormal: true, id: one.id }),
  }));

const mostPrompts = 12;

const prompts = ({ navigate }: Navigation): Pathway[] =>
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
    .slice(0, mostPrompts);

/** From every group, and for everybody the same. */
const chosenExercises = [502, 304, 103, 401, 602, 201, 801, 705, 904, 508, 306, 605];

const exercises = ({ navigate }: Navigation): Pathway[] =>
  chosenExercises.map((id) => {
    const row = findExercise(id)!;
    return {
      key: String(id),
      name: exerciseTitle(row),
      note: groupName(exerciseGroupOf(row)),
      picture: <ExercisePicture of={[row.poses[1]]} tool={row.tool} width={92} />,
      open: () => navigate('ExerciseDetails', { id }),
    };
  });

const library = ({ navigate }: Navigation): Pathway[] => [
  {
    key: 'library',
    name: translations.pathway_library,
    note: translations.pathway_library_note,
    picture: <Tile emoji="💊" tracker="adherence" size={64} />,
    open: () => navigate('DrugSupplements'),
  },
];

/** The kinds in their order, each with what it has to offer. */
export function pathways(navigation: Navigation): PathwayKind[] {
  const { navigate } = navigation;
  const known = plans(navigation);
  return [
    {
      title: 'Store_Beta',
      single: 'item_plan',
      cards: known.length > 0 ? known : [store(navigation)],
      openAll: () => navigate('CarePlanStore'),
    },
    {
      title: 'store_tab_soundscapes',
      single: 'pathway_sound',
      cards: sounds(navigation),
      openAll: () => navigate('SoundScapes'),
    },
    {
      title: 'assesment',
      single: 'pathway_assessment',
      cards: assessments(navigation),
      openAll: () => navigate('Questionnaire', { isNormal: true }),
    },
    {
      title: 'promptLabel',
      single: 'pathway_prompt',
      cards: prompts(navigation),
      openAll: () => navigate('Prompts'),
    },
    {
      title: 'exerciselibrary',
      single: 'pathway_exercise',
      cards: exercises(navigation),
      openAll: () => navigate('ExerciseLibrary'),
    },
    {
      title: 'medical_library',
      single: 'medical_library',
      cards: library(navigation),
      openAll: () => navigate('DrugSupplements'),
    },
  ];
}
