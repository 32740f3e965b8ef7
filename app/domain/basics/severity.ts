/** What a colour says of a value. */
export type Tone = 'done' | 'attention' | 'danger';

/** How bad something is, from 1 to 10. Nothing is said about a 0 that was written down. */
export function severityTone(severity: number): Tone | undefined {
  if (severity === 0) return undefined;
  if (severity < 4) return 'done';
  return severity < 7 ? 'attention' : 'danger';
}

/** How good something is, from 0 to 10. */
export function wellnessTone(value: number): Tone {
  if (value < 4) return 'danger';
  return value < 7 ? 'attention' : 'done';
}
