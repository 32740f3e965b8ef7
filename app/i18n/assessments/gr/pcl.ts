import type { Questionnaire } from '..';

export default {
  lead: 'Nach einem sehr schlimmen Erlebnis: Wie sehr hat dir das im letzten Monat zu schaffen gemacht?',
  options: ['Gar nicht', 'Leicht', 'Spürbar', 'Stark', 'Fast unerträglich'],
  questions: [
    'Bilder davon, die ungerufen kamen',
    'Albträume',
    'Momente, in denen du wieder mittendrin warst',
    'Ein Stich im Innern, wenn dich etwas daran denken ließ',
    'Herzklopfen oder Schweiß, wenn dich etwas daran denken ließ',
    'Dass du wegschiebst, was du dabei fühlst',
    'Umwege um Orte, Menschen oder Gespräche, die damit zu tun haben',
    'Lücken in dem, was du davon weißt',
    'Der Gedanke, dass die Welt schlecht ist oder du selbst',
    'Die Suche nach der Schuld, bei dir oder bei jemand anderem',
    'Furcht, Wut oder Scham, die nicht weichen wollten',
    'Keine Lust mehr auf das, was du früher mochtest',
    'Eine Wand zwischen dir und anderen',
    'Kein Platz für Freude oder Liebe',
    'Dass du die Beherrschung verlierst',
    'Dinge, die übel hätten ausgehen können',
    'Dass du jede Tür und jeden Fremden im Auge behältst',
    'Zusammenzucken bei jedem Geräusch',
    'Gedanken, die nicht bei einer Sache bleiben',
    'Nächte, in denen du wach liegst',
  ],
} satisfies Questionnaire;
