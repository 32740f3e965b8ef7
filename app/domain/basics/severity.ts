/** The meaning of a value's colour. */
export type Tone = 'done' | 'attention' | 'danger';

/** Returns the tone of a severity from 1 to 10. A 0 has none. */
export function severityTone(severity: number): Tone | undefined {
  if (severity === 0) return undefined;
  if (severity < 4) return 'done';
  return severity < 7 ? 'attention' : 'danger';
}

/** Returns the tone of a value from 0 to 10, where more is better. */
export function wellnessTone(value: number): Tone {
  if (value < 4) return 'danger';
  return value < 7 ? 'attention' : 'done';
}
