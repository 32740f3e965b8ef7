import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Det siste året',
  options: ['Aldri', 'En eller to ganger', 'Flere ganger', 'Ofte'],
  questions: [
    'Hørte du noen snakke selv om du var alene?',
    'Så eller luktet du ting som bare du merket?',
    'Var du sikker på at noen var ute etter deg?',
    'Virket det som om en annen styrte tankene dine?',
    'Trodde du at andre kunne høre det som foregår i hodet ditt?',
    'Hadde radioen, TV-en eller fremmede en hemmelig beskjed til deg?',
    'Trodde du at du var utvalgt til noe stort?',
    'Sa folk til deg at det var vanskelig å følge deg når du snakket?',
    'Ble en tanke plutselig borte, som om noen hadde tatt den fra deg?',
    'Gjemte du deg for folk fordi de virket farlige for deg?',
    'Var du tom for følelser der andre ler eller gråter?',
    'Sluttet du å vaske deg, spise eller skifte klær som vanlig?',
    'Fikk vanlige ting plutselig en skjult betydning?',
  ],
} satisfies Questionnaire;
