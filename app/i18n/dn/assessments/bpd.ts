import type { Questionnaire } from '@/i18n/assessments';

export default {
  options: ['Ja', 'Nej'],
  questions: [
    'Går du gang på gang i vrede fra mennesker, du elsker?',
    'Har der været en dag, hvor du gjorde skade på dig selv eller ønskede at dø?',
    'Giver du efter for en trang og betaler for det næste dag?',
    'Skifter dit humør flere gange om dagen?',
    'Får du raserianfald, der skræmmer dig selv eller andre?',
    'Har du tit mistanke om, at andre vil dig ondt?',
    'Virker verden nogle gange som en teaterkulisse for dig?',
    'Er der tit et hul i dig, som intet kan fylde?',
    'Er det svært for dig at sige, hvem du er som menneske?',
    'Ville du gøre næsten alt for ikke at blive forladt?',
  ],
} satisfies Questionnaire;
