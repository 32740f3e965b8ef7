import { apiEndpoints } from '@/config/apiEndpoints';
import { trackerRoute, type TrackerOpening } from '@/domain/waysIn/openTracker';
import type { CarePlan } from '@/domain/records/records';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { CacheManager } from '@/services/CacheManager';
import GlobalStore from './GlobalStore';

interface Navigation {
  navigate(name: string, params?: object): unknown;
}

/**
 * Every way into a tracker outside the check-in. One that is switched off is switched on, or the person would not
 * see what they log. False when there is no plan to log for.
 */
export function openTracker(
  navigation: Navigation,
  kind: TrackerKind,
  opening: TrackerOpening = {},
): boolean {
  const { stacks = [] } = CacheManager.getFromCache<{ stacks?: CarePlan[] }>(
    apiEndpoints.GET_CREATE_LOG_ENDPOINT,
  );
  const route = trackerRoute(kind, opening, { plans: stacks, defaultPlanId: GlobalStore.user_default_plan });
  if (!route) return false;
  const { moduleSwitch, settingKey } = trackerOfKind(kind);
  if (!GlobalStore[moduleSwitch]) void GlobalStore.updateEnableModule(settingKey, true);
  navigation.navigate(route.name, route.params);
  return true;
}
