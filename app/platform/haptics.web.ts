/** Browsers allow vibration only after the user has touched the page. */
const buzz = (length: number) => () => {
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(length);
};

export const haptics = { tap: buzz(8), press: buzz(15), success: buzz(20), warning: buzz(40) };
