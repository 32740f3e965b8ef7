/** Returns a safe file name: without path separators, control characters and leading dots. */
export const safeFileName = (name: string): string =>
  name.replace(/[/\\:\u0000-\u001f]/g, '_').replace(/^[._\s]+|\s+$/g, '') || 'file';

const types: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  pdf: 'application/pdf',
  csv: 'text/csv',
  html: 'text/html',
  json: 'application/json',
  txt: 'text/plain',
  mp3: 'audio/mpeg',
};

export const mimeTypeOf = (name: string): string =>
  types[name.slice(name.lastIndexOf('.') + 1).toLowerCase()] ?? 'application/octet-stream';
