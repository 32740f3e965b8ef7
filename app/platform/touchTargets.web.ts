const controls = '[tabindex], a, button, input, textarea, select';
const controlAt = (target: EventTarget | null) => (target as Element).closest(controls);

/** False if the control was removed, disabled or covered by a sheet since the touch began. */
const isClickable = (control: Element) =>
  control.isConnected && !control.closest('[inert]') && getComputedStyle(control).pointerEvents !== 'none';

interface Touch {
  id: number;
  control: Element | null;
}
/**
 * The last five touches with the controls on which they began. On a slow phone, the next touch may begin
 * before the click of the previous one.
 */
let recentTouches: Touch[] = [];

/**
 * Redirects clicks to the control on which the touch began. Browsers determine the target only when they send
 * the click. On a slow phone, a sheet that slides in or a list that grows may have moved another control
 * under the finger.
 */
export const touchTargets = {
  /** Begins to listen to touches and clicks. Call once, before the first page shows. */
  start(): void {
    const rememberTouch = ({ target, pointerType, pointerId: id }: PointerEvent) => {
      if (pointerType === 'touch')
        recentTouches = [{ id, control: controlAt(target) }, ...recentTouches.slice(0, 4)];
    };
    /** Stops a click that hits another control than its touch, and clicks the touched one instead. */
    const redirectClick = (event: MouseEvent) => {
      const touch = recentTouches.find(({ id }) => id === (event as PointerEvent).pointerId);
      if (!touch) return;
      // A click on a label is followed by a second click on its field, which must pass.
      recentTouches = recentTouches.filter((recent) => recent !== touch);
      const { control } = touch;
      if (control === controlAt(event.target)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      // `Press` compares the time of the touch.
      const { timeStamp: value } = event;
      const click = Object.defineProperty(new MouseEvent('click', event), 'timeStamp', { value });
      if (control && isClickable(control)) control.dispatchEvent(click);
    };
    window.addEventListener('pointerdown', rememberTouch, true);
    window.addEventListener('click', redirectClick, true);
  },
};
