import { activityList } from '@/i18n/lists/activities';
import { therapyList } from '@/i18n/lists/therapies';

/**
 * Finds the emoji of a listed activity or therapy by its English name. Drinks have none. Import this
 * file lazily: the lists are long.
 */
export function findListedIcon(tracker: 'activity' | 'therapy' | 'fluid', name: string) {
  const lists = { activity: activityList, therapy: therapyList, fluid: () => [] };
  const icon_unicode = lists[tracker]('en').find((item) => item.name === name)?.icon_unicode;
  return { icon_unicode: icon_unicode ?? '', icon_type: icon_unicode ? 1 : 0 };
}
