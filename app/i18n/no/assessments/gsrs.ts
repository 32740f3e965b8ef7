import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Hvor mye plaget dette deg den siste uken?',
  options: [
    'Det plaget meg ikke',
    'Det plaget meg knapt',
    'Litt',
    'Merkbart',
    'Tydelig',
    'Sterkt',
    'Nesten uutholdelig',
  ],
  questions: [
    'Vondt i magen',
    'Svie bak brystbeinet',
    'Noe surt som kom opp',
    'En gnagende tomhet i magen',
    'Kvalme',
    'Rumling i magen',
    'En mage som en ballong',
    'Raping',
    'Promping',
    'Dager uten avføring',
    'For mange toalettbesøk med avføring',
    'Avføring som rant eller falt fra hverandre',
    'Avføring som steiner',
    'Å måtte løpe for å rekke toalettet',
    'Følelsen av at ikke alt hadde kommet ut',
  ],
} satisfies Questionnaire;
