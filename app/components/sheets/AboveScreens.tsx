import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import type { ComponentType } from 'react';

const currentSheet = observable.box<ComponentType | null>(null, { deep: false });

/** Shows a sheet above all screens. It stays open when the screen that opened it closes. */
export const showAboveScreens = (sheet: ComponentType): void => runInAction(() => currentSheet.set(sheet));

/**
 * Renders that sheet. Mounted once, at the root. It takes the component from `showAboveScreens`, so that the
 * sheet's code isn't part of the first download.
 */
export const AboveScreens = observer(() => {
  const Sheet = currentSheet.get();
  return Sheet && <Sheet />;
});
