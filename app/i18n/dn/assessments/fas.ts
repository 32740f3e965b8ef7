import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Sådan er det for det meste',
  options: ['Aldrig', 'Sjældent', 'Af og til', 'Ofte', 'Altid'],
  questions: [
    'Står trætheden i vejen for dig?',
    'Slipper dine kræfter op tidligere, end de burde?',
    'Går der hele dage, hvor du får meget lidt gjort?',
    'Kræver hverdagen mere energi, end du har?',
    'Føles din krop brugt op?',
    'Er det svært for dig at komme i gang?',
    'Er dine tanker som i en tåge?',
    'Ville du hellere lade alting ligge?',
    'Er dit hoved træt, før din krop er det?',
    'Taber du tråden midt i noget?',
  ],
} satisfies Questionnaire;
