/** A screen reader has to know the place before words come into it, in milliseconds. */
const notice = 100;
/** Later, whoever reads through the page must not take the words for a part of it, in milliseconds. */
const spoken = 10_000;
const unseen = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

let place: HTMLElement | undefined;
let end: ReturnType<typeof setTimeout> | undefined;

/** Said by a screen reader, and by nothing else. An open sheet hides all that is outside it, so the words go there. */
export function speak(text: string): void {
  if (!place) {
    place = document.createElement('div');
    place.setAttribute('role', 'status');
    place.style.cssText = unseen;
  }
  const words = place;
  const around = Array.from(document.querySelectorAll('[role=dialog]')).pop() ?? document.body;
  if (words.parentElement !== around) around.append(words);
  words.textContent = '';
  clearTimeout(end);
  setTimeout(() => (words.textContent = text), notice);
  end = setTimeout(() => (words.textContent = ''), spoken);
}
