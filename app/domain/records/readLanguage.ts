import { sameId } from '../basics/same';

interface EarlyChoice {
  user_id: number | string;
  lang: string;
}

/**
 * Reads the user's language from the stored text; English if there is none. Early versions stored a list
 * of all users of the phone there, as JSON.
 */
export function readLanguage(stored: string | null | undefined, userId: number | ''): string {
  if (!stored?.includes('user_id')) return stored || 'en';
  try {
    const choices = JSON.parse(stored) as EarlyChoice[];
    return choices.find((choice) => sameId(choice.user_id, userId))?.lang || 'en';
  } catch {
    return 'en';
  }
}
