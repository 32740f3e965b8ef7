/** Browsers buzz or do nothing; only a touch may set it off. */
const buzz = (length: number) => () => {
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(length);
};

export const haptics = { tap: buzz(8), press: buzz(15), success: buzz(20), warning: buzz(40) };
