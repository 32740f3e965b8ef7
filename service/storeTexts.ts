/*
 * Translates the English texts of the store's plans and guides into German by looking up the whole
 * text. While the module loads, one map is filled from two sources: the plan texts, where each
 * English text stands beside its German one, and the lessons, which are matched with the English
 * guides by position alone. translateStoreText reads that map for the language 'gr'. A text
 * without an entry comes back as it is, so a gap in the translation shows as English and not as an
 * error.
 */
import { guides, type Guide } from './demo/guides';
import type { Language } from './languages';

/**
 * German names and descriptions of the store's plans. The plans' items keep their English names, by which the
 * app knows them.
 */
const germanPlanTexts: Record<string, string> = {
  'Better nights in a week': 'Besser schlafen in einer Woche',
  'One small change each evening, until falling asleep takes no effort anymore.':
    'Jeden Abend eine kleine Veränderung, bis das Einschlafen keine Mühe mehr macht.',
  'A calmer week': 'Eine ruhigere Woche',
  'Short pauses that fit between two meetings, and what they do to your shoulders.':
    'Kurze Pausen, die zwischen zwei Termine passen, und was sie mit deinen Schultern machen.',
  'Friends with your belly': 'Freundschaft mit deinem Bauch',
  'Find out what your digestion likes: eat, drink, note, compare.':
    'Finde heraus, was deiner Verdauung guttut: essen, trinken, notieren, vergleichen.',
  'Steady blood pressure': 'Ruhiger Blutdruck',
  'Your blood pressure in the morning and in the evening, a brisk walk, and five minutes of calm breathing.':
    'Morgens und abends den Blutdruck messen, zügig spazieren gehen und fünf Minuten ruhig atmen.',
  'Small steps every day': 'Jeden Tag kleine Schritte',
  'Three glasses of water, a walk at noon, and one good thing in the evening.':
    'Drei Gläser Wasser, mittags ein Spaziergang und am Abend etwas Gutes.',
  'Lighter days': 'Leichtere Tage',
  'A walk in the morning, dancing when you feel like it, a few lines in the evening: watch your mood follow.':
    'Vormittags ein Spaziergang, Tanzen nach Lust und Laune, abends ein paar Zeilen: Sieh zu, wie deine Stimmung nachzieht.',
  'Eat slowly, move gladly': 'Langsam essen, gern bewegen',
  'No forbidden foods: lemon water, a walk in the evening, swimming when you like, and your weight each morning.':
    'Nichts ist verboten: Zitronenwasser, abends ein Spaziergang, Schwimmen nach Lust und Laune und jeden Morgen dein Gewicht.',
  'Strong at home': 'Stark zu Hause',
  'Push-ups, squats and planks, five minutes each, three times a week. All you need is a mat.':
    'Liegestütze, Kniebeugen und Planks, je fünf Minuten, dreimal in der Woche. Du brauchst nur eine Matte.',
  'Awake all afternoon': 'Wach durch den Nachmittag',
  'A short walk after lunch and a green tea instead of the third coffee.':
    'Nach dem Mittagessen ein kurzer Spaziergang und grüner Tee statt des dritten Kaffees.',
  'Well through pregnancy': 'Gut durch die Schwangerschaft',
  'Prenatal yoga, ginger tea, your weight each morning, and a diary with your notes for each checkup.':
    'Schwangerschaftsyoga, Ingwertee, jeden Morgen dein Gewicht und ein Tagebuch mit Notizen für jede Untersuchung.',
  'Out among people': 'Wieder unter Menschen',
  'Calm breathing in the morning, one small meeting a day, and a note in the evening of how it really went.':
    'Morgens ruhig atmen, jeden Tag eine kleine Begegnung und abends eine Notiz, wie es wirklich war.',
};

/**
 * The German side of one lesson. In an English lesson the fourth part is itself a tuple with the
 * link's words in second place; here it is just those words, since nothing else of the link is
 * translated. The parts must keep the order in which listGuideTexts lists the English ones,
 * because that order is all that joins the two languages. The type allows any number of paragraphs
 * in text, so the compiler doesn't notice when a German lesson has one more or one fewer than its
 * English counterpart.
 */
type Lesson = [title: string, summary: string, text: string[], linkText: string];

