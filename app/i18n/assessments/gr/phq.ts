import type { Questionnaire } from '..';

export default {
  lead: 'In den letzten zwei Wochen',
  options: ['Nie', 'An einigen Tagen', 'An den meisten Tagen', 'Jeden Tag oder fast jeden'],
  questions: [
    'Wie oft haben dich Dinge kaltgelassen, die du sonst magst?',
    'Wie oft warst du traurig oder hattest das Gefühl, dass nichts besser wird?',
    'Wie oft haben dir deine Nächte nicht gutgetan, weil du schlecht oder viel zu lange geschlafen hast?',
    'Wie oft hat dir die Kraft für ganz normale Dinge gefehlt?',
    'Wie oft war es mit dem Essen schwierig: kein Appetit oder mehr, als dir guttut?',
    'Wie oft warst du von dir selbst enttäuscht?',
    'Wie oft sind deine Gedanken von dem abgeschweift, was du gerade getan hast?',
    'Wie oft warst du viel langsamer als sonst oder konntest nicht stillhalten?',
    'Wie oft hast du daran gedacht, dir etwas anzutun, oder dir gewünscht, nicht mehr zu leben?',
  ],
} satisfies Questionnaire;
