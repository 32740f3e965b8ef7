import type english from '@/i18n/en/texts/store';

export default {
  store_introduction:
    'Planer laget av folk som kan det: med påminnelser, og noen med en leksjon om dagen. Start en og gjør den til din egen.',
  store_search: 'Søk i planer',
  store_none_found: 'Ingen plan med dette navnet',
  store_empty: 'De første planene kommer snart',
  store_from_before: 'Du er frakoblet. Dette er planene fra forrige gang du var her.',
  store_start: 'Start denne planen',
  store_start_failed: 'Vi fikk ikke startet planen. Sjekk forbindelsen og prøv igjen.',
  store_copy: 'Lag en kopi',
  store_share: 'Del denne planen',
  store_lessons: 'En leksjon om dagen',
  store_similar: 'Lignende planer',
  store_started_title: 'Planen din er klar',
  store_started_message: '«{name}» er planen du bruker fra nå av.',
  store_started_beside: 'Du finner «{name}» blant planene dine. Din egen plan er fortsatt den du bruker.',
  former_plan: 'Alt du hadde fra før, ligger fortsatt i «{name}».',
  former_plans: 'De andre planene dine ligger der fortsatt.',
  former_plan_back: 'Tilbake til {name}',
  store_to_lessons: 'Til den første leksjonen',
  store_to_plan: 'Åpne planen min',
  // Lessons
  lesson_of_today: 'Dagens leksjon',
  lesson_day_of: 'Dag {day} av {all}',
  lesson_next: 'Neste leksjon',
  lesson_mark_done: 'Merk som gjort',
  lesson_open_again: 'Ikke gjort ennå',
  lessons_need_connection: 'Leksjoner krever nett',
  lessons_from_before: 'Leksjoner krever nett. Slik var de sist du så dem.',
  lessons_none_found: 'Ingen leksjon med dette navnet',
  lessons_not_here: 'Denne planen har ingen leksjoner',
} satisfies Partial<Record<keyof typeof english, string>>;
