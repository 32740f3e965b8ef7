import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Ces deux dernières semaines',
  options: ['Jamais', 'De temps en temps', 'Souvent', 'Presque toujours'],
  questions: [
    'Combien de fois ce que vous aimez d’habitude vous laissait-il de marbre ?',
    'Combien de fois tout vous a-t-il paru gris et lourd ?',
    'Combien de fois vos nuits ne vous ont-elles pas fait de bien, parce qu’elles étaient trop agitées ou beaucoup trop longues ?',
    'Combien de fois avez-vous manqué de force pour des choses ordinaires ?',
    'Combien de fois n’aviez-vous presque pas faim, ou ne pouviez-vous plus vous arrêter de manger ?',
    'Combien de fois avez-vous ressenti de la déception envers vous-même ?',
    'Combien de fois vos pensées ont-elles quitté ce que vous étiez en train de faire ?',
    'Combien de fois n’étiez-vous plus à votre rythme : au ralenti, ou sans pouvoir tenir en place ?',
    'Combien de fois avez-vous pensé à vous faire du mal, ou souhaité ne plus vivre ?',
  ],
} satisfies Questionnaire;