/** German texts of the guides, in the order of the English ones. */
const germanLessons: Record<keyof typeof guides, Lesson[]> = {
  sleep: [
    [
      'Lern deine Nächte kennen',
      'Bevor sich etwas ändert: Finde heraus, wie du jetzt schläfst.',
      [
        'Notier eine Woche lang jeden Morgen, wann du dich hingelegt hast, wann du aufgestanden bist und wie ausgeruht du dich fühlst. Tu es, bevor du aufs Telefon schaust: Schon nach zehn Minuten haben wir schlechte Nächte schlimmer in Erinnerung, als sie waren.',
        'Jag keiner Zahl hinterher. Den meisten Erwachsenen tun sieben bis neun Stunden gut, aber es zählt, wie du dich um elf Uhr vormittags fühlst.',
      ],
      'Letzte Nacht eintragen',
    ],
    [
      'Steh immer zur selben Zeit auf',
      'Der Morgen entscheidet über den Abend.',
      [
        'Such dir eine Zeit aus, zu der du jeden Tag aufstehen kannst, auch am Wochenende, und bleib zwei Wochen dabei. Daran lernt dein Körper, wann der nächste Abend beginnt.',
        'Steh auch nach einer kurzen Nacht zur selben Zeit auf. Die Müdigkeit, die du sammelst, lässt dich beim nächsten Mal einschlafen.',
      ],
      'Erinnerungen von heute ansehen',
    ],
    [
      'Lass das Tageslicht herein',
      'Zehn Minuten draußen am Vormittag stellen deine innere Uhr.',
      [
        'Selbst unter Wolken ist es draußen um ein Vielfaches heller als in einem beleuchteten Zimmer. Ein kurzer Spaziergang am Morgen sagt deinem Körper, dass der Tag begonnen hat, und etwa fünfzehn Stunden später wird er von selbst müde.',
        'Am Abend ist es umgekehrt: Mach eine Stunde vor dem Schlafengehen das Licht schwächer.',
      ],
      'Spaziergang eintragen',
    ],
    [
      'Kaffee bis zum Mittag',
      'Koffein bleibt länger, als du es merkst.',
      [
        'Fünf bis sechs Stunden nach einer Tasse wirkt noch die Hälfte des Koffeins. Vielleicht schläfst du damit ein, aber du schläfst weniger tief.',
        'Trink in dieser Woche den letzten Kaffee, Schwarztee oder die letzte Cola vor dem Mittag und vergleich deine Notizen mit denen der ersten Tage.',
      ],
      'Getränk eintragen',
    ],
    [
      'Wenn du wach liegst',
      'Zwanzig Minuten genügen: Dann steh auf.',
      [
        'Wer wach liegt, lernt, dass das Bett ein Ort zum Grübeln ist. Wenn der Schlaf nicht kommt, steh auf, setz dich bei wenig Licht irgendwohin und tu etwas Ruhiges. Geh zurück, wenn dir die Augen schwer werden.',
        'Wenn du seit drei Monaten oder länger in drei Nächten pro Woche schlecht schläfst, sprich in deiner Praxis darüber. Es gibt Behandlungen, die gut wirken, und deine Notizen helfen dabei.',
      ],
      'Aufschreiben, was dich wach hält',
    ],
  ],
  calm: [
    [
      'Vier, vier, vier, vier',
      'Eine Art zu atmen, die sonst niemand bemerkt.',
      [
        'Atme ein und zähl dabei bis vier, halte die Luft an bis vier, atme aus bis vier, warte bis vier. Wiederhol das viermal: Das dauert etwas mehr als eine Minute.',
        'Wenn sich das Luftanhalten unangenehm anfühlt, lass die Pausen weg und atme einfach länger aus als ein.',
      ],
      'Atempause eintragen',
    ],
    [
      'Wo sitzt er?',
      'Stress hat einen Platz im Körper. Finde deinen.',
      [
        'Schultern, Kiefer, Bauch, Stirn: Bei den meisten von uns beginnt die Anspannung immer an derselben Stelle. Achte heute dreimal darauf und lass sie einmal bewusst los.',
        'Wer die Stelle kennt, merkt den Stress früher, solange sich noch etwas tun lässt.',
      ],
      'Anspannung bewerten',
    ],
    [
      'Ein Spaziergang ohne Ziel',
      'Zehn Minuten, kein Podcast.',
      [
        'Geh so langsam, dass du etwas siehst: eine Tür, einen Hund, die Farbe des Himmels. Wenn Gedanken an die Arbeit kommen, lass sie mitgehen.',
        'Es muss nicht schön sein. Einmal um den Block tut es auch.',
      ],
      'Spaziergang eintragen',
    ],
    [
      'Eins weniger',
      'Ruhe kommt auch von dem, was du weglässt.',
      [
        'Schau dir den morgigen Tag an und streich etwas, das niemand vermissen würde. Nicht, um mehr von etwas anderem zu tun: um eine Lücke zu haben.',
        'Erzähl jemandem davon. Was wir laut gesagt haben, halten wir leichter ein.',
      ],
      'Aufschreiben, was du weglässt',
    ],
    [
      'Was hat geholfen?',
      'Schau zurück und behalte das Beste.',
      [
        'Vergleich deine Stimmung in dieser Woche mit der in der letzten. Welche Pause war leicht, welche hast du vergessen?',
        'Behalte eine davon und lass die anderen los. Wenn dich der Stress seit Wochen im Griff hat, trag ihn nicht allein: Sprich in deiner Praxis darüber oder mit jemandem, dem du vertraust.',
      ],
      'Deine Woche ansehen',
    ],
  ],
  belly: [
    [
      'Nur beobachten',
      'Drei Tage wie immer, aber mit Notizen.',
      [
        'Iss, wie du es gewohnt bist, und notier Mahlzeiten, Getränke und wie es deinem Bauch zwei Stunden später geht. Ändere noch nichts: Ohne ein Vorher gibt es kein Nachher.',
        'Ein Wort genügt. „Suppe, Brot, Blähungen“ hilft mehr als eine perfekte Liste, die du am Dienstag aufgibst.',
      ],
      'Mahlzeit eintragen',
    ],
    [
      'Kau gut und leg die Gabel hin',
      'Die Verdauung beginnt im Mund.',
      [
        'Wer schnell isst, schluckt Luft und merkt spät, dass es genug ist. Leg die Gabel zwischen den Bissen hin, wenigstens in den ersten fünf Minuten.',
        'Probier es bei der Mahlzeit aus, die du sonst in Eile isst.',
      ],
      'Blähungen bewerten',
    ],
    [
      'Trink genug, über den Tag verteilt',
      'Alle zwei Stunden ein Glas bringt mehr als ein Liter am Abend.',
      [
        'Ballaststoffe wirken nur mit Wasser. Wenn du mehr Gemüse und Vollkorn isst, trink auch mehr, sonst wird dein Bauch hart statt weich.',
        'Sprudelwasser kann blähen. Wenn es dir so geht, nimm eine Woche lang stilles Wasser.',
      ],
      'Glas eintragen',
    ],
    [
      'Ein Verdacht nach dem anderen',
      'Lass ein Lebensmittel weg, nicht zehn.',
      [
        'Sieh deine Notizen durch: Was lag vor den schlechten Nachmittagen auf dem Teller? Lass nur das zehn Tage lang weg, iss es dann wieder und beobachte.',
        'Verzichte nicht ohne Rat für lange Zeit auf ganze Gruppen von Lebensmitteln: Eine Praxis oder Ernährungsberatung achtet darauf, dass dir nichts fehlt.',
      ],
      'Verdacht markieren',
    ],
    [
      'Wann du es ansehen lassen solltest',
      'Manche Anzeichen gehören in ärztliche Hände.',
      [
        'Blut im Stuhl, Gewichtsverlust ohne Erklärung, Fieber, Schmerzen, die dich nachts wecken, oder eine Veränderung, die länger als drei Wochen anhält: Lass das bitte bald ansehen.',
        'Nimm deine Notizen mit. Zwei Wochen davon sagen mehr als das beste Gedächtnis.',
      ],
      'Termin planen',
    ],
  ],
};

