import { apiEndpoints } from '@/config/apiEndpoints';
import { moduleOfScreen, modules } from '@/domain/catalogues/modules';
import type { Navigate } from '@/domain/catalogues/route';
import { trackerRoute, type TrackerOptions } from '@/domain/waysIn/openTracker';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { journal } from '@/services/data';
import GlobalStore from './GlobalStore';

/** Switches a tracker on when it is used, so that its entries are visible. */
export function switchTrackerOn(kind: TrackerKind) {
  const { moduleSwitch, settingKey } = trackerOfKind(kind);
  if (!GlobalStore[moduleSwitch]) void GlobalStore.updateEnableModule(settingKey, true);
}

/** Switches the module of a screen on, if it has one. Call it when the screen is opened. */
export function switchModuleOn(screen: string) {
  const key = moduleOfScreen(screen);
  if (key && GlobalStore.hasRecords() && !GlobalStore[modules[key].field])
    void GlobalStore.updateEnableModule(key, true);
}

/**
 * Opens a tracker outside the check-in, and switches it on if it was off. Returns false if there is no plan
 * to log for: nothing is opened then.
 */
export function openTracker(
  navigation: { navigate: Navigate },
  kind: TrackerKind,
  options: TrackerOptions = {},
): boolean {
  const plans = journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [];
  const route = trackerRoute(kind, options, { plans, defaultPlanId: GlobalStore.user_default_plan });
  if (!route) return false;
  switchTrackerOn(kind);
  navigation.navigate(route.name, route.params);
  return true;
}

/** Opens a tracker, or the creation of a plan if there is none. */
export function openTrackerOrNewPlan(...asked: Parameters<typeof openTracker>): void {
  const [navigation] = asked;
  if (!openTracker(...asked)) navigation.navigate('CarePlanMake', { isNew: true });
}
