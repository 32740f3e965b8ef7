import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In den letzten zwei Wochen',
  options: ['Immer', 'Fast immer', 'Oft', 'Manchmal', 'Selten', 'Nie'],
  questions: [
    'Wie oft warst du gut gelaunt?',
    'Wie oft warst du mit dir im Reinen?',
    'Wie oft hattest du Lust, aufzustehen und etwas zu tun?',
    'Wie oft hat dir deine Nacht gutgetan?',
    'Wie oft gab es am Tag etwas, das dir wichtig war?',
  ],
} satisfies Questionnaire;
