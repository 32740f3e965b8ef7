import type { Route } from '@/domain/basics/route';

/** What a screen asks of the navigation. */
export interface Navigation {
  navigate(name: string, params?: object): unknown;
  goBack(): unknown;
  reset(state: { index: number; routes: Route[] }): unknown;
}

export interface ScreenProps<Params = undefined> {
  navigation: Navigation;
  route: { params: Params };
}

/** Opens a screen with nothing behind it to go back to. */
export const resetTo = (navigation: Pick<Navigation, 'reset'>, route: Route): unknown =>
  navigation.reset({ index: 0, routes: [route] });
