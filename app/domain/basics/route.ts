/** A screen, with what it is opened with. */
export interface Route {
  name: string;
  params?: object;
}

export const tabsRoute = (screen: string): Route => ({ name: 'TabNavigator', params: { screen } });
