export interface Navigator {
  getState(): { routeNames: string[] } | undefined;
  getParent?(): Navigator | undefined;
}

/** Whether the app has the screen: nobody is led to a room that is not built. */
export function hasScreen(navigation: Navigator | undefined, route: string): boolean {
  if (!navigation) return false;
  return navigation.getState()?.routeNames.includes(route) || hasScreen(navigation.getParent?.(), route);
}
