/*
 * Holds the French wording for finding, starting and sharing ready-made plans, and for their daily
 * lessons. The texts follow someone from the search to the started plan and on to its lessons,
 * with separate wording for being offline, where what was there at the last visit is shown.
 */
import type english from '@/i18n/en/texts/store';

/**
 * Similar texts cover different cases. `store_none_found` answers a search, `store_empty` a store
 * that has no plans yet. `store_started_message` says the new plan is now the current one,
 * `store_started_beside` that one’s own plan stays current. "Faite" is feminine because it goes
 * with "leçon". `lesson_day_of` with 3 and 10 reads "Jour 3 sur 10".
 */
export default {
  store_introduction:
    'Des plans faits par des gens qui s’y connaissent : avec des rappels, et parfois une leçon par jour. Commencez-en un et adaptez-le.',
  store_search: 'Chercher un plan',
  store_none_found: 'Aucun plan de ce nom',
  store_empty: 'Les premiers plans arrivent bientôt',
  store_from_before: 'Vous êtes hors ligne. Voici les plans de votre dernière visite.',
  store_start: 'Commencer ce plan',
  store_start_failed: 'Le plan n’a pas pu commencer. Vérifiez votre connexion et réessayez.',
  store_copy: 'Faire une copie',
  store_share: 'Partager ce plan',
  store_lessons: 'Une leçon par jour',
  store_similar: 'Plans semblables',
  store_started_title: 'Votre plan est prêt',
  store_started_message: '« {name} » est maintenant votre plan actuel.',
  store_started_beside: 'Vous trouverez « {name} » parmi vos plans. Votre propre plan reste le plan actuel.',
  former_plan: 'Tout ce que vous aviez avant est encore là, dans « {name} ».',
  former_plans: 'Vos autres plans sont toujours là.',
  former_plan_back: 'Revenir à « {name} »',
  store_to_lessons: 'Voir la première leçon',
  store_to_plan: 'Ouvrir mon plan',
  // Lessons
  lesson_of_today: 'Votre leçon du jour',
  lesson_day_of: 'Jour {day} sur {all}',
  lesson_next: 'Leçon suivante',
  lesson_mark_done: 'Marquer comme faite',
  lesson_open_again: 'Pas encore faite',
  lessons_need_connection: 'Les leçons demandent une connexion',
  lessons_from_before: 'Les leçons demandent une connexion. Les voici telles que vous les avez laissées.',
  lessons_none_found: 'Aucune leçon de ce nom',
  lessons_not_here: 'Ce plan n’a pas de leçons',
} satisfies Partial<Record<keyof typeof english, string>>;
