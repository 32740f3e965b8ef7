import type { ScreenName } from '@/domain/catalogues/route';

const screens = new Set<string>();

/** Called once when the app starts. */
export function registerScreens(routes: readonly { name: string }[]): void {
  for (const { name } of routes) screens.add(name);
}

/** True if the app has this screen. */
export const hasScreen = (route: ScreenName): boolean => screens.has(route);
