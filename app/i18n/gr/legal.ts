import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import t from '../translations';
import type { LegalTexts } from '../legal';

const { APP_NAME } = flavourConstants;

export default (): LegalTexts => {
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  const us = publisher.name || `der Herausgeber von ${APP_NAME}`;
  const writeToUs = publisher.contact
    ? `Schreib uns: ${publisher.contact}`
    : `Schreib dem Herausgeber von ${APP_NAME}. Wie, steht auf der Seite der App in deinem Store.`;
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Wetter: Ein Wetterdienst bekommt den Ort, für den du das Wetter nachsiehst.'],
    [
      outsideServices.geocoding.address,
      'Orte: Ein Kartendienst bekommt den Namen der Stadt, die du wählst, um sie zu finden.',
    ],
    [
      outsideServices.textDetection.address,
      'Wörter auf Fotos: Wenn du eine Packung oder eine Nährwerttabelle scannst, liest ein Dienst dieses Foto. Deine anderen Fotos kommen nie dorthin.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: Wenn du es verbindest, lesen wir dort, was du auswählst. Aus deinem Tagebuch geht nichts dorthin.',
    ],
    [
      true,
      'Anmelden mit Google, Apple oder Facebook: Wenn du das tust, erfahren sie, dass du diese App nutzt, und nennen uns deinen Namen und deine E-Mail-Adresse.',
    ],
    [
      monitoring.address,
      'Wie die App genutzt wird: Ein Dienst bekommt, welche Seiten du öffnest, wie viele Einträge jeder Art du machst, welche Selbsttests du beginnst, ob du Symptome oder Erkrankungen führst, wie lange etwas dauert, was schiefging und aus welchem Grund du dein Konto löschst, dazu die Nummer deines Kontos, Alter, Geschlecht, Land und Stadt. Er bekommt nie, was in deinen Einträgen steht.',
    ],
    [
      debugWebhook,
      'Fehler: Wenn etwas nicht klappt, bekommt unser Team einen kurzen Bericht mit der Nummer deines Kontos, deinem Land und der Art deines Telefons. Wenn du dein Konto löschst und uns sagst, warum, liest es auch das.',
    ],
    [
      true,
      'Karten: Wenn du auf eine Adresse tippst, um den Weg zu finden, bekommt die Karten-App deines Telefons diese Adresse.',
    ],
    [
      outsideServices.storeVersions,
      'Aktualisierungen: Ein Dienst sagt uns, welche Version es im Store deines Telefons gibt. Über dich erfährt er nichts.',
    ],
    [
      true,
      'Nachrichten aus deinem Betreuungsteam kommen über den Mitteilungsdienst des Herstellers deines Telefons.',
    ],
    [
      outsideServices.exercisePictures,
      'Bilder von Übungen kommen von einem anderen Anbieter. Er sieht die Internetadresse deines Telefons.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Formulare: Wenn du uns schreibst, bekommt das Formular die Nummer deines Kontos, das Modell deines Telefons und die Version der App.',
    ],
    [
      pages.exitSupport,
      'Hilfe vor dem Löschen deines Kontos: Dieses Formular bekommt auch deine E-Mail-Adresse.',
    ],
  ];
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} ist ein Tagebuch für deine Gesundheit. Anbieter ist ${us}. Hier stehen die Regeln. Wenn du dich registrierst, stimmst du ihnen zu.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'Die App ist kostenlos. Es gibt darin nichts zu kaufen, also auch nichts zu erstatten.',
          'Auch die fertigen Pläne sind kostenlos.',
          'Was du in einer Apotheke bestellst oder bei einer Therapeutin buchst, ist eine Sache zwischen euch. Dafür gelten deren Regeln.',
          `Links mit dem Hinweis „${t.partner_offer}“ führen zu Unternehmen, die uns etwas zahlen, wenn jemand dort Kunde wird. Für dich wird es dadurch nicht teurer.`,
          `Du meinst, dass dir diese App etwas berechnet hat? ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'Zwei Cookies halten dich angemeldet. „ci_session“ endet mit deinem Browser, „remember“ bleibt ein Jahr. Beide verschwinden, wenn du dich abmeldest.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Keine. Wir setzen kein Cookie, das misst, was du tust.',
          'Seiten von anderen, die du aus der App heraus öffnest, können eigene Cookies setzen.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'Die App ist keine Ärztin. Sie hilft dir, an etwas zu denken und etwas zu bemerken, aber sie weiß nicht, was du hast oder nehmen solltest. Sprich mit deiner Praxis, bevor du eine Behandlung änderst. Eine Erinnerung kann ausbleiben: Ein Telefon ist vielleicht aus, stumm oder kaputt. Wenn dir eine vergessene Dosis schaden könnte, sorge für eine zweite Erinnerung. Im Notfall wähle die 112 oder die Notrufnummer vor Ort.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Wir bauen die App mit Sorgfalt, können aber nicht versprechen, dass sie immer läuft und sich nie irrt. Für Schäden stehen wir so ein, wie es das Recht an deinem Wohnort vorsieht. Nichts auf dieser Seite nimmt dir ein Recht, das dir das Gesetz gibt.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Was du schreibst, gehört dir. Wir dürfen es speichern und dir und denen zeigen, die du auswählst, und sonst nichts damit tun.',
          'Behalte dein Passwort für dich. Wer es kennt, kann dein Tagebuch lesen.',
          'Trag Daten anderer nur ein, wenn sie einverstanden sind oder du für sie verantwortlich bist.',
          'Wenn du einen Plan öffentlich machst, können andere ihn kopieren. Lass weg, was verraten könnte, wer du bist oder wer andere sind.',
          'Schade mit der App niemandem, und versuch nicht, an etwas zu kommen, das anderen gehört.',
          'Wenn du diese Regeln absichtlich brichst und jemand uns dafür verantwortlich macht, trägst du, was das kostet, soweit das Gesetz es erlaubt.',
          `Du kannst jederzeit gehen: Öffne „${t.more}“, tippe auf deinen Namen und dann auf „${t.deactivateaccount}“.`,
          `Mit einer neuen Version der App können neue Regeln kommen. Hier stehen immer die der Version, die du hast. Fragen? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Dein Tagebuch gehört dir. Wir bewahren es auf, damit du es auf all deinen Geräten hast und mit Menschen teilen kannst, die du auswählst. Wir verkaufen es nicht. Verantwortlich: ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Alles, was etwas über dich verrät. Wir speichern:',
          '• dein Konto: Name, E-Mail-Adresse, Alter, Geschlecht, Land und Bild, soweit du sie angegeben hast\n• was du einträgst: Medikamente, Symptome, Messwerte, Mahlzeiten, Schlaf, Stimmung, Zyklus, Notizen, Fotos und alles andere\n• deine Pläne, Erinnerungen, Termine und weiteren Unterlagen\n• wer zu deinem Betreuungsteam gehört und was diese Menschen sehen dürfen',
          'Es liegt auf deinem Telefon, damit die App auch offline geht, und in deinem Konto bei unserem Dienst. Exporte bleiben auf dem Telefon, auf dem du sie gemacht hast.',
          'Kontakte, Kalender, Kamera und Gesundheitsdaten deines Telefons bleiben zu, bis du sie freigibst. Von deinen Kontakten nehmen wir nur den, den du auswählst.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Wer nach dem Recht an seinem Wohnort zu jung ist, um das allein zu entscheiden, braucht die Zustimmung der Eltern. Eltern können für ihr Kind einen Plan in ihrem eigenen Konto anlegen.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Für manches brauchen wir fremde Dienste. Jeder bekommt nur, was hier steht:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'An deine Erinnerungen denkt dein Telefon selbst. Kein fremder Dienst erfährt davon.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Wer dein Tagebuch sieht: du und die Menschen in deinem Betreuungsteam, soweit du es erlaubst. Das änderst du jederzeit unter „${t.more}“ und „${t.careteam}“. Eine Praxis, deren Plan du startest, sieht es nur, wenn du zustimmst. Wer deinen Benutzernamen kennt, kann eine Seite mit deinem Namen, deinem Bild und den Plänen sehen, die du öffentlich gemacht hast.`,
          `Nimm es mit: Wähle unter „${t.reports}“ einen Zeitraum von höchstens zwei Monaten, tippe oben auf ··· und dann auf „${t.export_logs}“. Du bekommst eine Tabelle mit deinen Einträgen aus diesen Tagen.`,
          `Lass es löschen: Öffne „${t.more}“, tippe auf deinen Namen und dann auf „${t.deactivateaccount}“. Das löscht dein Konto mit allem darin, bei unserem Dienst und auf deinem Telefon.`,
          `Du darfst uns fragen, was wir über dich wissen, und es berichtigen oder löschen lassen. ${writeToUs}`,
        ],
      },
    ],
  };
};
