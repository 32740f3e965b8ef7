import type english from '../en/measurements';

export default {
  // The built-in measurements
  currentweight: 'Gewicht',
  bloodpressure_1: 'Blutdruck',
  caloriesconsumed: 'Aufgenommene Kalorien',
  caloriesburned: 'Verbrannte Kalorien',
  pain_1: 'Schmerzen',
  energy_1: 'Energie',
  attention_2: 'Konzentration',
  memory_1: 'Gedächtnis',
  measurement: 'Messwert',
  vital_settings: 'Vitalwerte',
  enable_disable_1: 'Wähle, was du messen möchtest.',
  vital_on: '{name}: eingeschaltet',
  vital_off: '{name}: ausgeschaltet',
  // For the phone’s assistant
  openCheckInMeasurements: 'Meine Messwerte eintragen',
  TrackMeasurements: 'Trag Gewicht, Blutdruck und mehr ein',
  // Adding and editing
  add_measure: 'Messwert hinzufügen',
  add_measurement_txt: 'Wähle einen Messwert. Einheit, Ziel und Erinnerungen kannst du ergänzen.',
  search_measurement: 'Messwert suchen oder hinzufügen',
  measurement_missing: 'Wähle einen Messwert oder gib seinen Namen ein.',
  vitals_txt: 'Den hast du schon. Hier ist er.',
  vitals_notes: 'Notizen, zum Beispiel wann du misst',
  measurement_added: 'Messwert hinzugefügt',
  measurement_updated: 'Messwert gespeichert',
  measurement_deleted: 'Messwert gelöscht',
  // A measurement of one’s own
  new_measurement: 'Neuer Messwert',
  create_new_measurement: 'Neuen Messwert anlegen',
  new_measurement_name: 'Name des neuen Messwerts',
  new_measurement_unit: 'Einheit (z. B. Stunden)',
  Ooops: 'Fast geschafft',
  vitals_message: 'Gib einen Namen und eine Einheit ein.',
  // Names of the report filters. The log list finds its entries by them: they are the same in every language.
  fpain: 'pain',
  fbp: 'bp',
  fweight: 'weight',
  fmemory: 'memory',
  fenergy: 'energy',
  ffocus: 'focus',
  fcalories: 'calories',
} satisfies Record<keyof typeof english, string>;
