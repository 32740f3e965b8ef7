import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dans votre quotidien',
  options: ['Pas du tout', 'Seulement avec de l’aide', 'Sans aide'],
  questions: [
    'Téléphonez-vous ?',
    'Achetez-vous ce dont vous avez besoin ?',
    'Préparez-vous vos repas ?',
    'Gardez-vous votre logement propre ?',
    'Faites-vous votre lessive ?',
    'Allez-vous à des endroits trop loin pour la marche ?',
    'Prenez-vous vos médicaments comme il faut ?',
    'Vous occupez-vous de votre argent et de vos factures ?',
  ],
} satisfies Questionnaire;
