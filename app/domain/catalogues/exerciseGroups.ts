interface GroupedExercise {
  /** Names of muscle groups, separated by commas. */
  muscle_group?: string | null;
}

interface ExerciseGroup<Exercise extends GroupedExercise> {
  type: string;
  data: Exercise[];
}

/** The first group with a word that occurs in the exercise's muscle groups takes it. Letters count as written. */
const keywords: readonly [group: string, words: readonly string[]][] = [
  ['Chest', ['Chest']],
  ['Arms', ['Triceps', 'Biceps', 'Forearm', 'Arms', 'Wrist']],
  [
    'Shoulders',
    [
      'Shoulders',
      'Neck',
      'Traps',
      'Rotator Cuff',
      'Deltoids',
      'Rear deltoids',
      'Rear Deltoid',
      'Front Deltoid',
      'Side Deltoid',
    ],
  ],
  [
    'Others',
    [
      'Waist',
      'Obliques',
      'Upper Body',
      'Full body',
      'Full Body',
      'Weightlifting',
      'Plyometrics',
      'Stretching',
    ],
  ],
  [
    'Back',
    [
      'Upper back',
      'Upper Back',
      'Middle Back',
      'Lower Back',
      'Lower back',
      'Lats',
      'Spine',
      'Rhomboids',
      'Latissimus Dorsi',
    ],
  ],
  ['Abs', ['Abs', 'Core', 'Abdominals']],
  ['Cardio', ['Cardio']],
  ['Yoga', ['Yoga']],
  [
    'Legs',
    [
      'Legs',
      'Hamstrings',
      'Glutes',
      'Hips',
      'Thighs',
      'Quads',
      'Quadriceps',
      'Adductors',
      'Calves',
      'Abductors',
      'Knees',
      'Sartorius',
    ],
  ],
];

/** As the exercise library lists them. */
const order = ['Abs', 'Arms', 'Back', 'Chest', 'Legs', 'Shoulders', 'Cardio', 'Yoga', 'Others'];

const groupOf = ({ muscle_group: muscles }: GroupedExercise): string | undefined =>
  muscles ? keywords.find(([, words]) => words.some((word) => muscles.includes(word)))?.[0] : undefined;

/** The group that an exercise is shown with, wherever it is opened from. */
export const exerciseGroupOf = (exercise: GroupedExercise): string => groupOf(exercise) ?? 'Others';

/** All nine groups, also the empty ones. An exercise that fits none is only in the whole library. */
export function exerciseGroups<Exercise extends GroupedExercise>(
  library: readonly Exercise[],
): ExerciseGroup<Exercise>[] {
  const found = new Map(order.map((type) => [type, [] as Exercise[]]));
  for (const exercise of library) found.get(groupOf(exercise) ?? '')?.push(exercise);
  return order.map((type) => ({ type, data: found.get(type)! }));
}
