import { shades } from '@/config/palette';

/** Escapes text for use in HTML. */
export const escapeHtml = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Returns a complete web page. `content` is HTML, and has to be escaped already. */
export const htmlPage = (title: string, content: string, language = 'en'): string => `<!doctype html>
<html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  :root { color-scheme: light dark }
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 3rem auto; padding: 0 1rem; color: #172036;
    overflow-wrap: anywhere }
  input, button { box-sizing: border-box; width: 100%; font: inherit; padding: .75rem; margin: .25rem 0 1rem }
  button, .button { border: 0; border-radius: .75rem; background: ${shades.light.accent}; color: white }
  .button { display: block; padding: .75rem; text-align: center; text-decoration: none }
  fieldset { border: 0; margin: 1.5rem 0; padding: 0; min-width: 0 }
  legend { font-weight: bold; padding: 0 }
  .choice { display: flex; align-items: center; gap: .75rem; padding: .5rem 0 }
  .choice input { flex: none; width: 1.5rem; height: 1.5rem; margin: 0; accent-color: ${shades.light.accent} }
  .choice small { display: block }
  @media (prefers-color-scheme: dark) { body { background: #0c1326; color: white } }
</style>
<main><h1>${escapeHtml(title)}</h1>${content}</main></html>`;

export const inputField = (label: string, name: string, type = 'text', value = ''): string =>
  `<label>${escapeHtml(label)}<input name="${name}" type="${type}" value="${escapeHtml(value)}"></label>`;

/** Returns a checkbox with a label, and a note below it. */
export const checkbox = (name: string, label: string, note: string, isTicked: boolean): string =>
  `<label class="choice"><input type="checkbox" name="${escapeHtml(name)}"${isTicked ? ' checked' : ''}>
   <span>${escapeHtml(label)}<small>${escapeHtml(note)}</small></span></label>`;

export const hiddenFields = (fields: Record<string, unknown>): string =>
  Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`)
    .join('');
