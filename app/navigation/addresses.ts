import type { NavigationState, PartialState } from '@react-navigation/native';
import type { Route } from '@/domain/catalogues/route';
import { routes, tabs, type RouteRow } from './routes';

type State = PartialState<NavigationState>;
type AnyState = NavigationState | State;

/** Returns the route with this screen name. */
export const findRow = (name: string): RouteRow | undefined =>
  [...tabs, ...routes].find((row) => row.name === name);

/**
 * Returns the browser address of a navigation state. It only contains the parameters that the route's path
 * names.
 */
export function addressOf(state: AnyState): string {
  const { name, params } = visibleRoute(state);
  const path = findRow(name)?.path ?? '';
  const filled = path.replace(/:(\w+)\??/g, (_, key) => encodeURIComponent(String(params?.[key] ?? '')));
  return `/${filled.replace(/\/+$/, '')}`;
}

/** Returns the visible screen: a tab, or a screen above the tabs. */
export function visibleRoute(state: AnyState): { name: string; params?: Record<string, unknown> } {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (route.state) return visibleRoute(route.state);
  const params = route.params as Record<string, unknown> | undefined;
  if (route.name !== 'TabNavigator') return { name: route.name, params };
  const tab = tabs.find(({ name }) => name === params?.screen) ?? tabs[0];
  return { name: tab.name };
}

/** Returns the parameters in an address if it matches the row's path. */
function matchPath(row: RouteRow, address: string): Record<string, string> | undefined {
  const pattern = row.path.split('/');
  const parts = address.split('/');
  if (pattern.length < parts.length) return undefined;
  const params: Record<string, string> = {};
  for (const [place, part] of pattern.entries()) {
    const value = parts[place];
    const [, key, isOptional] = /^:(\w+)(\??)$/.exec(part) ?? [];
    if (value === undefined ? !isOptional : !key && part !== value) return undefined;
    if (key && value) params[key] = value;
  }
  return params;
}

/** Returns '' if the address is invalid. */
function decodeAddress(address: string): string {
  try {
    return decodeURIComponent(address);
  } catch {
    return '';
  }
}

interface AddressMatch {
  row: RouteRow;
  params: Record<string, string>;
}

/**
 * Returns the screen of an address, or undefined if no screen matches with all of its required
 * parameters. If several match, the path with the fewest parameters wins: "plans/7/settings" opens the
 * settings of plan 7, not a person's plan.
 */
export function findScreenAt(address: string): AddressMatch | undefined {
  const path = decodeAddress(address.replace(/[?#].*/, '')).replace(/^\/|\/$/g, '');
  const matches = [...tabs, ...routes].flatMap((row): AddressMatch[] => {
    const params = matchPath(row, path);
    return params && !row.needs?.some((key) => !params[key]) ? [{ row, params }] : [];
  });
  const countParams = ({ params }: AddressMatch) => Object.keys(params).length;
  return matches.sort((a, b) => countParams(a) - countParams(b))[0];
}

/**
 * Returns the navigation state that an address opens. `home` is the route of a start without an address.
 * If it is the tabs, they stay below the screen. Otherwise the user is signed out or in the wizard: a
 * screen that needs no sign-in opens alone, and for all others `home` opens.
 */
export function stateFromAddress(address: string, home: Route): State {
  const start: State = { routes: [home] };
  const match = findScreenAt(address);
  if (!match) return start;
  const { name, shownTo } = match.row;
  const hasTabs = home.name === 'TabNavigator';
  const screen = { name, params: match.params };
  if (!hasTabs) return shownTo ? { routes: [screen] } : start;
  if (tabs.some((tab) => tab.name === name))
    return { routes: [{ name: home.name, state: { routes: [{ name }] } }] };
  return shownTo === 'signedOut' ? start : { index: 1, routes: [home, screen] };
}
