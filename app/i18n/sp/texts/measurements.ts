import type english from '@/i18n/en/texts/measurements';

export default {
  // The built-in measurements
  currentweight: 'Peso',
  bloodpressure_1: 'Presión arterial',
  caloriesconsumed: 'Calorías consumidas',
  caloriesburned: 'Calorías quemadas',
  pain_1: 'Dolor',
  energy_1: 'Energía',
  attention_2: 'Concentración',
  memory_1: 'Memoria',
  measurement: 'Medición',
  vital_settings: 'Signos vitales',
  enable_disable_1: 'Elige lo que quieres medir.',
  vital_on: '{name}: activado',
  vital_off: '{name}: desactivado',
  // In the check-in: “Last 70.6 · Goal 68”
  measured_again: 'Medir otra vez',
  measured_auto: 'Tomar de mi app de salud',
  measured_from: 'De {source}, {time}',
  measured_goal: 'Meta {value}',
  measured_half: 'Escribe los dos valores, por ejemplo 120 y 80.',
  measured_last: 'Último {value}',
  measured_none: '¿Qué quieres medir?',
  measured_none_hint: 'Añádelo arriba y, desde entonces, escribe aquí su valor.',
  measured_notes: '¿Cómo lo mediste?',
  measured_nothing: 'Aún no hay ningún valor de ese día.',
  measured_same: 'Igual que la última vez: {value}',
  measured_settings: 'Meta y recordatorios',
  // The ends of a scale from 0 to 10, as for energy and stress
  scale_lowest: 'Muy bajo',
  scale_highest: 'Muy alto',
  infopop_measurement_title: 'Tus valores de un vistazo',
  infopop_measurement_subtitle: 'Peso, presión arterial y todo lo que mides.',
  infopop_measurement_heading1: 'Escribe y guarda',
  infopop_measurement_description1:
    'Cada medición tiene su campo. Deja vacío lo que no mediste.',
  infopop_measurement_heading2: 'Ten tu meta a la vista',
  infopop_measurement_description2: 'Al lado están tu último valor y tu meta.',
  infopop_measurement_heading3: 'Para tu cita médica',
  infopop_measurement_description3: 'Los informes convierten tus valores en gráficos.',
  // For the phone’s assistant
  openCheckInMeasurements: 'Anotar mis mediciones',
  TrackMeasurements: 'Anota peso, presión arterial y más',
  // Adding and editing
  add_measure: 'Añadir medición',
  add_measurement_txt: 'Elige una medición. La unidad, la meta y los recordatorios son opcionales.',
  search_measurement: 'Buscar o añadir',
  vitals_notes: 'Notas, por ejemplo cuándo medir',
  measurement_added: 'Medición añadida',
  measurement_updated: 'Medición guardada',
  measurement_deleted: 'Medición eliminada.',
} satisfies Record<keyof typeof english, string>;
