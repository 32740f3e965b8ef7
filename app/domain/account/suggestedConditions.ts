/** A condition that the service suggests to a new user. */
export interface SuggestedCondition {
  display_name: string;
  condition_id: number;
}

/** The storage key of a user's list of suggested conditions. */
export const suggestedConditionsKey = (userId: number | '') => `recomended_conditions/${userId}` as const;
