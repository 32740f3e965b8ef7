import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Oui', 'Non'],
  questions: [
    'Quittez-vous sans cesse, dans la colère, des gens que vous aimez ?',
    'Y a-t-il déjà eu un jour où vous vous êtes fait du mal, ou avez voulu mourir ?',
    'Cédez-vous à des envies que vous payez le lendemain ?',
    'Votre humeur bascule-t-elle plusieurs fois par jour ?',
    'Avez-vous des accès de rage qui vous font peur, ou font peur aux autres ?',
    'Soupçonnez-vous souvent les autres de vous vouloir du mal ?',
    'Le monde vous semble-t-il parfois être un décor de théâtre ?',
    'Y a-t-il souvent en vous un vide que rien ne remplit ?',
    'Avez-vous du mal à dire quel genre de personne vous êtes ?',
    'Feriez-vous presque n’importe quoi pour que personne ne vous quitte ?',
  ],
} satisfies Questionnaire;
