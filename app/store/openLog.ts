import { stepOf, stepRoute } from '@/domain/checkIn/steps';
import type { Navigate } from '@/domain/catalogues/route';
import type { Id } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import GlobalStore from './GlobalStore';

/**
 * Opens a saved log to change it, at the tracker of the entry that was pressed; `place` is the entry's among those of
 * its kind. A check-in under way waits. Whoever changes nothing comes back to the tab `from`. False when the log is no
 * longer there.
 */
export function openLog(
  navigation: { navigate: Navigate },
  from: 'Reminders' | 'Reports',
  logId: Id,
  kind: TrackerKind,
  place = 0,
): boolean {
  if (!GlobalStore.editLog(logId)) return false;
  const { name, params } = stepRoute(stepOf(kind), place);
  navigation.navigate('Check-In');
  navigation.navigate(name, { ...params, from });
  return true;
}
