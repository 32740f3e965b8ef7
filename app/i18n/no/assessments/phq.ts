import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'De siste to ukene',
  options: ['Aldri', 'Av og til', 'Ofte', 'Nesten alltid'],
  questions: [
    'Hvor ofte lot ting du vanligvis liker, deg være kald?',
    'Hvor ofte virket alt grått og tungt?',
    'Hvor ofte gjorde nettene deg ikke godt, fordi de var for urolige eller altfor lange?',
    'Hvor ofte manglet du krefter til vanlige ting?',
    'Hvor ofte var du nesten ikke sulten, eller klarte ikke å slutte å spise?',
    'Hvor ofte var du skuffet over deg selv?',
    'Hvor ofte gled tankene bort fra det du holdt på med?',
    'Hvor ofte var du ute av takt: langsom, eller jaget rundt?',
    'Hvor ofte tenkte du på å gjøre deg selv noe, eller ønsket at du ikke levde mer?',
  ],
} satisfies Questionnaire;
