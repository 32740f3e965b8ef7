/*
 * Builds the Norwegian terms of use and privacy policy as plain data: two lists of sections, each
 * section holding paragraphs and usually a heading. Most of the wording is fixed, but the app
 * name, publisher, contact line and list of outside services come from configuration, and the
 * names of buttons and screens come from the translations. The exported function first settles who
 * the publisher is and how to reach them, then pairs each outside service with a sentence about
 * what it receives, and finally puts both into the returned texts. It changes no shared state, so
 * it can be called repeatedly.
 */
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import t from '../translations';
import type { LegalTexts } from '../legal';

/**
 * Read once when the module loads, unlike the service settings and translated labels, which are
 * read again on each call of the function below.
 */
const { APP_NAME } = flavourConstants;

/**
 * Exported as a function rather than a finished object, so the labels from t and the service
 * settings are looked up at call time. A result that a caller keeps is a snapshot and does not
 * follow later changes to either.
 */
export default (): LegalTexts => {
  // Publisher and pages must be objects even when nothing in them is filled in, because their
  // properties are read directly; a missing group would throw here or just below instead of
  // dropping a sentence. The same goes for monitoring and the other groups whose address is read.
  // The debugWebhook value is itself the on/off test.
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  // Using || means an empty name falls back just like a missing one. The value lands in the middle
  // of sentences, after "tilbudt av" and "Ansvarlig er", so the fallback starts in lower case and
  // carries no full stop.
  const us = publisher.name || `utgiveren av ${APP_NAME}`;
  // A complete sentence, placed last in the three paragraphs that use it, so nothing may follow
  // that relies on its punctuation. The contact stands at the very end without a full stop, which
  // keeps a stray character from being copied along with it. The choice depends on the contact
  // alone: a publisher with a name but no contact still gets the fallback, which points to the
  // store page.
  const writeToUs = publisher.contact
    ? `Skriv til oss: ${publisher.contact}`
    : `Skriv til utgiveren av ${APP_NAME}. Siden for appen i appbutikken din sier hvordan.`;
  // The main and the fallback weather service share one sentence in the policy, so either address
  // is enough to show it, and having both does not list it twice.
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  // Each row pairs a condition with the sentence shown when it holds. Conditions are typed unknown
  // because they mix addresses, other settings and literal true, and only truthiness counts: an
  // empty string or undefined drops the row, while an empty object or array would keep it. Rows
  // marked true depend on no setting here. Row order is the order on the page. A service that gets
  // data but has no row here goes unmentioned in this list, so a new one needs both its condition
  // and its sentence.
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Vær: En værtjeneste får stedet du slår opp været for.'],
    [
      outsideServices.geocoding.address,
      'Steder: En karttjeneste får navnet på byen du velger, for å finne den.',
    ],
    [
      outsideServices.textDetection.address,
      'Ord på bilder: Når du skanner en pakning eller en matetikett, leser en tjeneste det bildet. De andre bildene dine sendes aldri dit.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: Hvis du kobler det til, leser vi det du velger, derfra. Ingenting fra dagboken din sendes dit.',
    ],
    [
      true,
      'Innlogging med Google, Apple eller Facebook: Hvis du gjør det, får de vite at du bruker denne appen, og gir oss navnet og e-postadressen din.',
    ],
    [
      monitoring.address,
      'Hvordan appen brukes: En tjeneste får hvilke sider du åpner, hvor mange oppføringer av hver type du lager, hvilke selvtester du starter, om du følger med på symptomer eller sykdommer, hvor lang tid ting tar, hva som gikk galt, og hvorfor du sletter kontoen, sammen med nummeret på kontoen din, alder, kjønn, land og by. Den får aldri det som står i oppføringene dine.',
    ],
    [
      debugWebhook,
      'Feil: Når noe ikke virker, får teamet vårt en kort rapport med nummeret på kontoen din, landet ditt og hva slags telefon du har. Hvis du sletter kontoen og forteller hvorfor, leser de det også.',
    ],
    [
      true,
      'Kart: Når du trykker på en adresse for å finne veien, får kartappen på telefonen din den adressen.',
    ],
    [
      outsideServices.storeVersions,
      'Oppdateringer: En tjeneste forteller oss hvilken versjon appbutikken på telefonen din tilbyr. Den får ikke vite noe om deg.',
    ],
    [true, 'Meldinger fra omsorgsteamet ditt kommer gjennom varseltjenesten til telefonprodusenten.'],
    [
      outsideServices.exercisePictures,
      'Bilder av øvelser kommer fra en annen vert. Den ser internettadressen til telefonen din.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Skjemaer: Når du skriver til oss, får skjemaet nummeret på kontoen din, telefonmodellen og versjonen av appen.',
    ],
    [pages.exitSupport, 'Hjelp før du sletter kontoen din: Det skjemaet får også e-postadressen din.'],
  ];
  // Under privacy_technology the kept rows are joined by line breaks into one paragraph, matching
  // the handwritten bullets under privacy_personal_information. With only the Fitbit address set,
  // that gives four bullets: Fitbit, sign-in, maps and care team messages. The three unconditional
  // rows mean the list is never empty after its lead-in. Button and screen names are inserted from
  // t so the directions match the translated labels. Facts written out as text, such as cookie
  // names, the one-year lifetime and the two-month export limit, follow no setting and must be
  // edited by hand if the behaviour changes. The first terms section has no heading, so readers of
  // this data must accept that.
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} er en dagbok for helsen din, tilbudt av ${us}. Dette er reglene for å bruke den. Når du registrerer deg, godtar du dem.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'Appen er gratis. Det er ingenting å kjøpe i den, så det er ingenting å refundere.',
          'De ferdige planene er også gratis.',
          'Det du bestiller fra et apotek eller hos en terapeut, er mellom deg og dem. Deres regler for refusjon gjelder.',
          `Lenker merket «${t.partner_offer}» fører til selskaper som betaler oss når noen blir kunde hos dem. Du betaler ikke mer av den grunn.`,
          `Hvis du tror at du er belastet for denne appen: ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'To informasjonskapsler holder deg innlogget. «ci_session» forsvinner når du lukker nettleseren, «remember» varer i ett år. Begge forsvinner når du logger ut.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Ingen. Vi bruker ingen informasjonskapsler som måler hva du gjør.',
          'Sider fra andre som du åpner fra appen, kan bruke sine egne informasjonskapsler.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'Appen er ingen lege. Den hjelper deg å huske og legge merke til ting, men den kan ikke si hva som feiler deg, eller hva du bør ta. Spør legen din før du endrer en behandling. En påminnelse kan svikte: En telefon kan være av, lydløs eller ødelagt. Hvis en glemt dose kan skade deg, må du ha enda en måte å huske den på, i tillegg til appen. I en nødsituasjon: Ring nødnummeret der du er.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Vi lager appen med omhu, men vi kan ikke love at den alltid virker og aldri tar feil. For skade svarer vi slik loven på stedet der du bor, sier. Ingenting på denne siden tar fra deg en rettighet som loven gir deg.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Det du skriver, tilhører deg. Vi får lagre det og vise det til deg og dem du velger, og ikke bruke det til noe annet.',
          'Hold passordet for deg selv. Den som kjenner det, kan lese dagboken din.',
          'Skriv bare inn opplysninger om andre hvis de er enige, eller hvis du har ansvaret for dem.',
          'Når du gjør en plan offentlig, kan andre kopiere den. Utelat det som kan vise hvem du eller andre er.',
          'Ikke bruk appen til å skade noen, og ikke prøv å få tak i det som tilhører andre.',
          'Hvis du bryter disse reglene med vilje og noen holder oss ansvarlig for det, bærer du det som det koster, så langt loven tillater.',
          `Du kan slutte når som helst: Åpne ${t.more}, trykk på navnet ditt og så på ${t.deactivateaccount}.`,
          `En ny versjon av appen kan ha nye regler. Denne siden viser alltid reglene for den versjonen du har. Har du spørsmål? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Dagboken din er din. Vi tar vare på den så du har den på alle enhetene dine og kan dele den med dem du velger. Vi selger den ikke. Ansvarlig er ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Alt som sier noe om deg. Vi lagrer:',
          '• kontoen din: navn, e-postadresse, alder, kjønn, land og bilde, så langt du har oppgitt dem\n• det du logger: medisiner, symptomer, målinger, måltider, søvn, humør, syklus, notater, bilder og alt annet\n• planene, påminnelsene, avtalene og de andre helseopplysningene dine\n• hvem som er i omsorgsteamet ditt, og hva de får se',
          'Det lagres på telefonen din, så appen virker uten nett, og i kontoen din på tjenesten vår. Eksporter blir på telefonen der du laget dem.',
          'Kontakter, kalender, kamera og helsedata på telefonen er lukket til du tillater dem. Av kontaktene dine tar vi bare den du velger.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Den som er for ung til å bestemme dette alene etter loven på stedet der de bor, trenger samtykke fra en forelder. Foreldre kan lage en plan for barnet sitt i sin egen konto.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Noe trenger en tjeneste utenfor vår egen. Hver av dem får bare det som står her:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'Telefonen din ringer selv for påminnelsene. Ingen tjeneste utenfor vår egen får vite om dem.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Hvem som ser dagboken din: du, og de i omsorgsteamet ditt, så langt du tillater det. Du kan endre det når som helst under ${t.more}, ${t.careteam}. En behandler som har laget en plan du starter, ser den bare hvis du sier ja. Den som kjenner brukernavnet ditt, kan se en side med navnet ditt, bildet ditt og planene du har gjort offentlige.`,
          `Ta den med deg: Åpne ${t.reports}, velg en periode på opptil to måneder, trykk på ··· øverst og så på «${t.export_logs}». Du får en tabell med det du har logget de dagene.`,
          `Få den slettet: Åpne ${t.more}, trykk på navnet ditt og så på «${t.deactivateaccount}». Det sletter kontoen din med alt i den, fra tjenesten vår og fra telefonen din.`,
          `Du kan spørre oss hva vi vet om deg, og få det rettet eller slettet. ${writeToUs}`,
        ],
      },
    ],
  };
};
