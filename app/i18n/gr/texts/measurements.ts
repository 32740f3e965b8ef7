import type english from '@/i18n/en/texts/measurements';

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
  // In the check-in: “Last 70.6 · Goal 68”
  measured_again: 'Noch einmal messen',
  measured_auto: 'Aus meiner Gesundheits-App übernehmen',
  measured_from: 'Aus {source}, {time}',
  measured_goal: 'Ziel {value}',
  measured_half: 'Gib beide Werte ein, zum Beispiel 120 und 80.',
  measured_last: 'Zuletzt {value}',
  measured_none: 'Was möchtest du messen?',
  measured_none_hint: 'Füg es oben hinzu. Von da an trägst du den Wert hier ein.',
  measured_notes: 'Wie hast du gemessen?',
  measured_nothing: 'Für diesen Tag gibt es noch keinen Wert.',
  measured_same: 'Wie beim letzten Mal: {value}',
  measured_settings: 'Ziel und Erinnerungen',
  // The ends of a scale from 0 to 10, as for energy and stress
  scale_lowest: 'Sehr niedrig',
  scale_highest: 'Sehr hoch',
  infopop_measurement_title: 'Deine Werte auf einen Blick',
  infopop_measurement_subtitle: 'Gewicht, Blutdruck und alles, was du misst.',
  infopop_measurement_heading1: 'Eintippen und speichern',
  infopop_measurement_description1:
    'Jeder Messwert hat sein Feld. Was du nicht gemessen hast, lässt du leer.',
  infopop_measurement_heading2: 'Dein Ziel im Blick',
  infopop_measurement_description2: 'Der letzte Wert und dein Ziel stehen daneben.',
  infopop_measurement_heading3: 'Für das Gespräch in der Praxis',
  infopop_measurement_description3: 'Die Berichte machen aus deinen Werten Diagramme.',
  // For the phone’s assistant
  openCheckInMeasurements: 'Meine Messwerte eintragen',
  TrackMeasurements: 'Trag Gewicht, Blutdruck und mehr ein',
  // Adding and editing
  add_measure: 'Messwert hinzufügen',
  add_measurement_txt: 'Wähle einen Messwert. Einheit, Ziel und Erinnerungen kannst du ergänzen.',
  search_measurement: 'Messwert suchen oder hinzufügen',
  vitals_notes: 'Notizen, zum Beispiel wann du misst',
  measurement_added: 'Messwert hinzugefügt',
  measurement_updated: 'Messwert gespeichert',
  measurement_deleted: 'Messwert gelöscht.',
} satisfies Partial<Record<keyof typeof english, string>>;
