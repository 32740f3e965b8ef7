import type english from '@/i18n/en/texts/measurements';

export default {
  // The built-in measurements
  currentweight: 'Peso',
  bloodpressure_1: 'Pressione sanguigna',
  caloriesconsumed: 'Calorie assunte',
  caloriesburned: 'Calorie bruciate',
  pain_1: 'Dolore',
  energy_1: 'Energia',
  attention_2: 'Concentrazione',
  memory_1: 'Memoria',
  measurement: 'Misurazione',
  vital_settings: 'Parametri vitali',
  enable_disable_1: 'Scegli che cosa vuoi misurare.',
  vital_on: '{name}: attivato',
  vital_off: '{name}: disattivato',
  // In the check-in: “Last 70.6 · Goal 68”
  measured_again: 'Misura di nuovo',
  measured_auto: 'Prendi dalla mia app della salute',
  measured_from: 'Da {source}, {time}',
  measured_goal: 'Obiettivo {value}',
  measured_half: 'Inserisci entrambi i valori, per esempio 120 e 80.',
  measured_last: 'Ultimo {value}',
  measured_none: 'Che cosa vuoi misurare?',
  measured_none_hint: 'Aggiungilo qui sopra, e poi inserisci qui il suo valore.',
  measured_notes: 'Come hai misurato?',
  measured_nothing: 'Non c’è ancora nessun valore di quel giorno.',
  measured_same: 'Come l’ultima volta: {value}',
  measured_settings: 'Obiettivo e promemoria',
  // The ends of a scale from 0 to 10, as for energy and stress
  scale_lowest: 'Molto basso',
  scale_highest: 'Molto alto',
  infopop_measurement_title: 'I tuoi valori a colpo d’occhio',
  infopop_measurement_subtitle: 'Peso, pressione e tutto ciò che misuri.',
  infopop_measurement_heading1: 'Scrivi e salva',
  infopop_measurement_description1:
    'Ogni misurazione ha il suo campo. Lascia vuoto ciò che non hai misurato.',
  infopop_measurement_heading2: 'Tieni in vista l’obiettivo',
  infopop_measurement_description2: 'Accanto ci sono l’ultimo valore e il tuo obiettivo.',
  infopop_measurement_heading3: 'Mostrali al medico',
  infopop_measurement_description3: '“Storico” trasforma i tuoi valori in grafici.',
  // For the phone’s assistant
  openCheckInMeasurements: 'Annota le mie misurazioni',
  TrackMeasurements: 'Annota peso, pressione e altro',
  // Adding and editing
  add_measure: 'Aggiungi misurazione',
  add_measurement_txt: 'Scegli una misurazione. Unità, obiettivo e promemoria sono facoltativi.',
  search_measurement: 'Cerca o aggiungi',
  vitals_notes: 'Note, per esempio quando misurare',
  measurement_added: 'Misurazione aggiunta',
  measurement_updated: 'Misurazione salvata',
  measurement_deleted: 'Misurazione eliminata.',
} satisfies Partial<Record<keyof typeof english, string>>;
