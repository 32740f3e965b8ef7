import { activityList } from '@/i18n/lists/activities';
import { therapyList } from '@/i18n/lists/therapies';

/** The picture of what is listed by its English name. Lists are long: no start waits for them. */
export function listedIcon(tracker: 'activity' | 'therapy' | 'fluid', name: string) {
  const lists = { activity: activityList, therapy: therapyList, fluid: () => [] };
  const icon_unicode = lists[tracker]('en').find((one) => one.name === name)?.icon_unicode;
  return { icon_unicode: icon_unicode ?? '', icon_type: icon_unicode ? 1 : 0 };
}
