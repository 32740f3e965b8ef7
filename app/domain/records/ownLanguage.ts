import { sameId } from '../basics/same';

interface EarlyChoice {
  user_id: number | string;
  lang: string;
}

/**
 * The language that the person has chosen. Early versions of the app kept a list of whoever had used the phone in its
 * place, as JSON text.
 */
export function ownLanguage(stored: string | null | undefined, userId: number | ''): string {
  if (!stored?.includes('user_id')) return stored || 'en';
  try {
    const choices = JSON.parse(stored) as EarlyChoice[];
    return choices.find((choice) => sameId(choice.user_id, userId))?.lang || 'en';
  } catch {
    return 'en';
  }
}
