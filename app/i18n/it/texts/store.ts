import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Piani fatti da chi se ne intende: con promemoria, e alcuni con una lezione al giorno. Iniziane uno e fallo tuo.',
  store_search: 'Cerca piani',
  store_none_found: 'Nessun piano con questo nome',
  store_empty: 'I primi piani arriveranno presto',
  store_from_before: 'Non hai connessione. Questi sono i piani della tua ultima visita.',
  store_start: 'Inizia questo piano',
  store_start_failed: 'Non è stato possibile iniziare il piano. Controlla la connessione e riprova.',
  store_copy: 'Fai una copia',
  store_share: 'Condividi questo piano',
  store_lessons: 'Una lezione al giorno',
  store_similar: 'Altri simili',
  store_started_title: 'Il tuo piano è pronto',
  store_started_message: 'Da ora “{name}” è il tuo piano attuale.',
  store_started_beside: 'Trovi “{name}” tra i tuoi piani. Il tuo piano resta quello attuale.',
  former_plan: 'Tutto ciò che avevi prima è ancora lì, in “{name}”.',
  former_plans: 'I tuoi altri piani sono ancora lì.',
  former_plan_back: 'Torna a {name}',
  store_to_lessons: 'Alla prima lezione',
  store_to_plan: 'Apri il mio piano',
  // Lessons
  lesson_of_today: 'La tua lezione di oggi',
  lesson_day_of: 'Giorno {day} di {all}',
  lesson_next: 'Prossima lezione',
  lesson_mark_done: 'Segna come fatta',
  lesson_open_again: 'Non ancora fatta',
  lessons_need_connection: 'Le lezioni richiedono la connessione',
  lessons_from_before: 'Le lezioni richiedono la connessione. Ecco a che punto eri.',
  lessons_none_found: 'Nessuna lezione con questo nome',
  lessons_not_here: 'Questo piano non ha lezioni',
} satisfies Partial<Record<keyof typeof english, string>>;
