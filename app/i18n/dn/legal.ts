/*
 * Builds the Danish terms of use and privacy policy as headed sections of paragraphs. Each call
 * reads the outside services configuration, turns it into a publisher name, a contact sentence and
 * a list of service descriptions, then places these into otherwise fixed prose. The privacy part
 * therefore names a configurable service only when its setting is filled in. Names of buttons and
 * pages come from the shared translations, so the instructions quote the same wording that those
 * translations hold.
 */
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import type { LegalTexts } from '../legal';
import t from '../translations';

/**
 * Read once when the module loads, whereas the service settings below are read again on each call.
 */
const { APP_NAME } = flavourConstants;

/**
 * Synchronous, and returns a fresh object on each call, so a caller that changes the result does
 * not affect the next one. Nothing is cached: a setting changed between two calls shows up in the
 * second.
 */
export default (): LegalTexts => {
  // The nested groups are read without guards, so publisher, monitoring, pages and the service
  // groups used below must exist as objects even when nothing is configured. Their inner values
  // may be empty, because they are only tested for being truthy or given a fallback.
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  // Uses || and not ??, so an empty name also takes the fallback. The value lands in the middle of
  // a sentence, after "tilbydes af" and "Ansvarlig er", and therefore starts in lower case and has
  // no full stop. With no name and an app called X, the terms read "tilbydes af udgiveren af X."
  const us = publisher.name || `udgiveren af ${APP_NAME}`;
  // Complete sentences, placed at the end of a paragraph in three spots: refunds, the last rule of
  // the terms and the last privacy section. The contact variant has no full stop, so nothing
  // sticks to the address; text added after it would run straight on from the contact.
  const writeToUs = publisher.contact
    ? `Skriv til os: ${publisher.contact}`
    : `Skriv til udgiveren af ${APP_NAME}. På appens side i din appbutik står der hvordan.`;
  // One description covers both weather services, so either address is enough. The result is an
  // address string rather than a boolean, which is fine because the filter further down only
  // checks whether it is truthy. If only the fallback has an address, the weather line still
  // appears.
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  // Each pair holds a condition and the sentence shown when it is truthy; the order here is the
  // order on the page. Rows with true do not depend on a setting: login, maps and care team
  // messages. With no service configured, those three remain, so the list is never empty. The
  // forms row needs just one of its five pages, while exitSupport has its own row because that
  // form also receives the e-mail address. The page promises that each service gets only what is
  // named, so a change in what is sent needs a change in its row.
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Vejr: En vejrtjeneste får det sted, du slår vejret op for.'],
    [
      outsideServices.geocoding.address,
      'Steder: En korttjeneste får navnet på den by, du vælger, for at finde den.',
    ],
    [
      outsideServices.textDetection.address,
      'Ord på fotos: Når du skanner en pakning eller en fødevareetiket, læser en tjeneste det foto. Dine andre fotos kommer aldrig derhen.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: Hvis du forbinder den, læser vi det, du vælger. Intet fra din dagbog kommer derhen.',
    ],
    [
      true,
      'Login med Google, Apple eller Facebook: Hvis du bruger det, får de at vide, at du bruger denne app, og fortæller os dit navn og din e-mailadresse.',
    ],
    [
      monitoring.address,
      'Hvordan appen bliver brugt: En tjeneste får at vide, hvilke sider du åbner, hvor mange registreringer af hver slags du laver, hvilke selvtests du begynder på, om du har symptomer eller sygdomme i appen, hvor lang tid ting tager, hvad der gik galt, og af hvilken grund du sletter din konto, sammen med nummeret på din konto, din alder, dit køn, dit land og din by. Den får aldrig at vide, hvad der står i dine registreringer.',
    ],
    [
      debugWebhook,
      'Fejl: Når noget går galt, får vores team en kort rapport med nummeret på din konto, dit land og telefonens type. Hvis du sletter din konto og fortæller os hvorfor, læser de også det.',
    ],
    [true, 'Kort: Når du trykker på en adresse for at finde vej, får kortene på din telefon den adresse.'],
    [
      outsideServices.storeVersions,
      'Opdateringer: En tjeneste fortæller os, hvilken version telefonens appbutik tilbyder. Den får intet at vide om dig.',
    ],
    [true, 'Beskeder fra dit omsorgsteam kommer gennem den tjeneste, som telefonens producent har til det.'],
    [
      outsideServices.exercisePictures,
      'Billeder af øvelser kommer fra en anden server. Den ser telefonens internetadresse.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Formularer: Når du skriver til os, får formularen nummeret på din konto, telefonens model og appens version.',
    ],
    [pages.exitSupport, 'Hjælp, før du sletter din konto: Den formular får også din e-mailadresse.'],
  ];
  // The opening section of the terms has no heading, and the other headings are fixed keys
  // returned untranslated, so renaming one affects whatever matches on it. A paragraph may hold
  // several lines: the stored data and the services are bullets joined by line breaks inside one
  // string, which must be displayed with those breaks kept. With weather and geocoding configured,
  // the services paragraph has five bullets, those two first. Facts such as the cookie names, the
  // one year lifetime and the two month export limit are plain prose, not derived from code, so
  // they have to be edited here when the behaviour changes.
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} er en dagbog til dit helbred, som tilbydes af ${us}. Her er reglerne for at bruge den. Når du opretter en konto, accepterer du dem.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'Appen er gratis. Der er intet at købe i den, så der er intet at få refunderet.',
          'De færdige planer er også gratis.',
          'Det, du bestiller på et apotek eller aftaler med en terapeut, er mellem dig og dem. Deres regler for refusion gælder.',
          `Links, der er mærket ”${t.partner_offer}”, fører til firmaer, der betaler os, når nogen bliver kunde hos dem. Du betaler ikke mere af den grund.`,
          `Hvis du mener, at du har betalt for denne app: ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'To cookies holder dig logget ind. ”ci_session” slutter, når du lukker browseren, ”remember” bliver i et år. Begge forsvinder, når du logger ud.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Ingen. Vi sætter ingen cookie, der måler, hvad du gør.',
          'Andres sider, som du åbner fra appen, kan sætte deres egne cookies.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'Appen er ikke en læge. Den hjælper dig med at huske og lægge mærke til ting, men den kan ikke sige, hvad du fejler, eller hvad du skal tage. Spørg din læge, før du ændrer en behandling. En påmindelse kan svigte: En telefon kan være slukket, på lydløs eller i stykker. Hvis en glemt dosis kan skade dig, så hav en anden måde at huske den på også. Ring til det lokale alarmnummer i en nødsituation.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Vi bygger appen med omhu, men vi kan ikke love, at den altid virker og aldrig tager fejl. For skader hæfter vi, som loven siger der, hvor du bor. Intet på denne side tager en ret fra dig, som loven giver dig.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Det, du skriver, tilhører dig. Vi må gemme det og vise det til dig og dem, du vælger, og ikke bruge det til andet.',
          'Hold din adgangskode for dig selv. Den, der kender den, kan læse din dagbog.',
          'Skriv kun andres data ind, hvis de er enige i det, eller hvis du har ansvaret for dem.',
          'Når du gør en plan offentlig, kan andre kopiere den. Udelad det, der kan vise, hvem du eller andre er.',
          'Brug ikke appen til at skade mennesker, og forsøg ikke at få fat i det, der tilhører andre.',
          'Hvis du bryder disse regler med vilje, og nogen gør os ansvarlige for det, betaler du, hvad det koster, så langt loven tillader det.',
          `Du kan forlade os når som helst: Åbn ${t.more}, tryk på dit navn og så på ${t.deactivateaccount}.`,
          `En ny version af appen kan have nye regler. Denne side viser altid reglerne for den version, du har. Har du spørgsmål? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Din dagbog er din. Vi opbevarer den, så du har den på alle dine enheder og kan dele den med dem, du vælger. Vi sælger den ikke. Ansvarlig er ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Alt, hvad der fortæller noget om dig. Vi opbevarer:',
          '• din konto: navn, e-mailadresse, alder, køn, land og billede, hvis du har givet dem\n• det, du registrerer: medicin, symptomer, målinger, måltider, søvn, humør, cyklus, noter, fotos og alt andet\n• dine planer, påmindelser, aftaler og andre oplysninger om dit helbred\n• hvem der er i dit omsorgsteam, og hvad de må se',
          'Det bliver gemt på din telefon, så appen virker offline, og på din konto i vores tjeneste. Eksporter bliver på den telefon, hvor du har lavet dem.',
          'Telefonens kontakter, kalender, kamera og sundhedsdata er lukkede, til du giver lov. Af dine kontakter tager vi kun den, du vælger.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Den, der er for ung til at bestemme dette alene efter loven, hvor vedkommende bor, skal have lov af en forælder. Forældre kan lave en plan til deres barn på deres egen konto.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Nogle ting kræver en tjeneste uden for vores. Hver af dem får kun det, der er nævnt her:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'Det er selve telefonen, der ringer med dine påmindelser. Ingen tjeneste uden for vores får noget at vide om dem.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Hvem der ser din dagbog: du selv og dem i dit omsorgsteam, så langt du tillader det. Du kan altid ændre det under ${t.more}, ${t.careteam}. En behandler, hvis plan du starter, ser den kun, hvis du siger ja. Den, der kender dit brugernavn, kan se en side med dit navn, dit billede og de planer, du har gjort offentlige.`,
          `Tag den med dig: Åbn ${t.reports}, vælg en periode på op til to måneder, tryk på ··· øverst og så på ”${t.export_logs}”. Du får en tabel med dine registreringer fra de dage.`,
          `Få den slettet: Åbn ${t.more}, tryk på dit navn og så på ”${t.deactivateaccount}”. Det sletter din konto med alt, hvad der er i den, fra vores tjeneste og fra din telefon.`,
          `Du må spørge os, hvad vi ved om dig, og få det rettet eller slettet. ${writeToUs}`,
        ],
      },
    ],
  };
};
