import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'La semaine dernière',
  options: ['Pas du tout', 'Un peu', 'Beaucoup', 'Énormément'],
  questions: [
    'Des pensées dont vous ne voulez pas vous ont-elles pris du temps ?',
    'Ces pensées vous ont-elles coûté des forces, au travail ou avec les autres ?',
    'Ces pensées vous ont-elles donné du souci ?',
    'Leur avez-vous prêté attention ?',
    'Avaient-elles du pouvoir sur vous ?',
    'Des gestes que vous deviez refaire sans cesse vous ont-ils pris du temps ?',
    'Ces rituels vous ont-ils coûté des forces, au travail ou avec les autres ?',
    'Auriez-vous peur si quelqu’un vous en empêchait ?',
    'Avez-vous laissé de la place à ce besoin ?',
    'Ce besoin avait-il du pouvoir sur vous ?',
  ],
} satisfies Questionnaire;
