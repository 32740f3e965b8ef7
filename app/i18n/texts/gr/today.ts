import { flavourConstants } from '@/config/flavourConstants';
import type english from '../en/today';

const { APP_NAME } = flavourConstants;

export default {
  Mark_as_Taken: 'Als erledigt markieren',
  mark_taken_message_1:
    'Das ist noch gar nicht fällig. Möchtest du es trotzdem schon eintragen? Dann ist es für diese Zeit erledigt.',
  uncheck_message: 'Möchtest du den Haken wirklich entfernen?',
  taken_at: 'Genommen um {time}',
  Snooze: 'Später erinnern',
  // How to take a medication
  without_instructions: 'Ohne Vorgaben',
  before_food: 'Vor dem Essen',
  with_food: 'Zum Essen',
  after_food: 'Nach dem Essen',
  before_bedtime: 'Vor dem Schlafengehen',
  // Rating and sharing
  rate_me_title: `Gefällt dir ${APP_NAME}?`,
  rate_me_message: 'Mit einer kurzen Bewertung finden uns auch andere.',
  rate_me_btn_2: 'App bewerten',
  quick_survey: 'Kurze Umfrage',
  share_quote_source: `Aus der Gesundheits-App ${APP_NAME}, kostenlos unter: `,
  speackwithadoctor: 'Mit einem Arzt sprechen',
  quick_log_failed: 'Das hat nicht geklappt. Bitte versuch es später nochmal.',
  // The Today tab
  today_progress: '{done} von {all} erledigt',
  today_choose_day: 'Anderen Tag wählen',
  today_ask_symptom: 'Wie stark ist es gerade?',
  today_ask_measurement: 'Wie ist der Wert gerade?',
  today_ask_yes_no: 'Ja oder nein?',
  today_ask_state: 'Wie ist es gerade?',
  today_whole_plan: 'Alles, was für diese Zeit geplant ist',
  today_done_at: 'Erledigt um {time}',
  today_undo: 'Rückgängig',
  today_mark_all: 'Alle abhaken',
  today_last_value: 'Letztes Mal: {value}, {date}',
  today_empty_title: 'Heute steht nichts an',
  today_empty_title_other: 'An diesem Tag steht nichts an',
  today_empty_title_past: 'An diesem Tag stand nichts an',
  today_empty_message: 'Füge ein Medikament oder ein Symptom hinzu und wähle, wann wir dich erinnern.',
  today_no_plan_title: 'Dein Tag beginnt mit einem Plan',
  today_no_plan_message: 'Leg einen Plan an, dann steht hier alles, woran du denken möchtest.',
  today_add_reminder: 'Erinnerung hinzufügen',
  today_first_visit:
    'Hier steht alles, was du für den Tag geplant hast. Tippe auf den Kreis, wenn es erledigt ist.',
  today_filter: 'Nur anzeigen',
  today_log_now: 'Jetzt eintragen',
  today_add_to_plan: 'In den Plan aufnehmen',
  today_yesterday: 'Gestern',
  today_all_taken_day: 'alles erledigt',
  today_add_title: 'Was möchtest du hinzufügen?',
  today_first_steps: 'Deine ersten Schritte',
  today_why_checkin: 'Halte fest, wie es dir heute geht.',
  today_why_careteam: 'Lass jemanden mitlesen, dem du vertraust.',
  today_why_goals: 'Wähle, was du erreichen möchtest.',
  today_not_a_number: 'Bitte gib eine Zahl ein, zum Beispiel 70,5.',
  number_limits: 'Bitte von {from} bis unter {below}.',
  number_from: 'Bitte mindestens {from}.',
  number_whole: 'Bitte gib eine ganze Zahl ein, zum Beispiel 120.',
  number_which: 'Sind es {whole} oder {parts}? Bitte schreib es so.',
  today_all_logged: '1 eingetragen | {count} eingetragen',
} satisfies Record<keyof typeof english, string>;
