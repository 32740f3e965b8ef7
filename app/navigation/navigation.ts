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
import { findRow, stateFromAddress } from './addresses';
import { tabs } from './routes';

export const navigationRef = createNavigationContainerRef<any>();

/**
 * Returns the navigation state of a start: the screen of the browser's address if there is one,
 * otherwise `launch`.
 */
export function startState(launch: Route): PartialState<NavigationState> {
  const address = links.address();
  return address === null ? { routes: [launch] } : stateFromAddress(address, launch);
}

/**
 * Returns where the user lands if they may not see a screen: the sign-in or the tabs. In a browser, it
 * also lies below the screen of an opened address. The first screen of a start comes from `launchRoute`.
 */
export function homeRoute(): Route {
  if (!GlobalStore.hasRecords()) return { name: 'LoginScreen' };
  return tabsRoute(GlobalStore.initialRoute ? 'Check-In' : 'Reminders');
}

const isTab = (name: string): boolean => tabs.some((tab) => tab.name === name);

/**
 * Opens a screen from anywhere in the app. Does nothing if the app doesn't have the screen, or isn't
 * showing any screens yet.
 */
export const openScreen: Navigate = (name, ...[params]) => {
  if (!navigationRef.isReady()) return;
  if (isTab(name)) navigationRef.dispatch(StackActions.popTo('TabNavigator', { screen: name, params }));
  else if (findRow(name)) navigationRef.navigate(name as string, params);
};

/**
 * Handles navigation actions that no navigator knows: opening a tab from a screen above the tabs, or a screen
 * that doesn't exist. Opens the first tab in the latter case, so that each tap has an effect.
 */
export function openUnhandled({ type, payload }: Readonly<NavigationAction>): void {
  const { name, routes, params } = (payload ?? {}) as { name?: string; routes?: any[]; params?: object };
  const route = type === 'RESET' ? routes?.at(-1) : name && { name, params };
  if (!route) return;
  if (findRow(route.name)) openScreen(route.name, route.params);
  else openScreen(tabs[0].name);
}

/**
 * True if a link, push message or notification may open the screen: the screen exists, has all required
 * parameters, and fits the signed-in state.
 */
export function canOpenFromOutside(name: string, params: object = {}): name is ScreenName {
  const row = findRow(name);
  if (!row || row.needs?.some((key) => !(key in params))) return false;
  return row.shownTo === 'anyone' || (row.shownTo === 'signedOut') === (GlobalStore.user_id === '');
}
