/** A kind of workout, and whether it is imported. */
export interface WorkoutChoice {
  name: string;
  toggle: boolean;
}

/** Parses the setting `healthWorkout`. If it is empty, all kinds are imported. */
export function parseWorkoutChoices(stored: string): WorkoutChoice[] {
  try {
    const choices = JSON.parse(stored || '[]');
    return Array.isArray(choices) ? choices : [];
  } catch {
    return [];
  }
}
