import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Pourriez-vous vous assoupir ici ?',
  options: ['Jamais', 'Peut-être', 'Probablement', 'Presque à coup sûr'],
  questions: [
    'Dans un fauteuil avec un livre',
    'Devant un film à la maison',
    'À un concert ou à une conférence',
    'Dans un bus ou un train, loin de chez vous',
    'Sur le canapé l’après-midi',
    'En bavardant avec quelqu’un',
    'De retour à votre bureau après un bon repas de midi',
    'Au volant, à un feu rouge',
  ],
} satisfies Questionnaire;
