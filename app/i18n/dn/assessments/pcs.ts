import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Når noget gør ondt',
  options: ['Aldrig', 'Til tider', 'Ofte', 'Hver gang'],
  questions: [
    'Jeg spørger mig selv igen og igen, hvornår det er forbi.',
    'Jeg tænker, at jeg er for svag til det.',
    'Jeg tænker, at det bliver ved for evigt.',
    'Det sluger alt andet.',
    'Jeg tænker, at et minut mere er umuligt at holde ud.',
    'Jeg frygter, at det værste stadig venter.',
    'Tidligere smerter dukker op i mine tanker.',
    'Jeg længes kun efter at slippe for det.',
    'Mine tanker vender tilbage til det, uanset hvad jeg gør.',
    'Jeg mærker igen og igen efter, hvor stærkt det er.',
    'Indeni trygler jeg om, at det skal stoppe.',
    'Jeg føler mig magtesløs over for det.',
    'Jeg har mistanke om, at noget farligt ligger bag.',
  ],
} satisfies Questionnaire;
