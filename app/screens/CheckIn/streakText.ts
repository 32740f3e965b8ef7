import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/**
 * Returns the length of the streak: "12 days in a row". "60+ days in a row" if older logs may be missing on
 * this phone.
 */
export function streakText(): string {
  const { currentStreak, unknownDayBefore } = GlobalStore;
  const { value: count } = currentStreak;
  return unknownDayBefore ? fill(translations.day_streak_open, { count }) : plural('day_streak', count);
}
