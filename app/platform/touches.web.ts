const controls = '[tabindex], a, button, input, textarea, select';
const controlAt = (target: EventTarget | null) => (target as Element).closest(controls);

/** Not what was covered, or answered, meanwhile. */
const isInReach = (control: Element) =>
  control.isConnected && !control.closest('[inert]') && getComputedStyle(control).pointerEvents !== 'none';

interface Touch {
  id: number;
  control: Element | null;
}
/** The last ones, and what they began on. On a busy phone the next one begins before the first is answered. */
let touched: Touch[] = [];

/**
 * A browser gives a touch to what lies below the finger when it comes to answer it. On a slow phone that is the
 * neighbour, where a sheet still rises or a list grows. Here a touch is for what it began on, as in the phone forms.
 */
export const touches = {
  /** To be called once, before the first page shows. */
  start(): void {
    const begin = ({ target, pointerType, pointerId: id }: PointerEvent) => {
      if (pointerType === 'touch') touched = [{ id, control: controlAt(target) }, ...touched.slice(0, 4)];
    };
    const press = (event: MouseEvent) => {
      const touch = touched.find(({ id }) => id === (event as PointerEvent).pointerId);
      if (!touch) return;
      // A label passes it on to its field.
      touched = touched.filter((one) => one !== touch);
      const { control } = touch;
      if (control === controlAt(event.target)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      // `Press` compares the time of the touch.
      const { timeStamp: value } = event;
      const click = Object.defineProperty(new MouseEvent('click', event), 'timeStamp', { value });
      if (control && isInReach(control)) control.dispatchEvent(click);
    };
    window.addEventListener('pointerdown', begin, true);
    window.addEventListener('click', press, true);
  },
};
