import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import type { Route } from '@/domain/basics/route';

export interface StepProps<Params = undefined> extends ScreenProps<Params> {
  navigation: Navigation & {
    getState(): object;
    /** Opens the next step in place of this one. */
    replace(name: string, params?: object): unknown;
  };
}

/** Opens a screen in place of all that is open. In a browser, too, no way back leads to a step that is done. */
export const openInstead = (navigation: StepProps['navigation'], route: Route): unknown =>
  // With the state that there is, and not a new one, the navigation knows how far to lead the browser back.
  navigation.reset({ ...navigation.getState(), index: 0, routes: [route] });
