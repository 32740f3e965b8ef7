/** What the history calls trackers that it doesn't know by their own name. */
export const sectionNames = {
  diary: 'notes',
  factor: 'factors',
  medication: 'adherence',
  symptom: 'symptoms',
  measurement: 'custom',
  fluid: 'fluids',
  sleep: 'sleepTracker',
  cycle: 'cycleTracker',
} as const;
