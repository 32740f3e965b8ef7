/** What is on its way, such as a sheet that makes room for the next, is waited for, in milliseconds. */
const calm = 60;

/** Those of a group too, which has one stop of the Tab key for them all. */
const controls =
  'a[href], button, input, textarea, select, [tabindex="0"], [role=checkbox], [role=radio], [role=tab]';

/** Where somebody is: the control, its screen or sheet, and what stands around it in case it goes. */
interface Place {
  control: HTMLElement;
  area: Element | null;
  around: HTMLElement[];
}

let last: Place | null = null;
/** What was pressed last on each screen and sheet: there one goes on after a toast, a sheet or another screen. */
const pressed = new WeakMap<Element, Place>();
let shownScreen: Element | null = null;
let shownSheet: Element | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;
let covers = 0;

/** What is busy comes back. */
const isOff = (element: Element) => element.matches('[aria-disabled=true]:not([aria-busy=true])');
const isReachable = (element: Element) =>
  element.isConnected && !element.closest('[inert]') && !isOff(element);
const isTyped = (element: Element) => element.matches('input, textarea');
const hasKeyboard = () => matchMedia('(pointer: fine)').matches;

/** The screen before the person, also when a sheet covers it: others are inert by themselves. */
const screenInSight = (): HTMLElement | undefined =>
  Array.from(document.querySelectorAll<HTMLElement>('#root main'))
    .filter((screen) => !screen.closest('[inert]:not(#root)'))
    .pop();
const sheetInSight = () => Array.from(document.querySelectorAll<HTMLElement>('[role=dialog]')).pop();

function placeOf(control: HTMLElement): Place {
  const area = control.closest('main, [role=dialog]');
  return { control, area, around: area ? Array.from(area.querySelectorAll(controls)) : [] };
}

function rememberFocus({ target }: FocusEvent): void {
  last = placeOf(target as HTMLElement);
}

function rememberPress(event: Event): void {
  if (event instanceof KeyboardEvent && !/^(Enter| )$/.test(event.key)) return;
  const control = (event.target as Element).closest?.<HTMLElement>(`${controls}, [tabindex]`);
  const place = control && placeOf(control);
  if (place?.area) pressed.set(place.area, place);
}

function take(element: HTMLElement): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  // What has moved to the far end of a list would take the person there.
  const isFar = bottom < 0 || top > window.innerHeight;
  element.focus({ preventScroll: isFar || element.matches('h1, h2') });
  return document.activeElement === element;
}

function takeHeading(area: Element): void {
  const heading = area.querySelector<HTMLElement>('h1') ?? area.querySelector<HTMLElement>('h2');
  if (!heading) return;
  heading.tabIndex = -1;
  heading.style.outline = 'none';
  take(heading);
}

/** What stands where another control was: a row that somebody opened has become a card. */
function inItsPlace(area: Element, { control, around }: Place): HTMLElement | undefined {
  const before = around
    .slice(0, Math.max(around.indexOf(control), 0))
    .reverse()
    .find(isReachable);
  const now = Array.from(area.querySelectorAll<HTMLElement>(controls));
  const next = before && now[now.indexOf(before) + 1];
  return next && !around.includes(next) ? next : undefined;
}

/** What stands closest to a button that has switched itself off: after it, or else before it. No field, as below. */
function besideIt(control: HTMLElement): HTMLElement | undefined {
  for (let around = control.parentElement; around; around = around.parentElement) {
    const near = Array.from(around.querySelectorAll<HTMLElement>(controls));
    const index = near.indexOf(control);
    const beside = [...near.slice(index + 1), ...near.slice(0, index).reverse()].find(
      (one) => isReachable(one) && !isTyped(one),
    );
    if (beside) return beside;
  }
}

/**
 * The control itself, what came in its place, what followed it, what came before it; else the heading. No field, which
 * would call a keyboard, unless it came in the control's place and there is a real one.
 */
function goBackInto(area: Element): void {
  const place = last?.area === area ? last : pressed.get(area);
  if (!place) return takeHeading(area);
  const { control, around } = place;
  if (isReachable(control) && take(control)) return;
  if (area.contains(control) && isOff(control)) return void take(besideIt(control) ?? control);
  const next = inItsPlace(area, place);
  if (next && (!isTyped(next) || hasKeyboard()) && take(next)) return;
  const index = around.indexOf(control);
  const neighbours = [...around.slice(index + 1), ...around.slice(0, Math.max(index, 0)).reverse()];
  const isTaken = neighbours.some((one) => isReachable(one) && !isTyped(one) && take(one));
  if (!isTaken) takeHeading(area);
}

