import { flavourConstants } from '@/config/flavourConstants';
import type english from '../en/help';

const { APP_NAME } = flavourConstants;

export default {
  help_search: 'Wobei können wir dir helfen?',
  // Care plans
  careplantitle: 'Pläne',
  careplandes: 'Ein Plan fasst alles für ein Ziel zusammen.',
  careques1: 'Was ist ein Plan?',
  careans1:
    'Er enthält, was du für einen Teil deiner Gesundheit tust: Medikamente, Symptome, Messwerte, Essen, Getränke, Bewegung und Therapien, jeweils mit eigenen Erinnerungen. Darauf bauen dein Check-in und deine Berichte auf.',
  careques2: 'Wie lege ich einen Plan an?',
  careans2:
    'Öffne den Tab „Plan“ und füge einen neuen Plan hinzu. Sag uns, wofür er ist, und wir schlagen dir vor, was du verfolgen kannst. Du kannst alles später ändern.',
  careques3: 'Kann ich mehrere haben?',
  careans3:
    'Ja. Du kannst zum Beispiel Rückenschmerzen und Schlaf trennen. Der aktuelle Plan ist der, den du unter „Heute“ und im Check-in siehst. Du kannst jederzeit zu einem anderen wechseln.',
  careques4: 'Wie füge ich Medikamente oder Symptome hinzu?',
  careans4:
    'Öffne deinen Plan und tippe auf eine Überschrift, zum Beispiel „Medikamente“ oder „Symptome“. Suche, was du brauchst. Wenn es nicht in der Liste steht, gib den Namen ein und füge es hinzu.',
  careques5: 'Wie bekomme ich Erinnerungen?',
  careans5:
    'Tippe auf einen Eintrag in deinem Plan und füge eine Uhrzeit hinzu. Du kannst bestimmte Wochentage wählen, alle paar Tage oder einen Wechsel mit Pausen. Wenn nichts ankommt, prüfe in den Einstellungen deines Telefons, ob Mitteilungen erlaubt sind.',
  careques6: 'Wie pausiere ich eine Erinnerung?',
  careans6:
    'Öffne „Mehr“, dann „Erinnerungen verwalten“, und schalte sie aus. Sie bleibt in der Liste, du kannst sie also später wieder einschalten.',
  careques7: 'Wie ändere oder lösche ich etwas in meinem Plan?',
  careans7:
    'Tippe es in deinem Plan an. Dort kannst du Angaben und Erinnerungen ändern oder es löschen. Was du schon eingetragen hast, bleibt in deinen Berichten.',
  careques8: 'Gibt es fertige Pläne?',
  careans8:
    'Ja, im Plan-Store. Viele haben eine kurze Lektion für jeden Tag. Wenn du einen startest, bekommst du eine Kopie, die du beliebig ändern kannst.',
  careques9: 'Kann ich alles selbst sortieren?',
  careans9:
    'Ja. Wähle in deinem Plan, dass du die Liste sortieren möchtest, und zieh die Einträge an ihren Platz. Du kannst sie auch von A bis Z oder nach den neuesten ordnen.',
  careques10: 'Was passiert, wenn ich einen Plan lösche?',
  careans10:
    'Seine Erinnerungen hören auf, und seine Einträge erscheinen nicht mehr in deinen Berichten. Wenn du sie noch brauchst, exportiere deine Einträge vorher.',
  // The check-in
  Checkins: 'Check-ins',
  checkintitle: 'Dein täglicher Check-in',
  checkindes: 'Eine Minute am Tag genügt, um zu sehen, was dir guttut.',
  checkinques1: 'Was ist ein Check-in?',
  checkinans1:
    'Ein kurzer Blick auf deinen Tag: wie es dir geht, was du genommen und gegessen und wie du geschlafen hast. Du entscheidest, was dazugehört.',
  checkinques2: 'Wie checke ich ein?',
  checkinans2:
    'Öffne den Tab „Check-in“ und tippe auf einen Tracker. Trag ein, was du möchtest, und geh weiter zum nächsten. Am Ende tippst du auf „Check-in speichern“ und sicherst alles auf einmal.',
  checkinques3: 'Wie oft soll ich das machen?',
  checkinans3:
    'Für die meisten passt einmal am Tag. Wenn sich tagsüber etwas ändert, zum Beispiel Kopfweh kommt, mach einfach noch einen.',
  checkinques4: 'Kann ich Tracker ein- und ausschalten?',
  checkinans4:
    'Ja. Tippe im Tab „Check-in“ auf „Tracker bearbeiten“ oder öffne „Mehr“ und dann „Module“. Ein ausgeschalteter Tracker behält alles, was du eingetragen hast.',
  checkinques5: 'Kann ich die Reihenfolge der Tracker ändern?',
  checkinans5:
    'Ja. Öffne in den Einstellungen „Eigene Reihenfolge“ und zieh sie an ihren Platz. Die Reihenfolge gilt auch in deinen Plänen und Berichten.',
  checkinques6: 'Ich war noch nicht fertig. Ist jetzt alles weg?',
  checkinans6:
    'Nein. Wir bewahren einen offenen Check-in auf deinem Telefon auf. Öffne den Tab „Check-in“ wieder und mach dort weiter, wo du aufgehört hast.',
  checkinques7: 'Geht das auch ohne Internet?',
  checkinans7:
    'Ja. Alles, was du einträgst, wird sofort auf deinem Telefon gespeichert. Sobald du wieder online bist, wird es von selbst gesendet.',
  checkinques8: 'Wie ändere oder lösche ich einen Eintrag?',
  checkinans8:
    'Öffne „Berichte“, dann „Verlauf“, und tippe auf den Eintrag. Dort kannst du ihn bearbeiten oder löschen.',
  checkinques9: 'Wie trage ich eine Dosis am schnellsten ein?',
  checkinans9:
    'Markiere sie unter „Heute“ als genommen, oder gleich in der Mitteilung. Dafür brauchst du keinen Check-in.',
  checkinques10: 'Kann ich auch mehr als ein paar Worte schreiben?',
  checkinans10:
    'Ja, im Tagebuch. Gib deinem Eintrag einen Titel, formatiere den Text und füge ein Foto hinzu. Wenn dir der Anfang fehlt, nimm einen Schreibimpuls.',
  checkinques11: 'Können Uhr oder Telefon etwas für mich eintragen?',
  checkinans11:
    'Ja. Öffne „Mehr“, dann „Verbundene Apps“, und wähle, woher Schritte, Schlaf oder Messwerte kommen. Jede Art von Daten hat eine Quelle, so wird nichts doppelt gezählt.',
  checkinques13: 'Was bedeuten die Tage in Folge?',
  checkinans13:
    'Sie zeigen, an wie vielen Tagen ohne Pause du etwas eingetragen hast. Wenn du einen verpasst, ist das nicht schlimm: Der nächste zählt genauso.',
  checkinques14: 'Kann ich etwas nachtragen?',
  checkinans14: 'Ja. Ändere oben im Check-in Datum und Uhrzeit und füll ihn dann wie gewohnt aus.',
  checkinques15: 'Wie trage ich mein Wasser ein?',
  checkinans15:
    'Öffne im Check-in „Getränke“ und gib an, wie viel du getrunken hast. Andere Getränke trägst du darunter ein.',
  // Reports
  reportsandlogs: 'Berichte',
  reportque1: 'Wo finde ich meine Einträge?',
  reportans1:
    'Öffne „Berichte“. „Verlauf“ zeigt deine Einträge Tag für Tag, „Diagramme“ zeigt, wie sie sich entwickeln.',
  reportque2: 'Wie sehe ich einen anderen Zeitraum?',
  reportans2:
    'Tippe oben auf das Datum und wähle Anfang und Ende, oder nimm die Pfeile daneben. Du kannst bis zu zwei Monate auf einmal ansehen.',
  reportque3: 'Warum fehlt ein Diagramm?',
  reportans3:
    'Ein Diagramm erscheint, wenn du im gewählten Zeitraum etwas dafür eingetragen hast. Versuch es mit einem längeren.',
  reportque4: 'Warum sehe ich die Einträge eines Plans nicht?',
  reportans4:
    'Die Berichte zeigen einen Plan oder alle. Wähle oben den Plan aus, oder lass dir alle anzeigen.',
  reportque5: 'Wie sehe ich nur eine Art von Einträgen?',
  reportans5:
    'Tippe auf die Filter über dem Verlauf, zum Beispiel „Symptome“. Nochmal tippen zeigt wieder alles.',
  reportque6: 'Wie vergleiche ich zwei Dinge?',
  reportans6:
    'Öffne ein Diagramm, tippe auf „Vergleichen“ und wähle ein zweites. Du siehst beide für dieselben Tage und ob sie gemeinsam steigen und fallen.',
  reportque7: 'Was sind Zusammenhänge?',
  reportans7:
    'Wir suchen nach Dingen, die sich oft gemeinsam ändern, zum Beispiel Schlaf und Kopfweh. Das ist ein Hinweis, kein Beweis: Sprich mit deiner Praxis, bevor du an deiner Behandlung etwas änderst.',
  reportque8: 'Wie nehme ich meine Einträge mit zum Arzt?',
  reportans8:
    'Wähle unter „Berichte“ den Zeitraum und exportiere deine Einträge. Du bekommst eine Tabelle, die du drucken oder verschicken kannst. Frühere Exporte findest du unter „Mehr“.',
  reportque9: 'Kann ich ein Diagramm teilen?',
  reportans9: 'Ja. Tippe am Diagramm auf „Teilen“ und verschick es als Bild.',
  // Symptoms and conditions
  symptomsandconditions: 'Symptome und Erkrankungen',
  symptomque1: 'Wie bewerte ich ein Symptom?',
  symptomans1:
    'Von 0 bis 10: je höher, desto stärker. Wenn du es gar nicht gespürt hast, trag auch das ein. So siehst du, wie deine guten Tage aussehen.',
  symptomque2: 'Wie füge ich eine Erkrankung hinzu?',
  symptomans2:
    'Öffne „Mehr“, dann „Erkrankungen“, und füge sie hinzu. Wähle den Plan, zu dem sie gehört, und wir schlagen dir vor, was du verfolgen kannst.',
  symptomque3: 'Wie finde ich heraus, was meine Symptome auslöst?',
  symptomans3:
    'Trag deine Symptome zwei, drei Wochen lang zusammen mit Einflüssen, Essen und Schlaf ein. Vergleiche dann die Diagramme oder sieh dir die Zusammenhänge an.',
  // The care team
  careteamque1: 'Was ist das Betreuungsteam?',
  careteamans1:
    'Die Menschen, die für dich da sind, und die, um die du dich kümmerst. Auch die Nummern deiner Praxen haben hier Platz.',
  careteamque2: 'Wie füge ich jemanden hinzu?',
  careteamans2:
    'Öffne „Mehr“, dann „Betreuungsteam“, und füge die Person mit Benutzernamen oder E-Mail-Adresse hinzu. Sie bekommt eine Anfrage und muss sie annehmen.',
  careteamque3: 'Was können meine Vertrauenspersonen sehen?',
  careteamans3:
    'Das entscheidest du beim Hinzufügen: ob sie deine Pläne sehen dürfen und ob sie deine Berichte und Mitteilungen bekommen.',
  careteamque4: 'Kann ich jemanden ohne die App hinzufügen?',
  careteamans4:
    'Ja. Lass Benutzernamen und E-Mail-Adresse leer. Die Person wird dann als Kontakt gespeichert und sieht nichts von deinen Daten.',
  careteamque5: 'Wie entferne ich jemanden?',
  careteamans5:
    'Tippe die Person in deinem Betreuungsteam an und wähle „Entfernen“. Sie hat dann keinen Zugriff mehr auf deine Daten.',
  careteamque6: 'Wie kümmere ich mich um jemand anderen?',
  careteamans6:
    'Bitte die Person, dich in ihr Betreuungsteam aufzunehmen. Wenn du die Anfrage angenommen hast, findest du sie unter „Angehörige“, mit Berichten und Plänen.',
  careteamque7: 'Ich sehe die neuesten Einträge nicht. Was kann ich tun?',
  careteamans7:
    'Tippe neben dem Namen auf „Synchronisieren“, um neue Daten anzufragen. Das andere Telefon muss eingeschaltet und mit dem Internet verbunden sein.',
  careteam_request_question:
    'Warum bekomme ich keine Anfragen, obwohl Angehörige es mit meiner E-Mail und meinem Benutzernamen versucht haben?',
  careteam_request_answer: `Bitte prüf Folgendes:\n• Sind Benutzername und E-Mail-Adresse richtig geschrieben?\n• Sind Mitteilungen für ${APP_NAME} erlaubt? Öffne auf dem iPhone „Einstellungen“, „${APP_NAME}“, „Mitteilungen“.\n• Melde dich ab und wieder an und lass dir die Anfrage nochmal senden.\n• Bei einer Einladung per E-Mail: Ist es die Adresse deines Kontos? Prüf das vor allem, wenn du dich über ein soziales Netzwerk angemeldet hast.`,
  // The rest
  immunizationdes:
    'Unter „Mehr“ und „Impfungen“ sammelst du die Impfungen der ganzen Familie. Trag jede Dosis mit Datum ein und lass dich an die nächste erinnern.',
  appointmentdes: 'Deine Termine findest du unter „Mehr“ und „Termine“ und am Tag selbst unter „Heute“.',
  appointmentque1: 'Kann ich einen Termin für jemanden eintragen, um den ich mich kümmere?',
  appointmentans1:
    'Ja. Wähle beim Hinzufügen aus, für wen er ist. Du kannst auch angeben, wer mitgeht, und ihn in den Kalender deines Telefons eintragen.',
  goals: 'Ziele',
  goalsdes:
    'Tippe unter „Heute“ auf + und „Meine Ziele“, und setz dir für jeden Messwert ein Ziel. Du siehst es bei jeder Messung.',
  factorsque1: 'Was sind Einflüsse?',
  factorsans1:
    'Alles, was dein Befinden ändern kann, zum Beispiel Stress, eine lange Nacht oder eine Feier. Tippe sie im Check-in an. Du kannst eigene hinzufügen und ausblenden, was du nicht brauchst.',
} satisfies Record<keyof typeof english, string>;
