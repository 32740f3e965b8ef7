import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'In der letzten Woche',
  options: ['Keine', 'Ein wenig', 'Viel', 'Sehr viel'],
  questions: [
    'Wie viel Zeit ging für Gedanken drauf, die du nicht willst?',
    'Wie viel Kraft haben dich diese Gedanken gekostet, bei der Arbeit oder mit anderen?',
    'Wie viel Sorge haben dir diese Gedanken gemacht?',
    'Wie viel Beachtung hast du ihnen geschenkt?',
    'Wie viel Macht hatten sie über dich?',
    'Wie viel Zeit ging für Dinge drauf, die du immer wieder tun musstest?',
    'Wie viel Kraft haben dich diese Rituale gekostet, bei der Arbeit oder mit anderen?',
    'Wie viel Angst hättest du, wenn dich jemand davon abhielte?',
    'Wie viel Freiheit hast du dem Drang gelassen?',
    'Wie viel Macht hatte der Drang über dich?',
  ],
} satisfies Questionnaire;
