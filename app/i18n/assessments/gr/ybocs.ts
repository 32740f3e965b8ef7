import type { Questionnaire } from '..';

export default {
  lead: 'In der letzten Woche',
  options: ['Gar nicht', 'Ein wenig', 'Viel', 'Sehr viel'],
  questions: [
    'Wie viel von deiner Zeit ging für Gedanken drauf, die du nicht willst?',
    'Wie viel haben dich diese Gedanken gekostet, bei der Arbeit oder mit anderen?',
    'Wie viel Kummer haben dir diese Gedanken gemacht?',
    'Wie viel hast du dich von ihnen hineinziehen lassen?',
    'Wie viel Macht hatten sie über dich?',
    'Wie viel von deiner Zeit ging für Dinge drauf, die du immer wieder tun musstest?',
    'Wie viel haben dich diese Rituale gekostet, bei der Arbeit oder mit anderen?',
    'Wie viel Angst hättest du, wenn dich jemand davon abhielte?',
    'Wie viel hast du dem Drang nachgegeben?',
    'Wie viel Macht hatte der Drang über dich?',
  ],
} satisfies Questionnaire;
