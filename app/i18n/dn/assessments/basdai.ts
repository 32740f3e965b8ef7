import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I den seneste uge',
  ends: ['Slet ikke', 'Ulideligt'],
  questions: [
    'Hvor træt og udmattet var du?',
    'Hvor ondt havde du i nakke, ryg eller hofter?',
    'Hvor hævede var andre led, eller hvor ondt gjorde de?',
    'Hvor ondt gjorde steder, når noget trykkede på dem?',
    'Hvor stiv var du, efter du stod op?',
    { text: 'Hvor længe blev du ved med at være stiv?', ends: ['Slet ikke', 'To timer eller mere'] },
  ],
} satisfies Questionnaire;