/** Lists all texts of a guide, lesson by lesson, in the order of the German translation. */
const listGuideTexts = (guide: Guide): string[] =>
  guide.flatMap(([title, summary, text, [, linkText]]) => [title, summary, ...text, linkText]);

/**
 * The keys are complete English texts: 'A calmer week' gives 'Eine ruhigere Woche'. The match is
 * exact, so when even a comma changes in a plan's English text, the key has to change with it, or
 * the plan appears in English. Unlike a plain object, a Map has no inherited keys, so a text such
 * as 'constructor' finds nothing and stays unchanged. The guides' texts join the same map below,
 * and a text that occurs in both sources keeps the translation that was set last.
 */
const translations = new Map(Object.entries(germanPlanTexts));
// Runs once, while the module loads, so the map is complete before translateStoreText can be
// called from outside. The Record type of germanLessons demands an entry for each guide, so a new
// guide without German lessons doesn't compile. The guide's name isn't part of the map's keys: if
// two guides have the same English link text, for instance, the German words of the later guide
// replace those of the earlier one and appear in both.
for (const [name, guide] of Object.entries(guides)) {
  // The first level of flat(2) turns the lessons into their parts, the second spreads the
  // paragraphs among them. With flat() alone, each lesson would give four entries, the third of
  // them an array, and the positions wouldn't fit the English list. A lesson with two paragraphs
  // gives five strings: for sleep, index 0 is 'Lern deine Nächte kennen', 2 and 3 are its
  // paragraphs, 4 is its link text, and 5 is the next title, 'Steh immer zur selben Zeit auf'. The
  // cast is needed because Object.entries types names as plain strings.
  const translated = germanLessons[name as keyof typeof guides].flat(2);
  // Pairs the strings by index, which starts at 0 again for each guide. If the English lessons
  // have two paragraphs each, as the German ones do, the link text of the third sleep lesson is at
  // 2 × 5 + 4 = 14 and gets 'Spaziergang eintragen'. A paragraph added in one language only shifts
  // everything after it in that guide, and the later texts get the wrong German words without an
  // error. Where the German list is too short, undefined is stored, and translateStoreText falls
  // back to the English text.
  listGuideTexts(guide).forEach((text, index) => translations.set(text, translated[index]));
}

/** Translates a text of the store's plans and lessons. Returns other texts unchanged. */
export const translateStoreText = (text: string, language: Language): string =>
  (language === 'gr' && translations.get(text)) || text;
