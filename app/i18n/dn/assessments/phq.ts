import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I de seneste to uger',
  options: ['Aldrig', 'Af og til', 'Ofte', 'Næsten altid'],
  questions: [
    'Hvor tit lod ting, du normalt kan lide, dig kold?',
    'Hvor tit virkede alting gråt og tungt?',
    'Hvor tit var natten dårlig for dig, fordi den var for urolig eller alt for lang?',
    'Hvor tit manglede du kræfter til almindelige ting?',
    'Hvor tit var du næsten ikke sulten, eller kunne du ikke holde op med at spise?',
    'Hvor tit var du skuffet over dig selv?',
    'Hvor tit gled dine tanker væk fra det, du var i gang med?',
    'Hvor tit var du ude af takt: sat ned i fart eller drevet rundt?',
    'Hvor tit tænkte du på at gøre skade på dig selv eller ønskede, at du ikke levede mere?',
  ],
} satisfies Questionnaire;
