import { clockText } from '@/i18n/clock';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';

export interface TakenAmount {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** "2 units"; nothing where nobody said how much it was. */
  amount: string;
}

/**
 * "Taken at 7:40 AM, 8:04 AM", and the amount that all have in common. Where they differ, each stands beside its time:
 * "Taken at 3:20 AM (2 units), 8:20 AM (6 units)".
 */
export function takenAt(doses: readonly TakenAmount[]): { words: string; amount: string } {
  const isSame = new Set(doses.map(({ amount }) => amount)).size === 1;
  const times = [...doses]
    .sort((one, other) => (one.time < other.time ? -1 : 1))
    .map(({ time, amount }) => {
      const clock = clockText(time.slice(11));
      // The line may break between the doses, not within one.
      return isSame || !amount ? clock : `${clock} (${amount})`.replaceAll(' ', '\u00a0');
    });
  const words = fill(translations.taken_at, { time: commaText(times) });
  return { words, amount: isSame ? doses[0].amount : '' };
}
