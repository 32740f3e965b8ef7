import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I det seneste år',
  options: ['Aldrig', 'En eller to gange', 'Flere gange', 'Ofte'],
  questions: [
    'Hørte du nogen tale, selv om du var alene?',
    'Så eller lugtede du ting, som ingen andre lagde mærke til?',
    'Var du sikker på, at nogen var efter dig?',
    'Virkede det, som om en anden styrede dine tanker?',
    'Tænkte du, at andre kunne høre, hvad der foregår i dit hoved?',
    'Havde radioen, fjernsynet eller fremmede en hemmelig besked til dig?',
    'Troede du, at du var udvalgt til noget stort?',
    'Sagde folk til dig, at du var svær at følge, når du talte?',
    'Brød en tanke af, som om nogen havde taget den?',
    'Gemte du dig for mennesker, fordi de virkede farlige for dig?',
    'Var du tom indeni, når andre lo eller græd?',
    'Holdt du op med at vaske dig, spise eller skifte tøj, som du plejer?',
    'Fik almindelige ting pludselig en skjult betydning?',
  ],
} satisfies Questionnaire;
