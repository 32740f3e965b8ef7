import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I den seneste uge',
  options: ['Ingen', 'Lidt', 'En hel del', 'Rigtig meget'],
  questions: [
    'Hvor meget tid gik der med tanker, du ikke vil have?',
    'Hvor mange kræfter kostede disse tanker dig, på arbejdet eller med andre?',
    'Hvor megen bekymring gav disse tanker dig?',
    'Hvor megen opmærksomhed gav du dem?',
    'Hvor megen magt havde de over dig?',
    'Hvor meget tid gik der med ting, du måtte gøre igen og igen?',
    'Hvor mange kræfter kostede disse ritualer dig, på arbejdet eller med andre?',
    'Hvor megen frygt ville der være, hvis nogen holdt dig fra dem?',
    'Hvor megen plads gav du trangen?',
    'Hvor megen magt havde trangen over dig?',
  ],
} satisfies Questionnaire;
