import { StackActions, type NavigationAction } from '@react-navigation/native';
import type { Navigate, Route, ScreenName, ScreenParams, TabRoute } from '@/domain/catalogues/route';

/** What a screen asks of the navigation. */
export interface Navigation {
  navigate: Navigate;
  goBack(): unknown;
  reset(state: { index: number; routes: Route[] }): unknown;
}

/** What only some screens ask, those over the tabs. */
export interface StackNavigation extends Navigation {
  /** Opens it in place of this one. */
  replace: Navigate;
  dispatch(action: NavigationAction): void;
  canGoBack(): boolean;
  getState(): { routes: { name: string; key: string }[]; routeNames: string[] };
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
}

/** What a screen gets, by its name: `ScreenParams` tells what it is opened with. */
export interface ScreenProps<Name extends ScreenName> {
  navigation: Navigation;
  route: { params: ScreenParams[Name] };
}

/** Opens a screen with nothing behind it to go back to. */
export const resetTo = (navigation: Pick<Navigation, 'reset'>, route: Route): unknown =>
  navigation.reset({ index: 0, routes: [route] });

/** Closes what is open over the tabs, and turns to one of them. */
export const toTab = (tab: TabRoute): NavigationAction => StackActions.popTo('TabNavigator', tab);
