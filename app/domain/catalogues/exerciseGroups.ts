interface GroupedExercise {
  /** Names of muscle groups, separated by commas. */
  muscle_group?: string | null;
}

interface ExerciseGroup<Exercise extends GroupedExercise> {
  type: string;
  data: Exercise[];
}

/** Words in `muscle_group` that put an exercise into a group. The first match wins, and is case-sensitive. */
const groupKeywords: readonly [group: string, words: readonly string[]][] = [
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

/** In the order of the exercise library. */
const groupNames = ['Abs', 'Arms', 'Back', 'Chest', 'Legs', 'Shoulders', 'Cardio', 'Yoga', 'Others'];

/** Finds the group of an exercise by the names of its muscles. */
const findGroup = ({ muscle_group: muscles }: GroupedExercise): string | undefined =>
  muscles ? groupKeywords.find(([, words]) => words.some((word) => muscles.includes(word)))?.[0] : undefined;

/** Returns the name of the exercise's group; "Others" if no keyword matches. */
export const exerciseGroupOf = (exercise: GroupedExercise): string => findGroup(exercise) ?? 'Others';

/** Returns all nine groups with their exercises. Exercises without a matching keyword are left out. */
export function groupExercises<Exercise extends GroupedExercise>(
  exercises: readonly Exercise[],
): ExerciseGroup<Exercise>[] {
  const groups = new Map(groupNames.map((type) => [type, [] as Exercise[]]));
  for (const exercise of exercises) groups.get(findGroup(exercise) ?? '')?.push(exercise);
  return groupNames.map((type) => ({ type, data: groups.get(type)! }));
}
