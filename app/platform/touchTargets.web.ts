const controls = '[tabindex], a, button, input, textarea, select';
const controlAt = (target: EventTarget | null) => (target as Element).closest<HTMLElement>(controls);

/** A finger aims at what the user has seen this long ago, in milliseconds. */
const reactionTime = 250;

interface Place {
  /** The position on the page; not a number while the page is hidden. */
  x: number;
  y: number;
  /** When the control has last moved, and how far. */
  movedAt: number;
  movedX: number;
  movedY: number;
}
const places = new WeakMap<Element, Place>();
let areMovesNoted = true;
/** When the page has last changed. The moves are noted later, on a busy phone much later. */
let changedAt = 0;

type Position = readonly [x: number, y: number];

/** Returns where an element stands on its page. Scrolling and sliding don't change it. `known` is a cache. */
function positionOf(element: HTMLElement | null, known: Map<HTMLElement, Position>): Position {
  if (!element) return [0, 0];
  let position = known.get(element);
  if (!position) {
    const [x, y] = positionOf(element.offsetParent as HTMLElement | null, known);
    position = [x + element.offsetLeft, y + element.offsetTop];
    known.set(element, position);
  }
  return position;
}

/** Notes which controls have moved or appeared again since the last call. */
function noteMoves(): void {
  if (areMovesNoted) return;
  areMovesNoted = true;
  const positions = new Map<HTMLElement, Position>();
  document.querySelectorAll<HTMLElement>(controls).forEach((control) => {
    const isHidden = control.closest('[inert]:not(#root)');
    const [x, y] = isHidden ? [NaN, NaN] : positionOf(control, positions);
    const before = places.get(control);
    if (!before) places.set(control, { x, y, movedAt: -Infinity, movedX: 0, movedY: 0 });
    else if (x !== before.x || y !== before.y)
      places.set(control, { x, y, movedAt: changedAt, movedX: x - before.x, movedY: y - before.y });
  });
}

/** Notes moves at most twenty times a second: animations change the page with each frame. */
function scheduleNotingMoves(): void {
  changedAt = performance.now();
  if (!areMovesNoted) return;
  areMovesNoted = false;
  setTimeout(noteMoves, 50);
}

/** True if the control has just moved under the finger: the user has aimed at another one. */
function hasJustArrived(control: Element, { clientX, clientY, timeStamp }: PointerEvent): boolean {
  const place = places.get(control);
  if (!place || timeStamp - place.movedAt >= reactionTime) return false;
  const { left, right, top, bottom } = control.getBoundingClientRect();
  const [x, y] = [clientX + place.movedX, clientY + place.movedY];
  return !(left <= x && x <= right && top <= y && y <= bottom);
}

/** False if the control was removed, disabled or covered by a sheet since the touch began. */
const isClickable = (control: Element) =>
  control.isConnected && !control.closest('[inert]') && getComputedStyle(control).pointerEvents !== 'none';

interface Touch {
  id: number;
  control: Element | null;
  isAccidental: boolean;
}
/**
 * The last five touches with the controls on which they began. On a slow phone, the next touch may begin
 * before the click of the previous one.
 */
let recentTouches: Touch[] = [];

/**
 * Redirects clicks to the control on which the touch began. Browsers determine the target only when they send
 * the click. On a slow phone, a sheet that slides in or a list that grows may have moved another control
 * under the finger. Ignores touches on a control that has moved there just before the touch began.
 */
export const touchTargets = {
  /** Begins to listen to touches and clicks. Call once, before the first page shows. */
  start(): void {
    const rememberTouch = (event: PointerEvent) => {
      if (event.pointerType !== 'touch') return;
      noteMoves();
      const control = controlAt(event.target);
      const isAccidental = !!control && hasJustArrived(control, event);
      recentTouches = [{ id: event.pointerId, control, isAccidental }, ...recentTouches.slice(0, 4)];
    };
    /** Stops a click that hits another control than its touch, and clicks the touched one instead. */
    const redirectClick = (event: MouseEvent) => {
      const touch = recentTouches.find(({ id }) => id === (event as PointerEvent).pointerId);
      if (!touch) return;
      // A click on a label is followed by a second click on its field, which must pass.
      recentTouches = recentTouches.filter((recent) => recent !== touch);
      const { control } = touch;
      // A key's click is number 0.
      const isAccidental = touch.isAccidental && event.detail > 0;
      if (control === controlAt(event.target) && !isAccidental) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      if (isAccidental) return;
      // `Press` compares the time of the touch.
      const { timeStamp: value } = event;
      const click = Object.defineProperty(new MouseEvent('click', event), 'timeStamp', { value });
      if (control && isClickable(control)) control.dispatchEvent(click);
    };
    new MutationObserver(scheduleNotingMoves).observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      // A section that opens only changes styles.
      attributeFilter: ['inert', 'style', 'class'],
    });
    window.addEventListener('resize', scheduleNotingMoves);
    window.addEventListener('pointerdown', rememberTouch, true);
    window.addEventListener('click', redirectClick, true);
  },
};
