import { flavourConstants } from '@/config/flavourConstants';
import t from '../translations';
import type { HelpTexts } from '../help';

const { APP_NAME } = flavourConstants;

export default (): HelpTexts => ({
  // Care plans
  careplantitle: 'Pläne',
  careplandes: 'Ein Plan fasst alles für ein Ziel zusammen.',
  careques1: 'Was ist ein Plan?',
  careans1:
    'Er enthält, was du für einen Teil deiner Gesundheit tust: Medikamente, Symptome, Messwerte, Essen, Getränke, Bewegung und Therapien, jeweils mit eigenen Erinnerungen. Darauf bauen dein Check-in und deine Berichte auf.',
  careques2: 'Wie lege ich einen Plan an?',
  careans2: `Öffne den Tab „${t.careplantab}“, tippe oben auf „${t.careplan}“ und dann auf „${t.addCarePlan}“. Sag uns, wofür er ist, und wir schlagen dir vor, was du verfolgen kannst. Du kannst alles später ändern.`,
  careques3: 'Kann ich mehrere haben?',
  careans3: `Ja. Du kannst zum Beispiel Rückenschmerzen und Schlaf trennen. Der aktuelle Plan ist der, den du im Tab „${t.careplantab}“ und im Check-in siehst. Um ihn zu wechseln, öffne einen anderen Plan, tippe oben auf „${t.edit_care_plan}“ und schalte „${t.current_default}“ ein.`,
  careques4: 'Wie füge ich Medikamente oder Symptome hinzu?',
  careans4: `Öffne den Tab „${t.careplantab}“ und tippe unter der Liste auf „${t.add_treatment}“. Wähle „${t.add_treatment_medicine_supplements}“ oder „${t.symptoms}“ und suche, was du brauchst. Wenn es nicht in der Liste steht, gib den Namen ein und füge es hinzu.`,
  careques5: 'Wie bekomme ich Erinnerungen?',
  careans5: `Tippe auf einen Eintrag in deinem Plan und dann auf „${t.addreminder}“. Du kannst bestimmte Wochentage wählen, alle paar Tage oder einen Wechsel mit Pausen. Wenn nichts ankommt, prüfe in den Einstellungen deines Telefons, ob Mitteilungen erlaubt sind.`,
  careques6: 'Wie pausiere ich meine Erinnerungen?',
  careans6: `Öffne „${t.more}“, dann „${t.myreminder}“. Der Schalter neben einem Plan schaltet alle seine Erinnerungen aus. Sie warten unter „${t.inActive}“, bis du sie wieder einschaltest. Um eine einzelne loszuwerden, tippe auf ihre Uhrzeit und lösche sie.`,
  careques7: 'Wie ändere oder lösche ich etwas in meinem Plan?',
  careans7:
    'Tippe es in deinem Plan an. Dort kannst du Angaben und Erinnerungen ändern oder es löschen. Was du schon eingetragen hast, bleibt in deinen Berichten.',
  careques8: 'Gibt es fertige Pläne?',
  careans8: `Ja, im Plan-Store. Öffne den Tab „${t.careplantab}“, tippe oben auf „${t.careplan}“ und dann auf „${t.Store_Beta}“. Manche haben eine kurze Lektion für jeden Tag. Wenn du einen startest, bekommst du eine Kopie, die du beliebig ändern kannst.`,
  careques9: 'Kann ich alles selbst sortieren?',
  careans9: `Ja. Tippe in deinem Plan neben einer Überschrift auf ··· und dann auf „${t.sort}“, und zieh die Einträge an ihren Platz. Du kannst sie auch von A bis Z oder nach den neuesten ordnen.`,
  careques10: 'Was passiert, wenn ich einen Plan lösche?',
  careans10: `Alles darin geht mit: seine Erinnerungen und was du dafür eingetragen hast. Das lässt sich nicht rückgängig machen. Wenn du die Einträge noch brauchst, exportiere sie vorher: Öffne „${t.reports}“, tippe oben auf ··· und dann auf „${t.export_logs}“.`,
  // The check-in
  Checkins: 'Check-ins',
  checkintitle: 'Dein täglicher Check-in',
  checkindes: 'Eine Minute am Tag genügt, um zu sehen, was dir guttut.',
  checkinques1: 'Was ist ein Check-in?',
  checkinans1:
    'Ein kurzer Blick auf deinen Tag: wie es dir geht, was du genommen und gegessen und wie du geschlafen hast. Du entscheidest, was dazugehört.',
  checkinques2: 'Wie checke ich ein?',
  checkinans2: `Öffne den Tab „${t.checkintab}“ und tippe auf einen Tracker. Trag ein, was du möchtest, und geh weiter zum nächsten. Am Ende tippst du auf „${t.post_checkin_bnt}“ und sicherst alles auf einmal.`,
  checkinques3: 'Wie oft soll ich das machen?',
  checkinans3:
    'Für die meisten passt einmal am Tag. Wenn sich tagsüber etwas ändert, zum Beispiel Kopfweh kommt, mach einfach noch einen.',
  checkinques4: 'Kann ich Tracker ein- und ausschalten?',
  checkinans4: `Ja. Öffne den Tab „${t.checkintab}“ und tippe unter der Liste auf „${t.edit_tracker}“. Ein ausgeschalteter Tracker behält alles, was du eingetragen hast.`,
  checkinques5: 'Kann ich die Reihenfolge der Tracker ändern?',
  checkinans5: `Ja. Öffne den Tab „${t.checkintab}“, tippe unter der Liste auf „${t.edit_tracker}“, dann oben auf „${t.custom_order}“, und zieh sie an ihren Platz. Die Reihenfolge gilt auch in deinen Plänen und Berichten.`,
  checkinques6: 'Ich war noch nicht fertig. Ist jetzt alles weg?',
  checkinans6: `Nein. Wir bewahren einen offenen Check-in auf deinem Telefon auf. Öffne den Tab „${t.checkintab}“ wieder und mach dort weiter, wo du aufgehört hast.`,
  checkinques7: 'Geht das auch offline, ohne Internet?',
  checkinans7:
    'Ja. Alles, was du einträgst, wird sofort auf deinem Telefon gespeichert. Sobald du wieder online bist, wird es von selbst gesendet.',
  checkinques8: 'Wie ändere oder lösche ich einen Eintrag?',
  checkinans8: `Öffne „${t.reports}“, dann „${t.timeline}“, und tippe auf den Eintrag. Dort findest du „${t.editlog}“ und „${t.deletelog}“.`,
  checkinques9: 'Wie trage ich eine Dosis am schnellsten ein?',
  checkinans9: `Tippe unter „${t.today}“ auf den Kreis daneben, oder antworte auf die Mitteilung. Dafür brauchst du keinen Check-in.`,
  checkinques10: 'Kann ich auch mehr als ein paar Worte schreiben?',
  checkinans10: `Ja, unter „${t.diaryentry}“ im Check-in. Gib deinem Eintrag einen Titel, formatiere den Text und füge ein Foto hinzu. Wenn dir der Anfang fehlt, tippe auf „${t.diary_prompt}“.`,
  checkinques11: 'Können Uhr oder Telefon etwas für mich eintragen?',
  checkinans11: `Ja. Öffne „${t.more}“, dann „${t.infopop_integrations_title}“, und wähle, woher Schritte, Schlaf oder Messwerte kommen. Jede Art von Daten hat eine Quelle, so wird nichts doppelt gezählt.`,
  checkinques13: 'Was bedeuten die Tage in Folge?',
  checkinans13:
    'Sie zeigen, an wie vielen Tagen ohne Pause du etwas eingetragen hast. Wenn du einen verpasst, ist das nicht schlimm: Der nächste zählt genauso.',
  checkinques14: 'Kann ich etwas nachtragen?',
  checkinans14: 'Ja. Ändere oben im Check-in Datum und Uhrzeit und füll ihn dann wie gewohnt aus.',
  checkinques15: 'Wie trage ich mein Wasser ein?',
  checkinans15: `Öffne im Check-in „${t.jfluid}“ und tippe auf +, bis die Gläser zeigen, wie viel du getrunken hast. Andere Getränke stehen darunter.`,
  // Reports
  reportsandlogs: 'Berichte',
  reportque1: 'Wo finde ich meine Einträge?',
  reportans1: `Öffne „${t.reports}“. „${t.timeline}“ zeigt deine Einträge Tag für Tag, „${t.charts}“ zeigt, wie sie sich entwickeln.`,
  reportque2: 'Wie sehe ich einen anderen Zeitraum?',
  reportans2:
    'Tippe oben auf das Datum und wähle Anfang und Ende, oder nimm die Pfeile daneben. Du kannst bis zu zwei Monate auf einmal ansehen.',
  reportque3: 'Warum fehlt ein Diagramm oder ist leer?',
  reportans3:
    'Ein Diagramm braucht einen Eintrag seiner Art, im gewählten Zeitraum und im gewählten Plan. Versuch es mit einem längeren Zeitraum oder mit allen Plänen.',
  reportque4: 'Warum sehe ich die Einträge eines Plans nicht?',
  reportans4: `Die Berichte zeigen einen Plan oder alle. Tippe auf den Namen unter „${t.reports}“ und wähle den Plan oder „${t.reports_all_plans}“.`,
  reportque5: 'Wie sehe ich nur eine Art von Einträgen?',
  reportans5: `Tippe auf einen Filter über dem Verlauf, zum Beispiel „${t.symptoms}“. „${t.all}“ zeigt wieder alles.`,
  reportque6: 'Wie vergleiche ich zwei Dinge?',
  reportans6: `Öffne „${t.charts}“, wähle ein Diagramm, tippe darunter auf „${t.reports_compare}“ und wähle ein zweites. Du siehst beide für dieselben Tage und ob sie gemeinsam steigen und fallen.`,
  reportque7: 'Was sind Zusammenhänge?',
  reportans7:
    'Wir suchen nach Dingen, die sich oft gemeinsam ändern, zum Beispiel Schlaf und Kopfweh. Das ist ein Hinweis, kein Beweis: Sprich mit deiner Praxis, bevor du an deiner Behandlung etwas änderst.',
  reportque8: 'Wie nehme ich meine Einträge mit zum Arzt?',
  reportans8: `Wähle unter „${t.reports}“ den Zeitraum, tippe oben auf ··· und dann auf „${t.export_logs}“. Du bekommst eine Tabelle, die du drucken oder verschicken kannst. Frühere stehen im selben Menü unter „${t.infopop_download_title}“.`,
  reportque9: 'Kann ich ein Diagramm teilen?',
  reportans9: `Ja. Tippe unter dem Diagramm auf „${t.share_picture}“.`,
  // Symptoms and conditions
  symptomsandconditions: 'Symptome und Erkrankungen',
  symptomque1: 'Wie bewerte ich ein Symptom?',
  symptomans1:
    'Von 0 bis 10: je höher, desto stärker. Wenn du es gar nicht gespürt hast, trag auch das ein. So siehst du, wie deine guten Tage aussehen.',
  symptomque2: 'Wie füge ich eine Erkrankung hinzu?',
  symptomans2: `Öffne „${t.more}“, dann „${t.my_conditions}“, und füge sie hinzu. Wähle den Plan, zu dem sie gehört, und wir schlagen dir vor, was du verfolgen kannst.`,
  symptomque3: 'Wie finde ich heraus, was meine Symptome auslöst?',
  symptomans3:
    'Trag deine Symptome zwei, drei Wochen lang zusammen mit Einflüssen, Essen und Schlaf ein. Vergleiche dann die Diagramme oder sieh dir die Zusammenhänge an.',
  // The care team
  careteamque1: 'Was ist das Betreuungsteam?',
  careteamans1:
    'Die Menschen, die für dich da sind, und die, um die du dich kümmerst. Auch die Nummern deiner Praxen haben hier Platz.',
  careteamque2: 'Wie füge ich jemanden hinzu?',
  careteamans2: `Öffne „${t.more}“, dann „${t.careteam}“, und tippe auf „${t.addcaregiver}“. Gib Benutzernamen oder E-Mail-Adresse ein. Die Person bekommt eine Anfrage und muss sie annehmen.`,
  careteamque3: 'Was können meine Vertrauenspersonen sehen?',
  careteamans3:
    'Das entscheidest du beim Hinzufügen: ob sie deine Pläne sehen dürfen und ob sie deine Berichte sehen dürfen. Du kannst es später ändern: Tippe die Person in deinem Betreuungsteam an.',
  careteamque4: 'Kann ich jemanden ohne die App hinzufügen?',
  careteamans4:
    'Ja. Lass Benutzernamen und E-Mail-Adresse leer. Die Person wird dann als Kontakt gespeichert und sieht nichts von deinen Daten.',
  careteamque5: 'Wie entferne ich jemanden?',
  careteamans5: `Tippe die Person in deinem Betreuungsteam an und dann auf „${t.caregiver_remove}“. Sie sieht dann nichts mehr von dir.`,
  careteamque6: 'Wie kümmere ich mich um jemand anderen?',
  careteamans6: `Bitte die Person, dich in ihr Betreuungsteam aufzunehmen. Wenn du die Anfrage angenommen hast, findest du sie unter „${t.dependents}“, mit allem, was sie teilt.`,
  careteamque7: 'Ich sehe die neuesten Einträge nicht. Was kann ich tun?',
  careteamans7: `Tippe neben dem Namen auf „${t.careteam_sync}“, um neue Daten anzufragen. Das andere Telefon muss eingeschaltet und mit dem Internet verbunden sein.`,
  careteam_request_question:
    'Warum bekomme ich keine Anfragen, obwohl Angehörige es mit meiner E-Mail und meinem Benutzernamen versucht haben?',
  careteam_request_answer: `Bitte prüf Folgendes:\n• Sind Benutzername und E-Mail-Adresse richtig geschrieben?\n• Sind Mitteilungen für ${APP_NAME} erlaubt? Öffne auf dem iPhone „Einstellungen“, „${APP_NAME}“, „Mitteilungen“.\n• Melde dich ab und wieder an und lass dir die Anfrage nochmal senden.\n• Bei einer Einladung per E-Mail: Ist es die Adresse deines Kontos bei ${APP_NAME}? Prüf das vor allem, wenn du dich über ein soziales Netzwerk angemeldet hast.`,
  // The rest
  immunizationdes: `Unter „${t.more}“ und „${t.immunizations}“ sammelst du die Impfungen der ganzen Familie. Trag jede Dosis mit Datum ein und lass dich an die nächste erinnern.`,
  appointmentdes: `Deine Termine findest du unter „${t.more}“ und „${t.appointments}“ und am Tag selbst unter „${t.today}“.`,
  appointmentque1: 'Kann ich einen Termin für jemanden eintragen, um den ich mich kümmere?',
  appointmentans1:
    'Ja. Wähle beim Hinzufügen aus, für wen er ist. Du kannst auch angeben, wer mitgeht, und ihn in den Kalender deines Telefons eintragen.',
  goals: 'Ziele',
  goalsdes: `Tippe unter „${t.today}“ auf + und „${t.mygoals}“, und setz dir für jeden Messwert ein Ziel. Du siehst es bei jeder Messung.`,
  factorsque1: 'Was sind Einflüsse?',
  factorsans1: `Alles, was dein Befinden ändern kann, zum Beispiel Stress, eine lange Nacht oder eine Feier. Tippe sie im Check-in unter „${t.jfactor}“ an. Du kannst eigene hinzufügen und ausblenden, was du nicht brauchst.`,
  // The account
  accountques1: 'Wie ändere ich mein Passwort?',
  accountans1: `Öffne „${t.more}“, tippe auf deinen Namen und dann auf „${t.account_page}“. Dort kannst du dir einen Link für ein neues Passwort an deine E-Mail-Adresse schicken lassen. Dafür brauchst du Internet.`,
  accountques2: 'Ich habe mein Passwort vergessen. Was jetzt?',
  accountans2: `Tippe beim Anmelden auf „${t.forgot_password_link}“. Wir schicken dir eine E-Mail mit einem Link. Er gilt eine Stunde. Deine Einträge bleiben, wie sie sind.`,
  accountques3: 'Ich habe ein neues Telefon. Wie kommen meine Einträge dorthin?',
  accountans3: `Melde dich dort mit demselben Konto an. Öffne vorher auf dem alten Telefon „${t.more}“ und „${t.settings}“ und tippe auf „${t.sync_app_server}“: Dort steht, wenn alles gespeichert ist.`,
  accountques4: 'Wie ändere ich die Sprache?',
  accountans4: `Öffne „${t.more}“, dann „${t.settings}“, und tippe auf „${t.language}“.`,
  accountques5: 'Wie lösche ich mein Konto?',
  accountans5: `Öffne „${t.more}“, tippe auf deinen Namen und dann auf „${t.deactivateaccount}“. Alles darin wird endgültig gelöscht.`,
});
