import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quand vous manquez de sommeil, à quel point est-ce difficile ?',
  options: ['Très difficile', 'Difficile', 'Un peu difficile', 'Pas difficile'],
  questions: [
    'Garder l’esprit sur une chose',
    'Savoir ce que vous alliez faire',
    'Conduire sur quelques rues',
    'Conduire pendant des heures',
    'Recevoir du monde, ou aller chez des gens',
    'Garder patience avec vos proches',
    'Tenir sans dormir jusqu’à la fin d’un film',
    'Faire quelque chose le soir',
    'Avancer dans vos tâches le matin',
    'Avoir envie de tendresse et de sexe',
  ],
} satisfies Questionnaire;
