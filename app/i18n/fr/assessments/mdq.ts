import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Y a-t-il déjà eu une période de plusieurs jours comme celle-ci ?',
  options: ['Non', 'Oui'],
  questions: [
    'Vous étiez de si belle humeur que les autres s’inquiétaient.',
    'Vous cherchiez la dispute pour un rien.',
    'Vous pensiez que rien n’était trop grand pour vous.',
    'Quelques heures au lit suffisaient, et vous étiez en pleine forme.',
    'Les mots jaillissaient, et personne d’autre ne pouvait placer un mot.',
    'Vos idées venaient plus vite que vous ne pouviez les suivre.',
    'La moindre chose vous éloignait de ce que vous aviez commencé.',
    'Vous aviez de la force pour deux.',
    'À midi, vous aviez fait ce qui prend normalement une semaine.',
    'Vous parliez à tous les inconnus et remplissiez toutes vos soirées.',
    'Votre désir sexuel était difficile à satisfaire.',
    'Vous faisiez des choses que vous avez trouvées imprudentes plus tard.',
    'Vous achetiez des choses au-dessus de vos moyens.',
    { text: 'Les choses auxquelles vous avez dit oui se sont-elles passées à une même période ?', lead: '' },
    {
      text: 'Combien d’ennuis cette période vous a-t-elle apportés ?',
      lead: '',
      options: ['Aucun', 'Un peu', 'Beaucoup', 'Énormément'],
    },
  ],
} satisfies Questionnaire;
