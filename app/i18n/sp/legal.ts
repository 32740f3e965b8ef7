/*
 * Builds the Spanish terms of use and privacy policy as structured sections of paragraphs. The
 * wording depends on configuration: the publisher's name and contact are worked into sentences,
 * and the list of outside services in the privacy part mentions the optional ones only when they
 * are configured. The function first prepares these fragments, then places them in one returned
 * object with a terms list and a privacy list. Interface labels quoted in the text come from the
 * translations object, so the instructions name buttons and pages with the same strings that
 * object holds.
 */
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import type { LegalTexts } from '../legal';
import t from '../translations';

/**
 * Read once when the module loads, unlike the service settings, which are read on each call. The
 * name ends up in the opening sentence of the terms and in both publisher fallbacks below.
 */
const { APP_NAME } = flavourConstants;

/**
 * A function rather than a constant, so each call reads the service settings and translated labels
 * anew and returns a fresh object. A caller that keeps the result keeps the wording of that
 * moment.
 */
export default (): LegalTexts => {
  // The nested objects have to exist even when a service is switched off, because their fields are
  // read without optional chaining: a missing monitoring object would throw before any text is
  // returned. A service is turned off by leaving its address falsy, not by removing its entry.
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  // An empty name falls back as well as a missing one, since the test is for truthiness. The
  // phrase must fit mid-sentence after “ofrecido por” in the terms and after “Responsable:” in the
  // privacy part, which is why it starts in lower case and has no full stop.
  const us = publisher.name || `la empresa que publica ${APP_NAME}`;
  // Chosen independently of the name, so a publisher can be named while the contact still falls
  // back to the store page. Three paragraphs end with this text; the fallback consists of two full
  // sentences and closes with its own full stop, so it belongs at the end of a paragraph.
  const writeToUs = publisher.contact
    ? `Escríbenos: ${publisher.contact}`
    : `Escribe a la empresa que publica ${APP_NAME}. La página de la app en tu tienda dice cómo.`;
  // Either weather source is enough, and both share a single bullet, so configuring the two does
  // not list the weather twice. The value is an address or something falsy, not a boolean; only
  // its truthiness matters later.
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  // Each pair holds a condition and the sentence shown when it is truthy. The condition is typed
  // unknown because addresses, flags and literal true are mixed. Array order is bullet order.
  // Entries marked true do not depend on configuration, so the list can't be empty: with only the
  // Fitbit address set, the reader sees Fitbit, sign-in, maps and care team messages, in that
  // order. The five form pages share one bullet, while the exit form has its own because it also
  // receives the email address. A new outside service needs an entry here, or the policy's claim
  // to name them all stops being true.
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Clima: un servicio meteorológico recibe el lugar del que consultas el clima.'],
    [
      outsideServices.geocoding.address,
      'Lugares: un servicio de mapas recibe el nombre de la ciudad que eliges, para encontrarla.',
    ],
    [
      outsideServices.textDetection.address,
      'Palabras en fotos: cuando escaneas un envase o la etiqueta de un alimento, un servicio lee esa foto. Tus otras fotos nunca van allí.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit: si lo conectas, leemos de él lo que elijas. Nada de tu diario va allí.',
    ],
    [
      true,
      'Iniciar sesión con Google, Apple o Facebook: si lo haces, saben que usas esta app y nos dicen tu nombre y tu correo.',
    ],
    [
      monitoring.address,
      'Cómo se usa la app: un servicio recibe qué páginas abres, cuántas anotaciones de cada tipo haces, qué autoevaluaciones empiezas, si llevas síntomas o enfermedades, cuánto tardan las cosas, qué falló y por qué motivo eliminas tu cuenta, con el número de tu cuenta, tu edad, género, país y ciudad. Nunca recibe lo que dicen tus anotaciones.',
    ],
    [
      debugWebhook,
      'Fallos: cuando algo falla, nuestro equipo recibe un informe breve con el número de tu cuenta, tu país y el tipo de teléfono. Si eliminas tu cuenta y nos dices por qué, también lo leen.',
    ],
    [
      true,
      'Mapas: cuando tocas una dirección para ver cómo llegar, los mapas de tu teléfono reciben esa dirección.',
    ],
    [
      outsideServices.storeVersions,
      'Actualizaciones: un servicio nos dice qué versión ofrece la tienda de tu teléfono. No sabe nada de ti.',
    ],
    [
      true,
      'Los mensajes de tu equipo de cuidado llegan por el servicio de notificaciones del fabricante de tu teléfono.',
    ],
    [
      outsideServices.exercisePictures,
      'Las imágenes de los ejercicios vienen de otro servidor. Ve la dirección de internet de tu teléfono.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Formularios: cuando nos escribes, el formulario recibe el número de tu cuenta, el modelo de tu teléfono y la versión de la app.',
    ],
    [pages.exitSupport, 'Ayuda antes de eliminar tu cuenta: ese formulario recibe también tu correo.'],
  ];
  // Headings are identifiers rather than Spanish wording, while paragraphs are finished text; the
  // first terms section has no heading. Under privacy_technology the pairs are filtered by their
  // condition, reduced to their sentence and joined with newlines, so all the bullets form one
  // paragraph string. The handwritten list of stored data follows the same pattern of “• ” and
  // line breaks, so whatever displays a paragraph has to preserve newlines. The sentences on
  // cookies, storage, export and deletion describe app behaviour as fixed text, so they need
  // editing by hand when that behaviour changes.
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} es un diario para tu salud, ofrecido por ${us}. Estas son las reglas para usarlo. Al crear una cuenta, las aceptas.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'La app es gratis. En ella no hay nada que comprar, así que no hay nada que reembolsar.',
          'Los planes ya hechos también son gratis.',
          'Lo que pides a una farmacia o reservas con un terapeuta es entre tú y ellos. Valen sus reglas de reembolso.',
          `Los enlaces marcados con “${t.partner_offer}” llevan a empresas que nos pagan cuando alguien se hace cliente suyo. Tú no pagas más por eso.`,
          `Si crees que te cobraron por esta app: ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'Dos cookies mantienen tu sesión iniciada. “ci_session” termina con tu navegador; “remember” se queda un año. Las dos se van cuando cierras la sesión.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Ninguna. No ponemos ninguna cookie que mida lo que haces.',
          'Las páginas de otros que abres desde la app pueden poner sus propias cookies.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'La app no es un médico. Te ayuda a recordar y a notar cosas, pero no puede decir qué tienes ni qué debes tomar. Pregunta a tu médico antes de cambiar un tratamiento. Un recordatorio puede fallar: un teléfono puede estar apagado, en silencio o averiado. Si olvidar una dosis pudiera hacerte daño, ten una segunda forma de recordarla. En una emergencia, llama a tu número local de emergencias.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Hacemos la app con cuidado, pero no podemos prometer que funcione siempre y nunca se equivoque. De los daños respondemos según diga la ley del lugar donde vives. Nada en esta página te quita un derecho que la ley te da.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Lo que escribes es tuyo. Podemos guardarlo y mostrártelo a ti y a quienes elijas, y para nada más.',
          'No compartas tu contraseña. Quien la sabe puede leer tu diario.',
          'Escribe datos de otras personas solo si están de acuerdo, o si eres responsable de ellas.',
          'Cuando haces público un plan, otros pueden copiarlo. Quita lo que pueda revelar quién eres tú o quiénes son otras personas.',
          'No uses la app para hacer daño a nadie, ni intentes llegar a lo que es de otros.',
          'Si rompes estas reglas a propósito y alguien nos hace responsables por ello, tú asumes lo que cueste, hasta donde la ley lo permita.',
          `Puedes irte en cualquier momento: abre ${t.more}, toca tu nombre y después ${t.deactivateaccount}.`,
          `Una versión nueva de la app puede traer reglas nuevas. Esta página muestra siempre las de la versión que tienes. ¿Alguna pregunta? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Tu diario es tuyo. Lo guardamos para que lo tengas en todos tus dispositivos y puedas compartirlo con las personas que elijas. No lo vendemos. Responsable: ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Todo lo que dice algo sobre ti. Guardamos:',
          '• tu cuenta: nombre, correo, edad, género, país e imagen, si los diste\n• lo que anotas: medicamentos, síntomas, mediciones, comidas, sueño, ánimo, ciclo, notas, fotos y todo lo demás\n• tus planes, recordatorios, citas y otros datos de salud\n• quién está en tu equipo de cuidado y qué puede ver',
          'Se guarda en tu teléfono, para que la app funcione sin conexión, y en tu cuenta en nuestro servicio. Las exportaciones se quedan en el teléfono en el que las hiciste.',
          'Los contactos, el calendario, la cámara y los datos de salud de tu teléfono siguen cerrados hasta que los permitas. De tus contactos tomamos solo el que eliges.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Quien sea demasiado joven para decidir esto por su cuenta, según la ley del lugar donde vive, necesita el consentimiento de su madre o su padre. Las madres y los padres pueden crear un plan para su hijo o hija en su propia cuenta.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Algunas cosas necesitan un servicio ajeno al nuestro. Cada uno recibe solo lo que se nombra aquí:',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'Tus recordatorios suenan desde tu propio teléfono. Ningún servicio ajeno sabe de ellos.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Quién ve tu diario: tú, y las personas de tu equipo de cuidado, hasta donde lo permitas. Puedes cambiarlo en cualquier momento en ${t.more}, ${t.careteam}. Un proveedor de salud cuyo plan empiezas lo ve solo si estás de acuerdo. Quien sabe tu nombre de usuario puede ver una página con tu nombre, tu imagen y los planes que has hecho públicos.`,
          `Llévatelo: abre ${t.reports}, elige un período de hasta dos meses, toca ··· arriba y después “${t.export_logs}”. Recibes una tabla con tus anotaciones de esos días.`,
          `Haz que se elimine: abre ${t.more}, toca tu nombre y después “${t.deactivateaccount}”. Eso elimina tu cuenta con todo lo que contiene, de nuestro servicio y de tu teléfono.`,
          `Puedes preguntarnos qué sabemos de ti y pedir que lo corrijamos o lo eliminemos. ${writeToUs}`,
        ],
      },
    ],
  };
};
