export default {
  sleep_hygeine_label: 'Epworth Sleepiness Scale (ESS)',
  sleep_hygeine_alert_message: 'There’s still a question without an answer.',
};
