import type { ScreenName } from '@/domain/catalogues/route';

const screens = new Set<string>();

/** Said once, when the app starts. */
export function knowScreens(routes: readonly { name: string }[]): void {
  for (const { name } of routes) screens.add(name);
}

/** Whether the app has the screen: nobody is led to a room that is not built. */
export const hasScreen = (route: ScreenName): boolean => screens.has(route);
