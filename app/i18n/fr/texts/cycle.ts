/*
 * Holds the French wording for tracking a menstrual cycle: the phases, the countdowns to the next
 * period or ovulation, the settings with their explanations, questions about earlier periods, and
 * the calendar. Several texts have a form for one and a form for more, parted by " | ", with the
 * singular first. Other texts avoid the choice by setting the number behind a colon. The settings
 * also state figures and promises in plain words, which have to agree with what the app calculates
 * and when it sends reminders.
 */
import type english from '@/i18n/en/texts/cycle';

/**
 * `{day}` isn't the same kind of value everywhere: `cycle_day` needs an ordinal such as "14e",
 * `day_modal` reads well with a bare number, and `cycle_until` takes a date. `cycle_in_days` drops
 * the figure in its first form, so 1 gives "demain" and 3 gives "dans 3 jours". The length is
 * explained as running from the first day of a period to the eve of the next: periods that start
 * on 1 and 29 March make 28 days. `cycle_reminders_info` promises notice one day ahead, and the
 * luteal hint names 14 days, so both depend on those settings staying as they are.
 */
export default {
  // The cycle step
  cycle_phase_period: 'Règles',
  cycle_phase_follicular: 'Phase folliculaire',
  cycle_phase_fertile: 'Phase fertile',
  cycle_phase_ovulation: 'Jour de l’ovulation',
  cycle_phase_luteal: 'Phase lutéale',
  // "14th day of your cycle"
  cycle_day: '{day} jour de votre cycle',
  cycle_days_left: '{count} jour avant vos prochaines règles | {count} jours avant vos prochaines règles',
  cycle_in_days: 'demain | dans {count} jours',
  cycle_until: 'Jusqu’au {day}',
  cycle_notes: 'Quelque chose à retenir ?',
  cycle_tracker_4: 'Votre ovulation est estimée à aujourd’hui',
  cycle_tracker_5: '{count} jour avant l’ovulation, le {day} | {count} jours avant l’ovulation, le {day}',
  cycle_tracker_6:
    '{count} jour avant votre prochaine ovulation, le {day} | {count} jours avant votre prochaine ovulation, le {day}',
  day_modal: 'Jour {day}',
  // Cycle settings
  cycle_setting: 'Réglages du cycle',
  cycle_last_period: 'Premier jour de vos dernières règles',
  cycle_length: 'Durée du cycle',
  cycle_period_length: 'Durée de vos règles',
  cycle_luteal_length: 'Phase lutéale',
  cycle_length_info:
    'Comptez du premier jour des règles jusqu’à la veille des suivantes. La plupart des cycles durent de 21 à 35 jours.',
  cycle_period_length_info: 'Combien de jours saignez-vous d’habitude ? De trois à sept est courant.',
  cycle_luteal_length_info:
    'Le temps entre l’ovulation et vos prochaines règles. Si vous ne le connaissez pas, laissez 14 jours.',
  cycle_track: 'Que voulez-vous suivre ?',
  cycle_reminders: 'Rappels de votre cycle',
  cycle_reminders_info: 'Nous vous préviendrons la veille, à l’heure de votre choix.',
  cycle_estimate_note: 'Ces jours sont des estimations. Ne vous y fiez pas pour la contraception.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1:
    'Votre phase lutéale doit être plus courte que {count} jours pour un cycle de {cycle} jours',
  cycle_tracker_alert_3: 'Votre cycle actuel a commencé le {day}, durée en jours : {count}.',
  cycle_tracker_alert_5: 'Un nouveau cycle a-t-il commencé le jour choisi ?',
  cycle_moved_back: 'Vos dernières règles ont-elles commencé le {day}, et non le {former} ?',
  // Earlier periods
  past_periods: 'Règles précédentes',
  cycle_tracker_alert_7: 'Règles enregistrées',
  cycle_tracker_alert_8: 'Voulez-vous en ajouter d’autres ?',
  cycle_exists: 'Il y a déjà un cycle ici',
  cycle_tracker_alert_9: 'Ce jour fait partie d’un cycle déjà enregistré. L’enregistrer quand même ?',
  cycle_tracker_alert_10: 'Choisissez le premier jour de ces règles.',
  cycle_too_near: 'D’autres règles ont commencé à moins de {days} jours de ce jour. Choisissez-en un autre.',
  // The calendar
  cycle_insights: 'Votre cycle en bref',
  cycle_preview: 'Calendrier du cycle',
  cycle_fertile: 'Fertile',
  cycle_expected: 'Prévu',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Premier jour des règles',
  cycle_first_day_expected: 'Premier jour prévu des règles',
  // The information sheet
  infopop_cycle_title: 'Votre cycle',
  infopop_cycle_subtitle: 'Sachez où vous en êtes, et ce qui vient ensuite.',
  infopop_cycle_heading1: 'Un jour suffit',
  infopop_cycle_description1: 'Entrez le premier jour de vos dernières règles. Nous estimons le reste.',
  infopop_cycle_heading2: 'Notez ce que vous remarquez',
  infopop_cycle_description2: 'Des crampes, des fringales ou un bon jour : tout complète le tableau.',
  infopop_cycle_heading3: 'Pas de surprise',
  infopop_cycle_description3: 'Activez des rappels pour les règles, l’ovulation ou le SPM.',
} satisfies Partial<Record<keyof typeof english, string>>;
