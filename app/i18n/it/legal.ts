/*
 * Builds the Italian terms of use and privacy policy as structured text, with wording that depends
 * on which outside services are configured. Each call first settles how to name and reach the
 * publisher, then pairs every outside service with a sentence about the data it receives. The
 * returned object weaves those values into two ordered lists of sections, and the privacy part
 * keeps just the service sentences whose condition is truthy. Nothing is fetched or stored, so the
 * result depends entirely on the imported configuration and translations.
 */
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import type { LegalTexts } from '../legal';
import t from '../translations';

/**
 * Read once when the module loads, unlike the service settings and translated labels, which are
 * read again on each call. The name is used in the opening terms and in both publisher fallbacks
 * below.
 */
const { APP_NAME } = flavourConstants;

/**
 * Because the texts are built inside a function, every call returns fresh objects and looks up
 * labels such as t.more at that moment. Moving the object to module level would freeze those
 * labels at import time. The LegalTexts return type lets the compiler reject a section with the
 * wrong shape.
 */
export default (): LegalTexts => {
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  // The || operator makes an empty name fall back too, which ?? would not do. The fallback starts
  // in lower case and has no full stop because it is inserted mid-sentence: with APP_NAME
  // "Diario", the privacy text reads "Responsabile: l’editore di Diario."
  const us = publisher.name || `l’editore di ${APP_NAME}`;
  // Holds a complete instruction that closes three paragraphs: refunds, questions about the rules,
  // and data requests. Keep it last in each of them, because the variant with a contact ends on
  // the bare contact without a full stop. An empty contact selects the store page wording.
  const writeToUs = publisher.contact
    ? `Scrivici: ${publisher.contact}`
    : `Scrivi all’editore di ${APP_NAME}. La pagina dell’app nel tuo store dice come.`;
  // Either address is enough, so the weather sentence appears once whether one or both are set.
  // The value is the address itself, not a boolean, and it is used purely as a condition; if both
  // are empty it stays falsy and the sentence is dropped.
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  // Each pair holds a condition and the sentence it controls, in display order. Conditions are
  // typed unknown because addresses, settings and literal true are mixed and just their truthiness
  // counts; true marks sentences shown in every configuration. One of five form pages is enough
  // for the general forms sentence, while pages.exitSupport has its own because that form also
  // receives the email address. The list is introduced as stating all that each service receives,
  // so a change in the data sent needs a matching change here. Leave out the bullet, which is
  // added later.
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Meteo: un servizio meteorologico riceve il luogo di cui cerchi il tempo.'],
    [
      outsideServices.geocoding.address,
      'Luoghi: un servizio di mappe riceve il nome della città che scegli, per trovarla.',
    ],
    [
      outsideServices.textDetection.address,
      'Parole nelle foto: quando fotografi una confezione o l’etichetta di un alimento per leggerla, un servizio legge quella foto. Le tue altre foto non vi arrivano mai.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: se lo colleghi, ne leggiamo ciò che scegli. Nulla del tuo diario vi arriva.',
    ],
    [
      true,
      'Accesso con Google, Apple o Facebook: se lo usi, sanno che usi questa app e ci dicono il tuo nome e il tuo indirizzo email.',
    ],
    [
      monitoring.address,
      'Come si usa l’app: un servizio riceve quali pagine apri, quante annotazioni di ogni tipo fai, quali questionari inizi, se tieni sintomi o malattie, quanto tempo richiedono le cose, che cosa è andato storto e per quale motivo elimini l’account, con il numero del tuo account, la tua età, il genere, il paese e la città. Non riceve mai ciò che dicono le tue annotazioni.',
    ],
    [
      debugWebhook,
      'Errori: quando qualcosa non funziona, il nostro team riceve una breve segnalazione con il numero del tuo account, il tuo paese e il tipo di telefono. Se elimini l’account e ci dici perché, legge anche questo.',
    ],
    [
      true,
      'Mappe: quando tocchi un indirizzo per trovare la strada, le mappe del tuo telefono ricevono quell’indirizzo.',
    ],
    [
      outsideServices.storeVersions,
      'Aggiornamenti: un servizio ci dice quale versione offre lo store del tuo telefono. Di te non viene a sapere nulla.',
    ],
    [
      true,
      'I messaggi del tuo team di cura arrivano tramite il servizio di notifiche del produttore del telefono.',
    ],
    [
      outsideServices.exercisePictures,
      'Le immagini degli esercizi vengono da un altro server, che vede l’indirizzo internet del tuo telefono.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Moduli: quando ci scrivi, il modulo riceve il numero del tuo account, il modello del telefono e la versione dell’app.',
    ],
    [
      pages.exitSupport,
      'Aiuto prima di eliminare l’account: quel modulo riceve anche il tuo indirizzo email.',
    ],
  ];
  // Section order is array order, and the opening terms section has no heading. Headings are
  // identifiers, not Italian wording, so they should not be translated here. Under
  // privacy_technology, filter drops falsy conditions, map adds bullets and join makes a single
  // paragraph with line breaks: with just the unconditional entries left, it has three lines, so
  // it is never empty. Menu labels come from t and follow changes there, whereas facts such as the
  // cookie names, the one-year duration and the two-month export limit are plain text and must be
  // updated by hand.
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} è un diario per la tua salute, offerto da ${us}. Queste sono le regole per usarlo. Creando un account le accetti.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'L’app è gratuita. Non c’è nulla da comprare, quindi nulla da rimborsare.',
          'Anche i piani già pronti sono gratuiti.',
          'Ciò che ordini in una farmacia o prenoti con un terapeuta è tra te e loro. Valgono le loro regole sui rimborsi.',
          `I link con la scritta “${t.partner_offer}” portano ad aziende che ci pagano quando qualcuno diventa loro cliente. Tu non paghi di più per questo.`,
          `Se pensi di aver ricevuto un addebito per questa app: ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'Due cookie mantengono il tuo accesso. “ci_session” finisce con il browser, “remember” resta per un anno. Entrambi spariscono quando esci.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Nessuno. Non usiamo cookie che misurano ciò che fai.',
          'Le pagine di altri che apri dall’app possono usare cookie propri.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'L’app non è un medico. Ti aiuta a ricordare e a notare le cose, ma non può dire che cosa hai né che cosa dovresti prendere. Chiedi al medico prima di cambiare una cura. Un promemoria può non arrivare: un telefono può essere spento, in silenzioso o rotto. Se una dose saltata potrebbe farti male, abbi un secondo modo per ricordarla. In un’emergenza chiama il numero di emergenza locale.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Facciamo l’app con cura, ma non possiamo promettere che funzioni sempre e non sbagli mai. Dei danni rispondiamo come dice la legge del luogo in cui vivi. Nulla in questa pagina ti toglie un diritto che la legge ti dà.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Ciò che scrivi è tuo. Possiamo conservarlo e mostrarlo a te e a chi scegli, e per nient’altro.',
          'Tieni per te la password. Chi la conosce può leggere il tuo diario.',
          'Inserisci dati di altre persone solo se sono d’accordo, o se ne hai la responsabilità.',
          'Quando rendi pubblico un piano, altri possono copiarlo. Togli ciò che potrebbe rivelare chi sei tu o chi sono altri.',
          'Non usare l’app per fare del male a qualcuno, e non cercare di arrivare a ciò che è di altri.',
          'Se violi apposta queste regole e qualcuno ne ritiene responsabili noi, ne sostieni i costi, nei limiti della legge.',
          `Puoi andartene in qualsiasi momento: apri ${t.more}, tocca il tuo nome, poi ${t.deactivateaccount}.`,
          `Una nuova versione dell’app può portare nuove regole. Questa pagina mostra sempre quelle della versione che hai. Domande? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Il tuo diario è tuo. Lo conserviamo perché tu lo abbia su tutti i tuoi dispositivi e possa condividerlo con le persone che scegli. Non lo vendiamo. Responsabile: ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Tutto ciò che dice qualcosa di te. Conserviamo:',
          '• il tuo account: nome, indirizzo email, età, genere, paese e immagine, se li hai indicati\n• ciò che annoti: farmaci, sintomi, misurazioni, pasti, sonno, umore, ciclo, note, foto e tutto il resto\n• i tuoi piani, promemoria, appuntamenti e altri dati sulla salute\n• chi fa parte del tuo team di cura, e che cosa può vedere',
          'È conservato sul tuo telefono, perché l’app funzioni senza connessione, e nel tuo account sul nostro servizio. Le esportazioni restano sul telefono su cui le hai fatte.',
          'Contatti, calendario, fotocamera e dati sulla salute del tuo telefono restano chiusi finché non li consenti. Dei tuoi contatti prendiamo solo quello che scegli.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Chi è troppo giovane per deciderlo senza altri, secondo la legge del luogo in cui vive, ha bisogno del consenso di un genitore. I genitori possono creare nel proprio account un piano per il figlio o la figlia.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Alcune cose hanno bisogno di un servizio esterno. Ognuno riceve solo ciò che è indicato qui:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'I promemoria suonano direttamente dal tuo telefono. Nessun servizio esterno ne viene a sapere.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Chi vede il tuo diario: tu, e le persone del tuo team di cura, per quanto lo permetti. Puoi cambiarlo in qualsiasi momento in ${t.more}, ${t.careteam}. Un fornitore di cure di cui inizi un piano lo vede solo se sei d’accordo. Chi conosce il tuo nome utente può vedere una pagina con il tuo nome, la tua immagine e i piani che hai reso pubblici.`,
          `Portalo con te: apri ${t.reports}, scegli un periodo di al massimo due mesi, tocca ··· in alto, poi “${t.export_logs}”. Ricevi una tabella con le annotazioni di quei giorni.`,
          `Fallo eliminare: apri ${t.more}, tocca il tuo nome, poi “${t.deactivateaccount}”. Questo elimina il tuo account con tutto ciò che contiene, dal nostro servizio e dal tuo telefono.`,
          `Puoi chiederci che cosa sappiamo di te, e farlo correggere o eliminare. ${writeToUs}`,
        ],
      },
    ],
  };
};
