import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Når du konkurrerer i idrett',
  options: ['Nesten aldri', 'Iblant', 'Nesten alltid'],
  questions: [
    'Gleder du deg til å møte de andre?',
    'Har du en ubehagelig følelse på forhånd?',
    'Tviler du på om du blir god nok?',
    'Holder du deg til reglene når ingen ser på?',
    'Ser du for deg på forhånd hva som kan gå galt?',
    'Er det stille inni deg på forhånd?',
    'Vet du hva du vil oppnå?',
    'Blir du urolig i magen på forhånd?',
    'Hamrer hjertet før start?',
    'Liker du det når det blir slitsomt?',
    'Er du løs og ledig på forhånd?',
    'Skjelver hendene dine på forhånd?',
    'Vil du heller være på lag enn alene?',
    'Sliter ventingen før start deg ut?',
    'Er musklene harde før du har rørt deg?',
  ],
} satisfies Questionnaire;
