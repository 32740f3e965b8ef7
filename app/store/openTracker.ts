import { apiEndpoints } from '@/config/apiEndpoints';
import { moduleOfScreen, modules } from '@/domain/catalogues/modules';
import type { Navigate } from '@/domain/catalogues/route';
import { trackerRoute, type TrackerOpening } from '@/domain/waysIn/openTracker';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { journal } from '@/services/data';
import GlobalStore from './GlobalStore';

/** A tracker that is used is on, or the person would not see what they log. */
export function switchOn(kind: TrackerKind) {
  const { moduleSwitch, settingKey } = trackerOfKind(kind);
  if (!GlobalStore[moduleSwitch]) void GlobalStore.updateEnableModule(settingKey, true);
}

/** The same for a module whose page is open, whichever way led there. */
export function switchOnModule(screen: string) {
  const key = moduleOfScreen(screen);
  if (key && GlobalStore.hasRecords() && !GlobalStore[modules[key].field])
    void GlobalStore.updateEnableModule(key, true);
}

/** Every way into a tracker outside the check-in. False when there is no plan to log for. */
export function openTracker(
  navigation: { navigate: Navigate },
  kind: TrackerKind,
  opening: TrackerOpening = {},
): boolean {
  const plans = journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [];
  const route = trackerRoute(kind, opening, { plans, defaultPlanId: GlobalStore.user_default_plan });
  if (!route) return false;
  switchOn(kind);
  navigation.navigate(route.name, route.params);
  return true;
}

/** For a button that is there without a plan, too: it leads to the first one then. */
export function logOrMakePlan(...asked: Parameters<typeof openTracker>): void {
  const [navigation] = asked;
  if (!openTracker(...asked)) navigation.navigate('CarePlanMake', { isNew: true });
}
