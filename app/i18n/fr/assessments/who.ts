import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ces deux dernières semaines',
  options: ['Toujours', 'Presque toujours', 'Souvent', 'Parfois', 'Rarement', 'Jamais'],
  questions: [
    'À quelle fréquence étiez-vous de bonne humeur ?',
    'À quelle fréquence étiez-vous en paix avec vous-même ?',
    'À quelle fréquence aviez-vous envie de vous lever et de faire quelque chose ?',
    'À quelle fréquence votre nuit vous avait-elle fait du bien ?',
    'À quelle fréquence y avait-il dans la journée quelque chose qui comptait pour vous ?',
  ],
} satisfies Questionnaire;
