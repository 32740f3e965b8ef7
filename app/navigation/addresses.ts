import type { NavigationState, PartialState } from '@react-navigation/native';
import type { Route } from '@/domain/catalogues/route';
import { routes, tabs, type RouteRow } from './routes';

type State = PartialState<NavigationState>;
type AnyState = NavigationState | State;

export const rowOf = (name: string): RouteRow | undefined =>
  [...tabs, ...routes].find((row) => row.name === name);

/** The address that the browser shows for a state. Of the parameters only those that the row's path names are in it. */
export function addressOf(state: AnyState): string {
  const { name, params } = visibleRoute(state);
  const path = rowOf(name)?.path ?? '';
  const filled = path.replace(/:(\w+)\??/g, (_, key) => encodeURIComponent(String(params?.[key] ?? '')));
  return `/${filled.replace(/\/+$/, '')}`;
}

/** The screen before the person's eyes: a tab, or what opened over the tabs. */
export function visibleRoute(state: AnyState): { name: string; params?: Record<string, unknown> } {
  const route = state.routes[state.index ?? state.routes.length - 1];
  if (route.state) return visibleRoute(route.state);
  const params = route.params as Record<string, unknown> | undefined;
  if (route.name !== 'TabNavigator') return { name: route.name, params };
  const tab = tabs.find(({ name }) => name === params?.screen) ?? tabs[0];
  return { name: tab.name };
}

function readPath(row: RouteRow, address: string): Record<string, string> | undefined {
  const wanted = row.path.split('/');
  const given = address.split('/');
  if (wanted.length < given.length) return undefined;
  const params: Record<string, string> = {};
  for (const [place, part] of wanted.entries()) {
    const said = given[place];
    const [, key, mayLack] = /^:(\w+)(\??)$/.exec(part) ?? [];
    if (said === undefined ? !mayLack : !key && part !== said) return undefined;
    if (key && said) params[key] = said;
  }
  return params;
}

function decoded(address: string): string {
  try {
    return decodeURIComponent(address);
  } catch {
    return '';
  }
}

interface Place {
  row: RouteRow;
  params: Record<string, string>;
}

/**
 * The screen that an address of ours names, when the address has all that it needs. "plans/7/settings" are a plan's
 * settings, and not the plan of somebody called so: the path with the fewest parameters holds.
 */
export function placeAt(address: string): Place | undefined {
  const path = decoded(address.replace(/[?#].*/, '')).replace(/^\/|\/$/g, '');
  const places = [...tabs, ...routes].flatMap((row): Place[] => {
    const params = readPath(row, path);
    return params && !row.needs?.some((key) => !params[key]) ? [{ row, params }] : [];
  });
  const countOf = ({ params }: Place) => Object.keys(params).length;
  return places.sort((one, other) => countOf(one) - countOf(other))[0];
}

/** What an address opens, over `launch`: the route that a start without any address lands on. */
export function stateOf(address: string, launch: Route): State {
  const start: State = { routes: [launch] };
  const place = placeAt(address);
  if (!place) return start;
  const { name, shownTo } = place.row;
  const isInside = launch.name === 'TabNavigator';
  const screen = { name, params: place.params };
  if (!isInside) return shownTo ? { routes: [screen] } : start;
  if (tabs.some((tab) => tab.name === name))
    return { routes: [{ name: launch.name, state: { routes: [{ name }] } }] };
  return shownTo === 'signedOut' ? start : { index: 1, routes: [launch, screen] };
}
