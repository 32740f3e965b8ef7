import type { Questionnaire } from '..';

export default {
  lead: 'Im letzten halben Jahr',
  options: ['Nie', 'Selten', 'Ab und zu', 'Oft', 'Fast immer'],
  questions: [
    'Wie oft ist etwas fast fertig, und dann bleibt der letzte Rest liegen?',
    'Wie oft weißt du nicht, wo du anfangen sollst, weil eine Aufgabe viele Teile hat?',
    'Wie oft vergisst du, was ausgemacht oder fällig war?',
    'Wie oft schiebst du auf, was viel Nachdenken braucht?',
    'Wie oft suchen sich deine Hände oder Füße eine Beschäftigung, während du sitzen musst?',
    'Wie oft bist du aufgedreht und findest den Schalter nicht?',
    'Wie oft schleichen sich Fehler in deine Arbeit, weil sie schwierig oder langweilig ist?',
    'Wie oft ist dein Kopf woanders, wenn etwas immer gleich abläuft?',
    'Wie oft entgeht dir, was dir jemand gerade erzählt hat?',
    'Wie oft suchst du Dinge, die du selbst irgendwo hingelegt hast?',
    'Wie oft reißen dich Geräusche und Bewegungen aus dem, was du tust?',
    'Wie oft stehst du auf, wo andere sitzen bleiben?',
    'Wie oft ist da eine Unruhe in dir?',
    'Wie oft kommst du nicht zur Ruhe, obwohl der Abend dir gehört?',
    'Wie oft merkst du, dass nur du geredet hast?',
    'Wie oft sagst du die letzten Worte vom Satz eines anderen?',
    'Wie oft fällt es dir schwer, in einer Schlange zu stehen?',
    'Wie oft platzt du dazwischen, während andere beschäftigt sind?',
  ],
} satisfies Questionnaire;
