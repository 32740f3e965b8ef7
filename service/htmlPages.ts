/*
 * Builds web pages and form fields as HTML strings. The field helpers escape the texts they show,
 * so their results can be joined and passed to `htmlPage` as `content`, which goes in unchanged;
 * escaping them again would show the tags as text. In a frame, the page's script sets the class
 * `in-app`, which hides a heading marked by `isTitledByApp`. The script keeps the time of the last
 * sending on the form itself: at first `sentAt` is undefined, the comparison with NaN is false,
 * and the form goes out.
 */
import { shades } from '@/config/palette';

/** Escapes text for use in HTML. */
export const escapeHtml = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Returns the app's font in one weight. `sitePages` serves the files. */
const fontFace = (weight: number, file: string): string =>
  `@font-face { font-family: App; font-weight: ${weight}; src: url(/assets/fonts/${file}_latin.woff2) }`;

/**
 * Returns a complete web page. `content` is HTML, and has to be escaped already. If the app shows the page below
 * the same title (`isTitledByApp`), the page's own is left out there.
 */
export const htmlPage = (
  title: string,
  content: string,
  language = 'en',
  isTitledByApp = false,
): string => `<!doctype html>
<html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<script>
  if (self !== top) document.documentElement.className = 'in-app'
  // Double clicks must not send a form twice: users see only the second answer, which may be an error.
  addEventListener('submit', (event) => {
    if (event.timeStamp < event.target.sentAt + 2000) event.preventDefault()
    else event.target.sentAt = event.timeStamp
  })
</script>
<style>
  ${fontFace(400, '400Regular')} ${fontFace(600, '600SemiBold')} ${fontFace(700, '700Bold')}
  :root { color-scheme: light dark }
  body { font: 16px/1.5 App, system-ui, sans-serif; max-width: 22rem; margin: 3rem auto; padding: 0 1rem;
    color: #172036; overflow-wrap: anywhere }
  .in-app body { margin-top: 1rem }
  .in-app .titled-by-app { display: none }
  input, textarea, button { box-sizing: border-box; width: 100%; font: inherit; padding: .75rem; margin: .25rem 0 1rem }
  input, textarea { border: 1px solid #8592ab; border-radius: .75rem; background: none; color: inherit }
  button, .button { border: 0; border-radius: .75rem; background: ${shades.light.accent}; color: white; font-weight: 600 }
  .button { display: block; padding: .75rem; text-align: center; text-decoration: none }
  fieldset { border: 0; margin: 1.5rem 0; padding: 0; min-width: 0 }
  legend { font-weight: bold; padding: 0 }
  .choice { display: flex; align-items: center; gap: .75rem; padding: .5rem 0 }
  .choice input { flex: none; width: 1.5rem; height: 1.5rem; margin: 0; accent-color: ${shades.light.accent} }
  .choice small { display: block }
  @media (prefers-color-scheme: dark) { body { background: #0c1326; color: white } }
</style>
<main><h1${isTitledByApp ? ' class="titled-by-app"' : ''}>${escapeHtml(title)}</h1>${content}</main></html>`;

/**
 * The label encloses the input, so neither needs an id. `name` and `type` are inserted as they are
 * and have to be plain attribute text. A quote in `value` becomes `&#34;` and can't end the
 * attribute early.
 */
export const inputField = (label: string, name: string, type = 'text', value = ''): string =>
  `<label>${escapeHtml(label)}<input name="${name}" type="${type}" value="${escapeHtml(value)}"></label>`;

/** Returns a checkbox with a label, and a note below it. */
export const checkbox = (name: string, label: string, note: string, isTicked: boolean): string =>
  `<label class="choice"><input type="checkbox" name="${escapeHtml(name)}"${isTicked ? ' checked' : ''}>
   <span>${escapeHtml(label)}<small>${escapeHtml(note)}</small></span></label>`;

/**
 * Carries values along to the next request of a form. Null and undefined aren't dropped but sent
 * as empty text: `{ id: 7, note: null }` gives two inputs, with "7" and "". Other values go
 * through `String`, so a list `[1, 2]` arrives as "1,2".
 */
export const hiddenFields = (fields: Record<string, unknown>): string =>
  Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`)
    .join('');
