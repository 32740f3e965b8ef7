/** The names of history sections that differ from those of their trackers. */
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
