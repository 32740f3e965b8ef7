import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ces deux dernières semaines',
  options: ['Jamais', 'De temps en temps', 'Souvent', 'Presque toujours'],
  questions: [
    'Combien de fois aviez-vous les nerfs à vif ?',
    'Combien de fois un souci a-t-il tourné dans votre tête, alors que vous en aviez assez ?',
    'Combien de fois avez-vous trouvé partout de quoi vous inquiéter ?',
    'Combien de fois n’avez-vous pas pu décrocher, même dans un moment calme ?',
    'Combien de fois une agitation intérieure ne vous laissait-elle pas en place ?',
    'Combien de fois les autres vous ont-ils vite tapé sur les nerfs ?',
    'Combien de fois avez-vous vu venir un malheur, sans savoir lequel ?',
  ],
} satisfies Questionnaire;
