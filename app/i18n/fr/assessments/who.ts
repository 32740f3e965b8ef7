import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ces deux dernières semaines',
  options: ['Toujours', 'Presque toujours', 'Souvent', 'Parfois', 'Rarement', 'Jamais'],
  questions: [
    'Combien de fois étiez-vous de bonne humeur ?',
    'Combien de fois étiez-vous en paix avec vous-même ?',
    'Combien de fois aviez-vous envie de vous lever et de faire quelque chose ?',
    'Combien de fois votre nuit vous avait-elle fait du bien ?',
    'Combien de fois y avait-il dans la journée quelque chose qui comptait pour vous ?',
  ],
} satisfies Questionnaire;
