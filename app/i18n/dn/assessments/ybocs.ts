import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I den seneste uge',
  options: ['Ingen', 'Lidt', 'En hel del', 'Rigtig meget'],
  questions: [
    'Hvor meget tid gik der med uønskede tanker?',
    'Hvor meget energi kostede disse tanker dig, på arbejdet eller med andre?',
    'Hvor meget bekymring gav disse tanker dig?',
    'Hvor meget opmærksomhed gav du dem?',
    'Hvor meget magt havde de over dig?',
    'Hvor meget tid gik der med ting, du måtte gøre igen og igen?',
    'Hvor meget energi kostede disse ritualer dig, på arbejdet eller med andre?',
    'Hvor meget frygt ville der være, hvis nogen holdt dig fra dem?',
    'Hvor meget plads gav du trangen?',
    'Hvor meget magt havde trangen over dig?',
  ],
} satisfies Questionnaire;
