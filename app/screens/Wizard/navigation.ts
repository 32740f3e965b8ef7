/** What the first steps ask of the navigation. */
export interface WizardNavigation {
  navigate(name: string, params?: object): unknown;
  goBack(): unknown;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): unknown;
}

export interface WizardScreenProps<Params> {
  navigation: WizardNavigation;
  route: { params?: Params };
}

export const resetTo = (navigation: WizardNavigation, name: string, params?: object): unknown =>
  navigation.reset({ index: 0, routes: [{ name, params }] });
