import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Dalam keseharianmu',
  options: ['Tidak sama sekali', 'Hanya dengan bantuan', 'Sendiri'],
  questions: [
    'Apakah kamu menelepon orang?',
    'Apakah kamu membeli keperluanmu?',
    'Apakah kamu memasak makananmu?',
    'Apakah kamu menjaga rumahmu tetap bersih?',
    'Apakah kamu mencuci pakaianmu?',
    'Apakah kamu pergi ke tempat yang terlalu jauh untuk berjalan kaki?',
    'Apakah kamu menggunakan obatmu sebagaimana seharusnya?',
    'Apakah kamu mengurus uang dan tagihanmu?',
  ],
} satisfies Questionnaire;
