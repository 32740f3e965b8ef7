import { flavourConstants } from '@/config/flavourConstants';
import type english from '../en/today';

const { APP_NAME } = flavourConstants;

export default {
  Mark_as_Taken: 'Als genommen markieren',
  // The name isn’t told: a question mark stands between the two.
  mark_taken_message_1: 'Das ist noch gar nicht fällig. Hast du es schon genommen',
  mark_taken_message__2: 'Wir tragen es für die geplante Zeit ein.',
  uncheck_message: 'Möchtest du den Haken wirklich entfernen?',
  taken_at: 'Genommen um',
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
} satisfies Record<keyof typeof english, string>;
