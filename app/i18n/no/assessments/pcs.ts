import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Når noe gjør vondt',
  options: ['Aldri', 'Iblant', 'Ofte', 'Hver gang'],
  questions: [
    'Jeg spør meg selv om og om igjen når det er over.',
    'Jeg tenker at jeg er for svak for det.',
    'Det virker endeløst.',
    'Det sluker alt annet.',
    'Jeg tror at ett minutt til er mer enn jeg holder ut.',
    'Jeg er redd for at det verste gjenstår.',
    'Tidligere smerter kommer tilbake i tankene.',
    'Jeg lengter bare etter å bli fri fra det.',
    'Tankene går tilbake til det, hva jeg enn gjør.',
    'Jeg kjenner etter igjen og igjen hvor sterkt det er.',
    'Jeg ber inni meg om at det skal ta slutt.',
    'Jeg føler meg prisgitt det.',
    'Jeg mistenker at det ligger noe farlig bak.',
  ],
} satisfies Questionnaire;
