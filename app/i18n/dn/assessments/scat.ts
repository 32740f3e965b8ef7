import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Når du konkurrerer i sport',
  options: ['Næsten aldrig', 'Til tider', 'Næsten altid'],
  questions: [
    'Glæder du dig til at møde de andre?',
    'Har du en ubehagelig følelse forinden?',
    'Tvivler du på, om du bliver god nok?',
    'Holder du dig til reglerne, når ingen ser det?',
    'Forestiller du dig forinden, hvad der kan gå galt?',
    'Er der ro i dig forinden?',
    'Ved du, hvad du vil opnå?',
    'Driller din mave forinden?',
    'Hamrer dit hjerte før start?',
    'Kan du lide det, når det bliver hårdt?',
    'Er du løs og let forinden?',
    'Ryster dine hænder forinden?',
    'Vil du hellere være på et hold end alene?',
    'Udmatter ventetiden før start dig?',
    'Er dine muskler hårde, før du har bevæget dig?',
  ],
} satisfies Questionnaire;
