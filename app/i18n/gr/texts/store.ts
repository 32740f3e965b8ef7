import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Pläne von Leuten, die sich auskennen: mit Erinnerungen und manche mit einer Lektion am Tag. Starte einen und mach ihn zu deinem.',
  store_search: 'Pläne suchen',
  store_none_found: 'Kein Plan mit diesem Namen',
  store_empty: 'Bald findest du hier die ersten Pläne',
  store_from_before: 'Du bist offline. Das sind die Pläne von deinem letzten Besuch.',
  store_start: 'Plan starten',
  store_start_failed: 'Der Plan ließ sich nicht starten. Prüf deine Verbindung und versuch es nochmal.',
  store_copy: 'Kopie anlegen',
  store_share: 'Plan teilen',
  store_lessons: 'Eine Lektion am Tag',
  store_similar: 'Ähnliche Pläne',
  store_started_title: 'Dein Plan ist bereit',
  store_started_message: '„{name}“ ist ab jetzt dein aktueller Plan.',
  store_started_beside: 'Du findest „{name}“ bei deinen Plänen. Dein eigener Plan bleibt der aktuelle.',
  former_plan: 'Alles von vorher ist noch da, in „{name}“.',
  former_plans: 'Deine anderen Pläne sind noch da.',
  former_plan_back: 'Zurück zu {name}',
  store_to_lessons: 'Zur ersten Lektion',
  store_to_plan: 'Meinen Plan öffnen',
  // Lessons
  lesson_of_today: 'Deine Lektion für heute',
  lesson_day_of: 'Tag {day} von {all}',
  lesson_next: 'Nächste Lektion',
  lesson_mark_done: 'Als erledigt markieren',
  lesson_open_again: 'Doch noch nicht erledigt',
  lessons_need_connection: 'Lektionen brauchen eine Verbindung',
  lessons_from_before: 'Lektionen brauchen eine Verbindung. So hast du sie verlassen.',
  lessons_none_found: 'Keine Lektion mit diesem Namen',
  lessons_not_here: 'Dieser Plan hat keine Lektionen',
} satisfies Partial<Record<keyof typeof english, string>>;
