import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'De siste to ukene',
  options: ['Aldri', 'Av og til', 'Ofte', 'Nesten alltid'],
  questions: [
    'Hvor ofte var nervene dine tynnslitte?',
    'Hvor ofte gikk en bekymring rundt og rundt i hodet, selv om du hadde fått nok av den?',
    'Hvor ofte fant du noe å bekymre deg for overalt?',
    'Hvor ofte var det umulig å koble av, selv i en stille stund?',
    'Hvor ofte holdt en indre uro deg på beina?',
    'Hvor ofte gikk andre deg fort på nervene?',
    'Hvor ofte så du en katastrofe komme, uten å vite hvilken?',
  ],
} satisfies Questionnaire;
