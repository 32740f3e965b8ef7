import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I din hverdag',
  options: ['Slet ikke', 'Kun med hjælp', 'Uden hjælp'],
  questions: [
    'Ringer du til folk?',
    'Køber du det, du har brug for?',
    'Laver du din mad?',
    'Holder du dit hjem rent?',
    'Vasker du dit tøj?',
    'Kommer du til steder, der er for langt væk til at gå til?',
    'Tager du din medicin, som du skal?',
    'Tager du dig af dine penge og regninger?',
  ],
} satisfies Questionnaire;
