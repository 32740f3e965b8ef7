import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import type { ComponentType } from 'react';

const standing = observable.box<ComponentType | null>(null, { deep: false });

/** Puts a sheet above all screens, where it outlasts the one that it was opened from. */
export const standAbove = (sheet: ComponentType): void => runInAction(() => standing.set(sheet));

/** Stands once, at the root: the sheet's code comes with the screen that needs it, not with the first one. */
export const AboveScreens = observer(() => {
  const Sheet = standing.get();
  return Sheet && <Sheet />;
});
