/** Screen readers announce changes only in elements that they already know. In milliseconds. */
const announceDelay = 100;
/** Then the text is removed, so that the screen reader doesn't find it on the page later. In milliseconds. */
const removeDelay = 10_000;
const visuallyHidden =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

let liveRegion: HTMLElement | undefined;
let removeTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * Announces a text through a hidden live region. It has to lie inside an open sheet, because the sheet hides
 * everything else from screen readers.
 */
export function announce(text: string): void {
  if (!liveRegion) {
    liveRegion = document.createElement('div');
    liveRegion.setAttribute('role', 'status');
    liveRegion.style.cssText = visuallyHidden;
  }
  const region = liveRegion;
  const container = Array.from(document.querySelectorAll('[role=dialog]')).pop() ?? document.body;
  if (region.parentElement !== container) container.append(region);
  region.textContent = '';
  clearTimeout(removeTimer);
  setTimeout(() => (region.textContent = text), announceDelay);
  removeTimer = setTimeout(() => (region.textContent = ''), removeDelay);
}
