import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'I det seneste halve år',
  options: ['Aldrig', 'Sjældent', 'Af og til', 'Ofte', 'Næsten altid'],
  questions: [
    'Hvor tit er noget næsten færdigt, og så bliver det sidste liggende?',
    'Hvor tit er du i tvivl om, hvor du skal begynde, fordi en opgave har mange dele?',
    'Hvor tit glemmer du en aftale eller noget, der skulle være klaret?',
    'Hvor tit laver du små ting først for at slippe for at begynde på den svære?',
    'Hvor tit piller du ved en kuglepen eller vipper med foden?',
    'Hvor tit er du trukket op som et ur uden stopknap?',
    'Hvor tit finder du fejl i dit arbejde, som kunne være undgået?',
    'Hvor tit er dine tanker et andet sted, når noget altid er det samme?',
    'Hvor tit går du glip af det, en anden lige har sagt til dig?',
    'Hvor tit leder du efter ting, som du selv har lagt et sted?',
    'Hvor tit taber du tråden, fordi nogen taler ved siden af, eller en bil kører forbi?',
    'Hvor tit rejser du dig, hvor andre bliver siddende?',
    'Hvor tit har du en uro i dig, som bliver ved?',
    'Hvor tit er det umuligt for dig at finde ro, når du har en aften for dig selv?',
    'Hvor tit opdager du, at det kun er dig, der har talt?',
    'Hvor tit siger du de sidste ord i en sætning for en anden?',
    'Hvor tit er det svært for dig at stå i kø?',
    'Hvor tit forstyrrer du andres arbejde med noget, der kunne have ventet?',
  ],
} satisfies Questionnaire;
