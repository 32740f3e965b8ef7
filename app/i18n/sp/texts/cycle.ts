/*
 * Provides the Spanish texts for the menstrual cycle: the current phase, the countdowns, the
 * settings with their warnings, earlier periods, the calendar and the information sheet. The texts
 * hold placeholders in braces and, where a number decides the wording, two forms with " | "
 * between them. The index of this folder merges the object with the other Spanish texts into one
 * set, so its keys share a single namespace with theirs, which is why they carry prefixes such as
 * `cycle_`. The English file is imported for its type and serves as the list of permitted keys.
 */
import type english from '@/i18n/en/texts/cycle';

/**
 * The form before " | " is for one and the form after it for more: with a count of 1
 * `cycle_in_days` reads "mañana", with 5 it reads "en 5 días". Both forms of `cycle_tracker_5`
 * contain {day}, so the date is needed for the singular too. Names in braces must match what the
 * caller passes and stay untranslated, though their order may change: `cycle_tracker_alert_1` with
 * count 21 and cycle 28 reads "menos de 21 días en un ciclo de 28". `cycle_tracker_alert_3` puts
 * the number after a colon and so needs no plural. The 14 days in `cycle_luteal_length_info` are
 * plain text and don't follow a changed setting.
 */
export default {
  // The cycle step
  cycle_phase_period: 'Regla',
  cycle_phase_follicular: 'Fase folicular',
  cycle_phase_fertile: 'Fase fértil',
  cycle_phase_ovulation: 'Día de la ovulación',
  cycle_phase_luteal: 'Fase lútea',
  // "14th day of your cycle"
  cycle_day: '{day} día de tu ciclo',
  cycle_days_left: '1 día para tu próxima regla | {count} días para tu próxima regla',
  cycle_in_days: 'mañana | en {count} días',
  cycle_until: 'Hasta el {day}',
  cycle_notes: '¿Algo que quieras recordar?',
  cycle_tracker_4: 'Hoy es tu día estimado de ovulación',
  cycle_tracker_5: '1 día para la ovulación, el {day} | {count} días para la ovulación, el {day}',
  cycle_tracker_6:
    '1 día para tu próxima ovulación, el {day} | {count} días para tu próxima ovulación, el {day}',
  day_modal: 'Día {day}',
  // Cycle settings
  cycle_setting: 'Ajustes del ciclo',
  cycle_last_period: 'Primer día de tu última regla',
  cycle_length: 'Duración del ciclo',
  cycle_period_length: 'Duración de la regla',
  cycle_luteal_length: 'Fase lútea',
  cycle_length_info:
    'Cuenta desde el primer día de una regla hasta el día anterior a la siguiente. La mayoría de los ciclos duran de 21 a 35 días.',
  cycle_period_length_info: '¿Cuántos días sueles sangrar? Lo común es de tres a siete.',
  cycle_luteal_length_info:
    'El tiempo desde la ovulación hasta tu próxima regla. Si no lo sabes, déjalo en 14 días.',
  cycle_track: '¿Qué quieres seguir?',
  cycle_reminders: 'Recordatorios para tu ciclo',
  cycle_reminders_info: 'Te avisaremos el día anterior, a la hora que elijas.',
  cycle_estimate_note: 'Estos días son estimaciones. No confíes en ellos como método anticonceptivo.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: 'Tu fase lútea debe durar menos de {count} días en un ciclo de {cycle}',
  cycle_tracker_alert_3: 'Tu ciclo actual empezó el {day}; duración en días: {count}.',
  cycle_tracker_alert_5: '¿Empezó un nuevo ciclo el día que elegiste?',
  cycle_moved_back: '¿Tu última regla empezó el {day} y no el {former}?',
  // Earlier periods
  past_periods: 'Reglas anteriores',
  cycle_tracker_alert_7: 'Regla guardada',
  cycle_tracker_alert_8: '¿Quieres añadir otra?',
  cycle_exists: 'Ya tienes un ciclo aquí',
  cycle_tracker_alert_9: 'Este día es parte de un ciclo que ya guardaste. ¿Guardarlo de todos modos?',
  cycle_tracker_alert_10: 'Elige el primer día de esa regla.',
  cycle_too_near: 'Otra regla empezó a menos de {days} días de este día. Elige uno distinto.',
  // The calendar
  cycle_insights: 'Tu ciclo en detalle',
  cycle_preview: 'Calendario del ciclo',
  cycle_fertile: 'Fértil',
  cycle_expected: 'Previsto',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Primer día de la regla',
  cycle_first_day_expected: 'Primer día previsto de la regla',
  // The information sheet
  infopop_cycle_title: 'Tu ciclo',
  infopop_cycle_subtitle: 'Mira dónde estás y qué viene después.',
  infopop_cycle_heading1: 'Empieza con un día',
  infopop_cycle_description1: 'Escribe el primer día de tu última regla. Nosotros estimamos el resto.',
  infopop_cycle_heading2: 'Anota lo que notes',
  infopop_cycle_description2: 'Cólicos, antojos o un buen día: todo completa la imagen.',
  infopop_cycle_heading3: 'Que nada te sorprenda',
  infopop_cycle_description3: 'Activa recordatorios para la regla, la ovulación o el síndrome premenstrual.',
} satisfies Partial<Record<keyof typeof english, string>>;
