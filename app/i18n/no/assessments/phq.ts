import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'De siste to ukene',
  options: ['Aldri', 'Av og til', 'Ofte', 'Nesten alltid'],
  questions: [
    'Hvor ofte ga ting du vanligvis liker, deg lite glede?',
    'Hvor ofte virket alt grått og tungt?',
    'Hvor ofte var nettene dårlige for deg, fordi de var for urolige eller altfor lange?',
    'Hvor ofte manglet du krefter til vanlige ting?',
    'Hvor ofte hadde du svært liten matlyst, eller spiste du mer enn du ville?',
    'Hvor ofte var du skuffet over deg selv?',
    'Hvor ofte gled tankene bort fra det du holdt på med?',
    'Hvor ofte var du ute av takt: uvanlig langsom, eller drevet av uro?',
    'Hvor ofte tenkte du på å skade deg selv, eller ønsket du at du var død?',
  ],
} satisfies Questionnaire;
