import { StackActions, type NavigationAction } from '@react-navigation/native';
import type { Navigate, Route, ScreenName, ScreenParams, TabRoute } from '@/domain/catalogues/route';

/** The part of React Navigation that every screen uses. */
export interface Navigation {
  navigate: Navigate;
  goBack(): unknown;
  reset(state: { index: number; routes: Route[] }): unknown;
}

/** Further functions for screens above the tabs. */
export interface StackNavigation extends Navigation {
  /** Replaces the current screen. */
  replace: Navigate;
  dispatch(action: NavigationAction): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  getState(): { routes: { name: string; key: string }[]; routeNames: string[] };
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
}

/** The props of a screen. `ScreenParams` defines the parameters of each screen. */
export interface ScreenProps<Name extends ScreenName> {
  navigation: Navigation;
  route: { params: ScreenParams[Name] };
}

/** Opens a screen and clears the history. */
export const resetTo = (navigation: Pick<Navigation, 'reset'>, route: Route): unknown =>
  navigation.reset({ index: 0, routes: [route] });

/** Returns an action that closes all screens above the tabs and switches to a tab. */
export const toTab = (tab: TabRoute): NavigationAction => StackActions.popTo('TabNavigator', tab);
