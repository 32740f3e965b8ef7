import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I de seneste to uger',
  options: ['Aldrig', 'Af og til', 'Ofte', 'Næsten altid'],
  questions: [
    'Hvor tit lod ting, du normalt kan lide, dig kold?',
    'Hvor tit virkede alting gråt og tungt?',
    'Hvor tit var natten dårlig for dig, fordi den var for urolig eller alt for lang?',
    'Hvor tit manglede du kræfter til almindelige ting?',
    'Hvor tit havde du meget lidt appetit, eller spiste du langt mere, end du ville?',
    'Hvor tit var du skuffet over dig selv?',
    'Hvor tit gled dine tanker væk fra det, du var i gang med?',
    'Hvor tit var du ude af din normale rytme: langsom i alt eller drevet af uro?',
    'Hvor tit tænkte du på at gøre skade på dig selv, eller ønskede du, at du ikke levede mere?',
  ],
} satisfies Questionnaire;
