import type english from '../en/assessments';

export default {
  sleep_hygeine_label: 'Epworth-Schläfrigkeits-Skala (ESS)',
  sleep_hygeine_alert_message: 'Eine Frage ist noch offen.',
} satisfies Record<keyof typeof english, string>;
