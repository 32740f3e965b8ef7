/** A condition that the service thinks likely for a new person. */
export interface SuggestedCondition {
  display_name: string;
  condition_id: number;
}

/** Where theirs are kept, as a list. */
export const suggestedConditionsKey = (userId: number | ''): string => `recomended_conditions/${userId}`;
