import type { Questionnaire } from '..';

export default {
  lead: 'In den letzten zwei Wochen',
  options: ['Nie', 'Ab und zu', 'Oft', 'Fast immer'],
  questions: [
    'Wie oft lagen deine Nerven blank?',
    'Wie oft hat sich eine Sorge weitergedreht, obwohl du genug von ihr hattest?',
    'Wie oft hast du überall etwas gefunden, was dir Sorgen macht?',
    'Wie oft konntest du nicht abschalten, selbst in einem ruhigen Moment?',
    'Wie oft hat dich etwas in dir umhergetrieben?',
    'Wie oft sind dir andere schnell auf die Nerven gegangen?',
    'Wie oft hast du ein Unglück kommen sehen, ohne zu wissen, welches?',
  ],
} satisfies Questionnaire;
