import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Den siste uken',
  options: ['Ingen', 'Litt', 'Ganske mye', 'Svært mye'],
  questions: [
    'Hvor mye tid gikk med til uønskede tanker?',
    'Hvor mye krefter kostet disse tankene deg, på jobben eller sammen med andre?',
    'Hvor mye bekymring ga disse tankene deg?',
    'Hvor mye oppmerksomhet ga du dem?',
    'Hvor mye makt hadde de over deg?',
    'Hvor mye tid gikk med til ting du måtte gjøre om og om igjen?',
    'Hvor mye krefter kostet disse ritualene deg, på jobben eller sammen med andre?',
    'Hvor mye angst ville det bli om noen hindret deg i dem?',
    'Hvor mye plass ga du trangen?',
    'Hvor mye makt hadde trangen over deg?',
  ],
} satisfies Questionnaire;
