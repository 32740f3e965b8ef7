/** What the account's screens ask of the navigation. */
export interface AccountNavigation {
  navigate(name: string, params?: object): unknown;
  goBack(): unknown;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): unknown;
}

export interface AccountScreenProps<Params = undefined> {
  navigation: AccountNavigation;
  route: { params: Params };
}
