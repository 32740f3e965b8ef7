import {
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { tabsRoute, type Navigate, type Route, type ScreenName } from '@/domain/catalogues/route';
import { links } from '@/platform/links';
import GlobalStore from '@/store/GlobalStore';
import { rowOf, stateOf } from './addresses';
import { tabs } from './routes';

export const navigationRef = createNavigationContainerRef<any>();

/** What the app starts with: in a browser the address has a say. */
export function startState(launch: Route): PartialState<NavigationState> {
  const address = links.address();
  return address === null ? { routes: [launch] } : stateOf(address, launch);
}

/** Where a browser's way back and forth ends when it leads to the other side of a sign-in. */
export function home(): Route {
  if (!GlobalStore.hasRecords()) return { name: 'LoginScreen' };
  return tabsRoute(GlobalStore.initialRoute ? 'Check-In' : 'Reminders');
}

const isTab = (name: string): boolean => tabs.some((tab) => tab.name === name);

/** Opens a screen from anywhere. For one that isn't there yet, nobody is taken out of the one they are in. */
export const openScreen: Navigate = (name, ...[params]) => {
  if (!navigationRef.isReady()) return;
  if (isTab(name)) navigationRef.dispatch(StackActions.popTo('TabNavigator', { screen: name, params }));
  else if (rowOf(name)) navigationRef.navigate(name as string, params);
};

/**
 * What a screen asks of the navigation and no navigator knows: a tab seen from above, or a screen still to come. That
 * one opens the first tab, so no tap is without an answer.
 */
export function openUnhandled({ type, payload }: Readonly<NavigationAction>): void {
  const { name, routes, params } = (payload ?? {}) as { name?: string; routes?: any[]; params?: object };
  const route = type === 'RESET' ? routes?.at(-1) : name && { name, params };
  if (!route) return;
  if (rowOf(route.name)) openScreen(route.name, route.params);
  else openScreen(tabs[0].name);
}

/** Whether a link, a push or a notification may open it: a screen we know, with all that it needs. */
export function isOpenToOthers(name: string, params: object = {}): name is ScreenName {
  const row = rowOf(name);
  if (!row || row.needs?.some((key) => !(key in params))) return false;
  return row.shownTo === 'anyone' || (row.shownTo === 'signedOut') === (GlobalStore.user_id === '');
}
