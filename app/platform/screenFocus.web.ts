/** How long to wait for running changes, such as one sheet replacing another, in milliseconds. */
const settleDelay = 60;

/**
 * Focusable elements. Includes the options of radio groups and tab lists, of which only one is a tab stop.
 */
const controls =
  'a[href], button, input, textarea, select, [tabindex="0"], [role=checkbox], [role=radio], [role=tab]';

/**
 * A focused control, its screen or sheet, and that area's controls at the time: if the control disappears,
 * the focus goes to a neighbour.
 */
interface FocusPoint {
  control: HTMLElement;
  area: Element | null;
  areaControls: HTMLElement[];
}

let lastFocus: FocusPoint | null = null;
/**
 * The last pressed control of each screen and sheet. The focus returns there after a toast, a sheet or
 * another screen.
 */
const lastPresses = new WeakMap<Element, FocusPoint>();
let shownScreen: Element | null = null;
let shownSheet: Element | undefined;
let updateTimer: ReturnType<typeof setTimeout> | undefined;
let coverCount = 0;

/** True for disabled controls. Busy ones don't count, as they are only disabled for a moment. */
const isDisabled = (element: Element) => element.matches('[aria-disabled=true]:not([aria-busy=true])');
/** False if the element was removed, disabled, or is on a hidden or covered page. */
const isReachable = (element: Element) =>
  element.isConnected && !element.closest('[inert]') && !isDisabled(element);
const isTextField = (element: Element) => element.matches('input, textarea');
const hasKeyboard = () => matchMedia('(pointer: fine)').matches;

/**
 * Returns the current screen, even if a sheet covers it. `inert` on the root only means that it is covered.
 */
const currentScreen = (): HTMLElement | undefined =>
  Array.from(document.querySelectorAll<HTMLElement>('#root main'))
    .filter((screen) => !screen.closest('[inert]:not(#root)'))
    .pop();
const topSheet = () => Array.from(document.querySelectorAll<HTMLElement>('[role=dialog]')).pop();

function focusPointOf(control: HTMLElement): FocusPoint {
  const area = control.closest('main, [role=dialog]');
  return { control, area, areaControls: area ? Array.from(area.querySelectorAll(controls)) : [] };
}

function rememberFocus({ target }: FocusEvent): void {
  lastFocus = focusPointOf(target as HTMLElement);
}

/** Remembers the control that was clicked, or pressed with Enter or Space, for its screen or sheet. */
function rememberPress(event: Event): void {
  if (event instanceof KeyboardEvent && !/^(Enter| )$/.test(event.key)) return;
  const control = (event.target as Element).closest?.<HTMLElement>(`${controls}, [tabindex]`);
  const focusPoint = control && focusPointOf(control);
  if (focusPoint?.area) lastPresses.set(focusPoint.area, focusPoint);
}

/** Returns false if the element can't take the focus. */
function focus(element: HTMLElement): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  // Don't scroll to an element that has moved out of view, such as a row that was sorted to the end of its
  // list.
  const isFar = bottom < 0 || top > window.innerHeight;
  element.focus({ preventScroll: isFar || element.matches('h1, h2') });
  return document.activeElement === element;
}

function focusHeadingOf(area: Element): void {
  const heading = area.querySelector<HTMLElement>('h1') ?? area.querySelector<HTMLElement>('h2');
  if (!heading) return;
  heading.tabIndex = -1;
  heading.style.outline = 'none';
  focus(heading);
}

/**
 * Returns the control that has replaced a missing one: a row that was opened has become a card with a button.
 */
function findReplacement(area: Element, { control, areaControls }: FocusPoint): HTMLElement | undefined {
  const before = areaControls
    .slice(0, Math.max(areaControls.indexOf(control), 0))
    .reverse()
    .find(isReachable);
  const now = Array.from(area.querySelectorAll<HTMLElement>(controls));
  const next = before && now[now.indexOf(before) + 1];
  return next && !areaControls.includes(next) ? next : undefined;
}

/**
 * Returns the nearest control to a button that has disabled itself: preferably after it, otherwise before.
 * Never a text field, which would open the keyboard.
 */
function findNearestControl(control: HTMLElement): HTMLElement | undefined {
  for (let around = control.parentElement; around; around = around.parentElement) {
    const near = Array.from(around.querySelectorAll<HTMLElement>(controls));
    const index = near.indexOf(control);
    const beside = [...near.slice(index + 1), ...near.slice(0, index).reverse()].find(
      (candidate) => isReachable(candidate) && !isTextField(candidate),
    );
    if (beside) return beside;
  }
}

/**
 * Restores the focus after its control has gone or was covered. Tries the control itself, its replacement,
 * then its neighbours, and finally the heading. Skips text fields, which would open a phone's keyboard.
 */
function restoreFocus(area: Element): void {
  const focusPoint = lastFocus?.area === area ? lastFocus : lastPresses.get(area);
  if (!focusPoint) return focusHeadingOf(area);
  const { control, areaControls } = focusPoint;
  if (isReachable(control) && focus(control)) return;
  if (area.contains(control) && isDisabled(control))
    return void focus(findNearestControl(control) ?? control);
  const next = findReplacement(area, focusPoint);
  if (next && (!isTextField(next) || hasKeyboard()) && focus(next)) return;
  const index = areaControls.indexOf(control);
  const neighbours = [
    ...areaControls.slice(index + 1),
    ...areaControls.slice(0, Math.max(index, 0)).reverse(),
  ];
  const isTaken = neighbours.some(
    (neighbour) => isReachable(neighbour) && !isTextField(neighbour) && focus(neighbour),
  );
  if (!isTaken) focusHeadingOf(area);
}

