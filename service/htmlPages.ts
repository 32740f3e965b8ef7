import { shades } from '@/config/palette';

/** What people have typed, made harmless. */
export const escaped = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A page for a browser. */
export const page = (title: string, content: string): string => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escaped(title)}</title>
<style>
  :root { color-scheme: light dark }
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 3rem auto; padding: 0 1rem; color: #172036;
    overflow-wrap: anywhere }
  input, button { box-sizing: border-box; width: 100%; font: inherit; padding: .75rem; margin: .25rem 0 1rem }
  button, .button { border: 0; border-radius: .75rem; background: ${shades.light.accent}; color: white }
  .button { display: block; padding: .75rem; text-align: center; text-decoration: none }
  @media (prefers-color-scheme: dark) { body { background: #0c1326; color: white } }
</style>
<h1>${escaped(title)}</h1>${content}</html>`;

export const field = (label: string, name: string, type = 'text', value = ''): string =>
  `<label>${escaped(label)}<input name="${name}" type="${type}" value="${escaped(value)}"></label>`;

export const hidden = (fields: Record<string, unknown>): string =>
  Object.entries(fields)
    .map(([name, value]) => `<input type="hidden" name="${escaped(name)}" value="${escaped(value)}">`)
    .join('');