/** Names the page after the screen, and brings the focus to a new screen, or back to where it got lost. */
function settle(): void {
  waiting = undefined;
  const screen = screenInSight();
  const heading = screen?.querySelector('h1');
  const title = heading?.getAttribute('aria-label') ?? heading?.textContent;
  if (title) document.title = title;
  const sheet = sheetInSight();
  const isNewPage = sheet !== shownSheet && !!sheet?.querySelector('h1');
  shownSheet = sheet;
  if (isNewPage) return takeHeading(sheet!);
  const area = sheet ?? screen;
  if (!area) return;
  const isNew = area === screen && screen !== shownScreen;
  if (isNew && !screen.querySelector('h1, h2')) return; // still on its way
  if (area === screen) shownScreen = screen;
  const { activeElement } = document;
  const isNowhere = !activeElement || activeElement === document.body || !isReachable(activeElement);
  const isLost = isNowhere && !!last && !isReachable(last.control);
  if (isLost) goBackInto(area);
  else if (isNew && !area.contains(activeElement)) takeHeading(area);
}

function settleSoon(): void {
  waiting ??= setTimeout(settle, calm);
}

/** Enter leaves a field, which closes a phone's keyboard. With a real one, the person stays where they are. */
function stayInField({ target, key }: KeyboardEvent): void {
  const field = target as HTMLElement;
  if (key !== 'Enter' || !field.matches?.('input') || !hasKeyboard()) return;
  const goBack = () => {
    if (document.activeElement === document.body && isReachable(field)) field.focus();
  };
  // The field is left a turn later.
  setTimeout(() => setTimeout(goBack));
}

/** What stands aside of the page with a way on, and where the person was when they came to it. */
let aside: { place: HTMLElement; cameFrom?: HTMLElement; isLeft?: boolean } | null = null;

/** From anywhere, the Tab key comes to what stands aside, once, and from there to what would have been next. */
function walkAside(event: KeyboardEvent): void {
  if (event.key !== 'Tab' || !aside) return;
  const { place, cameFrom, isLeft } = aside;
  const here = document.activeElement as HTMLElement;
  const stops = Array.from(place.querySelectorAll<HTMLElement>(controls));
  if (!place.contains(here)) {
    if (cameFrom || event.shiftKey || !isReachable(place)) return;
    aside.cameFrom = here;
    event.preventDefault();
    take(stops[0]);
  } else if (cameFrom && !isLeft && here === (event.shiftKey ? stops[0] : stops.at(-1))) {
    // Who comes by again, behind the page's last control, goes on to its first.
    aside.isLeft = true;
    // Forwards, the browser goes on from there by itself.
    cameFrom.focus();
    if (event.shiftKey) event.preventDefault();
  }
}

/**
 * Whoever uses the keys or a screen reader is always somewhere: on a new screen at its heading, after a change at the
 * row or its neighbour. What isn't shown can't be reached.
 */
export const screenFocus = {
  /** To be called once, before the first page shows. */
  start(): void {
    document.addEventListener('focusin', rememberFocus);
    document.addEventListener('click', rememberPress, true);
    document.addEventListener('keydown', rememberPress, true);
    document.addEventListener('keydown', stayInField, true);
    document.addEventListener('keydown', walkAside, true);
    new MutationObserver(settleSoon).observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['inert', 'role', 'aria-disabled'],
    });
  },

  setShown(frame: unknown, isShown: boolean): void {
    (frame as HTMLElement | null)?.toggleAttribute('inert', !isShown);
  },

  /** Whether one stays in a field when what was typed there is taken: nothing has to make room for a keyboard. */
  staysInField: hasKeyboard,

  /** A page in the place of the one before, on the same screen: one begins at its heading. */
  begin(): void {
    clearTimeout(waiting);
    waiting = undefined;
    const area = sheetInSight() ?? screenInSight();
    if (area) takeHeading(area);
  },

  /** The Tab key comes there next, wherever the person is. When it goes, they are where they were. */
  comesNext(frame: unknown): () => void {
    const place = frame as HTMLElement;
    aside = { place };
    return () => {
      if (aside?.place !== place) return;
      if (place.contains(document.activeElement)) aside.cameFrom?.focus();
      aside = null;
    };
  },

  /** While something lies above the page, until the result is called. */
  coverPage(): () => void {
    const change = (step: number) => {
      covers += step;
      document.getElementById('root')?.toggleAttribute('inert', covers > 0);
    };
    change(1);
    return () => change(-1);
  },
};
