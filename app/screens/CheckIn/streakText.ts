import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** "12 days in a row", "60+ days in a row" where there may be more than this phone has. */
export function streakText(): string {
  const { currentStreak, unknownDayBefore } = GlobalStore;
  const { value: count } = currentStreak;
  return unknownDayBefore ? fill(translations.day_streak_open, { count }) : plural('day_streak', count);
}
