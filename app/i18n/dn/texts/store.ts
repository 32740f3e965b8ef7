import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Planer fra folk, der ved noget om det: med påmindelser, og nogle med en lektion om dagen. Start en, og gør den til din egen.',
  store_search: 'Søg i planer',
  store_none_found: 'Ingen plan med det navn',
  store_empty: 'De første planer kommer snart',
  store_from_before: 'Du er offline. Det er planerne fra dit sidste besøg.',
  store_start: 'Start denne plan',
  store_start_failed: 'Vi kunne ikke starte planen. Tjek din forbindelse, og prøv igen.',
  store_copy: 'Lav en kopi',
  store_share: 'Del denne plan',
  store_lessons: 'En lektion om dagen',
  store_similar: 'Flere af samme slags',
  store_started_title: 'Din plan er klar',
  store_started_message: '”{name}” er din aktuelle plan fra nu af.',
  store_started_beside: 'Du finder ”{name}” blandt dine planer. Din egen plan er stadig den aktuelle.',
  former_plan: 'Alt det, du havde før, er der stadig, i ”{name}”.',
  former_plans: 'Dine andre planer er der stadig.',
  former_plan_back: 'Tilbage til {name}',
  store_to_lessons: 'Til første lektion',
  store_to_plan: 'Åbn min plan',
  // Lessons
  lesson_of_today: 'Dagens lektion',
  lesson_day_of: 'Dag {day} af {all}',
  lesson_next: 'Næste lektion',
  lesson_mark_done: 'Markér som færdig',
  lesson_open_again: 'Ikke færdig endnu',
  lessons_need_connection: 'Lektioner kræver forbindelse',
  lessons_from_before: 'Lektioner kræver forbindelse. Sådan forlod du dem.',
  lessons_none_found: 'Ingen lektion med det navn',
  lessons_not_here: 'Denne plan har ingen lektioner',
} satisfies Partial<Record<keyof typeof english, string>>;
