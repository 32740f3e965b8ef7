import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'Mestruazioni',
  cycle_phase_follicular: 'Fase follicolare',
  cycle_phase_fertile: 'Fase fertile',
  cycle_phase_ovulation: 'Giorno dell’ovulazione',
  cycle_phase_luteal: 'Fase luteale',
  // "14th day of your cycle"
  cycle_day: '{day} giorno del tuo ciclo',
  cycle_days_left: '1 giorno alle prossime mestruazioni | {count} giorni alle prossime mestruazioni',
  cycle_in_days: 'domani | tra {count} giorni',
  cycle_until: 'Fino a {day}',
  cycle_notes: 'C’è qualcosa che vuoi ricordare?',
  cycle_tracker_4: 'Oggi è il giorno stimato della tua ovulazione',
  cycle_tracker_5: '1 giorno all’ovulazione: {day} | {count} giorni all’ovulazione: {day}',
  cycle_tracker_6:
    '1 giorno alla prossima ovulazione: {day} | {count} giorni alla prossima ovulazione: {day}',
  day_modal: 'Giorno {day}',
  // Cycle settings
  cycle_setting: 'Impostazioni del ciclo',
  cycle_last_period: 'Primo giorno delle ultime mestruazioni',
  cycle_length: 'Durata del ciclo',
  cycle_period_length: 'Durata delle mestruazioni',
  cycle_luteal_length: 'Fase luteale',
  cycle_length_info:
    'Conta dal primo giorno di una mestruazione al giorno prima della successiva. La maggior parte dei cicli dura da 21 a 35 giorni.',
  cycle_period_length_info: 'Quanti giorni dura di solito il sanguinamento? Da tre a sette è comune.',
  cycle_luteal_length_info:
    'Il tempo dall’ovulazione alle mestruazioni successive. Se non lo conosci, lascia 14 giorni.',
  cycle_track: 'Che cosa vuoi seguire?',
  cycle_reminders: 'Promemoria per il ciclo',
  cycle_reminders_info: 'Ti avvisiamo il giorno prima, all’ora che scegli.',
  cycle_estimate_note: 'Questi giorni sono stime. Non affidarti a loro come contraccezione.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: 'La tua fase luteale deve durare meno di {count} giorni con un ciclo di {cycle}',
  cycle_tracker_alert_3: 'Inizio del ciclo attuale: {day}; durata in giorni: {count}.',
  cycle_tracker_alert_5: 'È iniziato un nuovo ciclo nel giorno che hai scelto?',
  cycle_moved_back: 'Inizio delle ultime mestruazioni: {day} e non {former}?',
  // Earlier periods
  past_periods: 'Mestruazioni precedenti',
  cycle_tracker_alert_7: 'Mestruazioni salvate',
  cycle_tracker_alert_8: 'Vuoi aggiungerne altre?',
  cycle_exists: 'Hai già un ciclo qui',
  cycle_tracker_alert_9: 'Questo giorno fa parte di un ciclo già salvato. Salvare lo stesso?',
  cycle_tracker_alert_10: 'Scegli il primo giorno di quelle mestruazioni.',
  cycle_too_near:
    'Altre mestruazioni sono iniziate a meno di {days} giorni da questo giorno. Scegline un altro.',
  // The calendar
  cycle_insights: 'Il tuo ciclo nei dettagli',
  cycle_preview: 'Calendario del ciclo',
  cycle_fertile: 'Fertile',
  cycle_expected: 'Previsto',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Primo giorno delle mestruazioni',
  cycle_first_day_expected: 'Primo giorno previsto delle mestruazioni',
  // The information sheet
  infopop_cycle_title: 'Il tuo ciclo',
  infopop_cycle_subtitle: 'Vedi a che punto sei e che cosa viene dopo.',
  infopop_cycle_heading1: 'Comincia da un giorno',
  infopop_cycle_description1:
    'Inserisci il primo giorno delle ultime mestruazioni. Il resto lo stimiamo noi.',
  infopop_cycle_heading2: 'Annota ciò che noti',
  infopop_cycle_description2: 'Crampi, voglie o una buona giornata: tutto completa il quadro.',
  infopop_cycle_heading3: 'Niente sorprese',
  infopop_cycle_description3: 'Attiva i promemoria per mestruazioni, ovulazione o sindrome premestruale.',
} satisfies Partial<Record<keyof typeof english, string>>;