/** Updates the page title, and moves the focus to a new screen's heading or back to where it was lost. */
function updateFocus(): void {
  updateTimer = undefined;
  const screen = currentScreen();
  const heading = screen?.querySelector('h1');
  const title = heading?.getAttribute('aria-label') ?? heading?.textContent;
  if (title) document.title = title;
  const sheet = topSheet();
  const isNewPage = sheet !== shownSheet && !!sheet?.querySelector('h1');
  shownSheet = sheet;
  if (isNewPage) return focusHeadingOf(sheet!);
  const area = sheet ?? screen;
  if (!area) return;
  const isNew = area === screen && screen !== shownScreen;
  if (isNew && !screen.querySelector('h1, h2')) return; // The screen is still rendering.
  if (area === screen) shownScreen = screen;
  const { activeElement } = document;
  const isNowhere = !activeElement || activeElement === document.body || !isReachable(activeElement);
  const isLost = isNowhere && !!lastFocus && !isReachable(lastFocus.control);
  if (isLost) restoreFocus(area);
  else if (isNew && !area.contains(activeElement)) focusHeadingOf(area);
}

function scheduleFocusUpdate(): void {
  updateTimer ??= setTimeout(updateFocus, settleDelay);
}

/**
 * React Native Web blurs a text field on Enter to close the phone's keyboard. On computers, restore the
 * focus.
 */
function keepFocusOnEnter({ target, key }: KeyboardEvent): void {
  const field = target as HTMLElement;
  if (key !== 'Enter' || !field.matches?.('input') || !hasKeyboard()) return;
  const restoreFieldFocus = () => {
    if (document.activeElement === document.body && isReachable(field)) field.focus();
  };
  // The field blurs one turn later.
  setTimeout(() => setTimeout(restoreFieldFocus));
}

/**
 * An element outside the page's tab order, such as a toast with a button, and the control that had the focus
 * before it.
 */
let aside: { place: HTMLElement; cameFrom?: HTMLElement; isLeft?: boolean } | null = null;

/**
 * Moves the focus from any control to the aside element on Tab, once, and then back to where the user was.
 */
function tabThroughAside(event: KeyboardEvent): void {
  if (event.key !== 'Tab' || !aside) return;
  const { place, cameFrom, isLeft } = aside;
  const focused = document.activeElement as HTMLElement;
  const stops = Array.from(place.querySelectorAll<HTMLElement>(controls));
  if (!place.contains(focused)) {
    if (cameFrom || event.shiftKey || !isReachable(place)) return;
    aside.cameFrom = focused;
    event.preventDefault();
    focus(stops[0]);
  } else if (cameFrom && !isLeft && focused === (event.shiftKey ? stops[0] : stops.at(-1))) {
    // Only once: after the page's last control, Tab goes on to its first.
    aside.isLeft = true;
    // On Tab, the browser itself moves on from this control.
    cameFrom.focus();
    if (event.shiftKey) event.preventDefault();
  }
}

/**
 * Manages the keyboard focus. New screens focus their heading. If the focused control disappears, the focus
 * goes to its replacement or neighbour. Hidden screens are `inert`.
 */
export const screenFocus = {
  /** Begins to manage the focus. Call once, before the first page shows. */
  start(): void {
    document.addEventListener('focusin', rememberFocus);
    document.addEventListener('click', rememberPress, true);
    document.addEventListener('keydown', rememberPress, true);
    document.addEventListener('keydown', keepFocusOnEnter, true);
    document.addEventListener('keydown', tabThroughAside, true);
    new MutationObserver(scheduleFocusUpdate).observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['inert', 'role', 'aria-disabled'],
    });
  },

  /** Makes a hidden screen inert, so that it can't get the focus. */
  setVisible(frame: unknown, isShown: boolean): void {
    (frame as HTMLElement | null)?.toggleAttribute('inert', !isShown);
  },

  /**
   * True if text fields keep the focus after their text was accepted: on computers, no on-screen keyboard has
   * to close.
   */
  keepsFieldFocus: hasKeyboard,

  /** Focuses the heading after the content of a screen was replaced, such as by the next step of a wizard. */
  focusHeading(_heading: string): void {
    clearTimeout(updateTimer);
    updateTimer = undefined;
    const area = topSheet() ?? currentScreen();
    if (area) focusHeadingOf(area);
  },

  /** Only phones need this: in browsers, the focus of a control that has gone is restored. */
  moveTo: (_control: unknown): void => undefined,

  /**
   * Makes an element the next tab stop from wherever the focus is. Returns a function that ends this and
   * restores the focus.
   */
  makeNextTabStop(frame: unknown): () => void {
    const place = frame as HTMLElement;
    aside = { place };
    return () => {
      if (aside?.place !== place) return;
      if (place.contains(document.activeElement)) aside.cameFrom?.focus();
      aside = null;
    };
  },

  /** Makes the page inert while something covers it. Returns a function that ends this. */
  coverPage(): () => void {
    const changeCoverCount = (step: number) => {
      coverCount += step;
      document.getElementById('root')?.toggleAttribute('inert', coverCount > 0);
    };
    changeCoverCount(1);
    return () => changeCoverCount(-1);
  },
};
