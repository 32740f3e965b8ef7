/** A kind of workout, and whether the person wants it read. */
export interface WorkoutChoice {
  name: string;
  toggle: boolean;
}

/** The setting `healthWorkout`, which is a text. Without one, all are wanted. */
export function workoutChoices(stored: string): WorkoutChoice[] {
  try {
    const choices = JSON.parse(stored || '[]');
    return Array.isArray(choices) ? choices : [];
  } catch {
    return [];
  }
}
