import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import type { LegalTexts } from '../legal';
import t from '../translations';

const { APP_NAME } = flavourConstants;

export default (): LegalTexts => {
  const { publisher, monitoring, debugWebhook, pages } = outsideServices;
  const us = publisher.name || `l’éditeur de ${APP_NAME}`;
  const writeToUs = publisher.contact
    ? `Écrivez-nous : ${publisher.contact}`
    : `Écrivez à l’éditeur de ${APP_NAME}. La page de l’application dans votre boutique dit comment.`;
  const hasWeather = outsideServices.weather.address || outsideServices.fallbackWeather.address;
  const outside: [isAsked: unknown, what: string][] = [
    [hasWeather, 'Météo : un service météo reçoit le lieu dont vous consultez le temps.'],
    [
      outsideServices.geocoding.address,
      'Lieux : un service de cartes reçoit le nom de la ville que vous choisissez, pour la trouver.',
    ],
    [
      outsideServices.textDetection.address,
      'Mots sur les photos : quand vous scannez une boîte ou l’étiquette d’un aliment, un service lit cette photo. Vos autres photos n’y vont jamais.',
    ],
    [
      outsideServices.fitbit.address,
      'Fitbit : si vous le connectez, nous y lisons ce que vous choisissez. Rien de votre journal n’y va.',
    ],
    [
      true,
      'Connexion avec Google, Apple ou Facebook : si vous l’utilisez, ils apprennent que vous vous servez de cette application et nous donnent votre nom et votre adresse électronique.',
    ],
    [
      monitoring.address,
      'Usage de l’application : un service reçoit les pages que vous ouvrez, le nombre d’entrées de chaque type, les auto-évaluations que vous commencez, si vous suivez des symptômes ou des maladies, la durée des opérations, les erreurs et la raison pour laquelle vous supprimez votre compte, avec le numéro de votre compte, votre âge, votre sexe, votre pays et votre ville. Il ne reçoit jamais ce que disent vos entrées.',
    ],
    [
      debugWebhook,
      'Pannes : quand quelque chose échoue, notre équipe reçoit un court rapport avec le numéro de votre compte, votre pays et le type de téléphone. Si vous supprimez votre compte et nous dites pourquoi, elle le lit aussi.',
    ],
    [
      true,
      'Cartes : quand vous touchez une adresse pour trouver le chemin, les cartes de votre téléphone reçoivent cette adresse.',
    ],
    [
      outsideServices.storeVersions,
      'Mises à jour : un service nous dit quelle version propose la boutique de votre téléphone. Il n’apprend rien sur vous.',
    ],
    [
      true,
      'Les messages de votre équipe de soins passent par le service de notifications du fabricant de votre téléphone.',
    ],
    [
      outsideServices.exercisePictures,
      'Les images des exercices viennent d’un autre hébergeur. Il voit l’adresse internet de votre téléphone.',
    ],
    [
      pages.support || pages.bugs || pages.request || pages.resources || pages.survey,
      'Formulaires : quand vous nous écrivez, le formulaire reçoit le numéro de votre compte, le modèle de votre téléphone et la version de l’application.',
    ],
    [
      pages.exitSupport,
      'Aide avant de supprimer votre compte : ce formulaire reçoit aussi votre adresse électronique.',
    ],
  ];
  return {
    terms: [
      {
        paragraphs: [
          `${APP_NAME} est un journal de votre santé, proposé par ${us}. Voici les règles de son utilisation. En créant un compte, vous les acceptez.`,
        ],
      },
      {
        heading: 'Refunds_Policy',
        paragraphs: [
          'L’application est gratuite. Il n’y a rien à y acheter, donc rien à rembourser.',
          'Les plans tout prêts sont gratuits aussi.',
          'Ce que vous commandez à une pharmacie ou réservez chez un thérapeute reste entre vous et eux. Leurs règles de remboursement s’appliquent.',
          `Les liens marqués « ${t.partner_offer} » mènent à des entreprises qui nous paient quand quelqu’un devient leur client. Vous ne payez pas plus cher pour autant.`,
          `Si vous pensez avoir payé pour cette application : ${writeToUs}`,
        ],
      },
      {
        heading: 'Strictly_Necessary_Cookies',
        paragraphs: [
          'Deux cookies maintiennent votre connexion. « ci_session » disparaît avec la fermeture du navigateur, « remember » reste un an. Les deux s’effacent quand vous vous déconnectez.',
        ],
      },
      {
        heading: 'ARRAffinity',
        paragraphs: [
          t.Performance_Cookies,
          'Aucun. Nous ne plaçons aucun cookie qui mesure ce que vous faites.',
          'Les pages d’autres sites que vous ouvrez depuis l’application peuvent placer leurs propres cookies.',
        ],
      },
      {
        heading: 'Disclaimer_of_Warranties',
        paragraphs: [
          'L’application n’est pas un médecin. Elle vous aide à vous souvenir et à remarquer des choses, mais elle ne peut pas dire de quoi vous souffrez ni ce que vous devriez prendre. Demandez à votre médecin avant de changer un traitement. Un rappel peut échouer : un téléphone peut être éteint, en silencieux ou en panne. Si une dose oubliée peut vous nuire, ayez un deuxième moyen d’y penser. En cas d’urgence, appelez le numéro d’urgence local.',
        ],
      },
      {
        heading: 'Limitation_of_Liability',
        paragraphs: [
          'Nous construisons l’application avec soin, mais nous ne pouvons pas promettre qu’elle marche toujours et ne se trompe jamais. En cas de dommage, nous répondons selon la loi du lieu où vous vivez. Rien sur cette page ne vous enlève un droit que la loi vous donne.',
        ],
      },
      {
        heading: 'Indemnification',
        paragraphs: [
          'Ce que vous écrivez vous appartient. Nous pouvons l’enregistrer et le montrer à vous et aux personnes que vous choisissez, et rien d’autre.',
          'Gardez votre mot de passe pour vous. Qui le connaît peut lire votre journal.',
          'N’entrez les données d’autres personnes que si elles sont d’accord, ou si vous êtes responsable d’elles.',
          'Quand vous rendez un plan public, d’autres peuvent le copier. Laissez de côté ce qui pourrait révéler qui vous êtes, vous ou d’autres.',
          'N’utilisez pas l’application pour nuire à des gens, et n’essayez pas d’accéder à ce qui appartient à d’autres.',
          'Si vous enfreignez ces règles exprès et que quelqu’un nous en tient pour responsables, vous prenez en charge ce que cela coûte, dans la mesure où la loi le permet.',
          `Vous pouvez partir à tout moment : ouvrez « ${t.more} », touchez votre nom, puis « ${t.deactivateaccount} ».`,
          `Une nouvelle version de l’application peut apporter de nouvelles règles. Cette page montre toujours celles de la version que vous avez. Des questions ? ${writeToUs}`,
        ],
      },
    ],
    privacy: [
      {
        heading: 'privacypolicy',
        paragraphs: [
          `Votre journal est à vous. Nous le gardons pour que vous l’ayez sur tous vos appareils et puissiez le partager avec les personnes de votre choix. Nous ne le vendons pas. Responsable : ${us}.`,
        ],
      },
      {
        heading: 'privacy_personal_information',
        paragraphs: [
          'Tout ce qui dit quelque chose de vous. Nous gardons :',
          '• votre compte : nom, adresse électronique, âge, sexe, pays et photo, si vous les avez donnés\n• ce que vous notez : médicaments, symptômes, mesures, repas, sommeil, humeur, cycle, notes, photos et tout le reste\n• vos plans, rappels, rendez-vous et autres dossiers de santé\n• qui est dans votre équipe de soins, et ce que ces personnes peuvent voir',
          'Tout cela est enregistré sur votre téléphone, pour que l’application marche hors ligne, et dans votre compte sur notre service. Les exports restent sur le téléphone où vous les avez faits.',
          'Les contacts, le calendrier, l’appareil photo et les données de santé de votre téléphone restent fermés tant que vous ne les autorisez pas. De vos contacts, nous ne prenons que celui que vous choisissez.',
        ],
      },
      {
        heading: 'privacy_children',
        paragraphs: [
          'Qui est trop jeune pour en décider seul, selon la loi du lieu où il vit, a besoin de l’accord d’un parent. Les parents peuvent créer un plan pour leur enfant dans leur propre compte.',
        ],
      },
      {
        heading: 'privacy_technology',
        paragraphs: [
          'Certaines choses ont besoin d’un service extérieur au nôtre. Chacun ne reçoit que ce qui est nommé ici :',
          outside
            .filter(([isAsked]) => isAsked)
            .map(([, what]) => `• ${what}`)
            .join('\n'),
          'C’est votre téléphone lui-même qui sonne pour vos rappels. Aucun service extérieur au nôtre ne les connaît.',
        ],
      },
      {
        heading: 'privacy_additional',
        paragraphs: [
          `Qui voit votre journal : vous, et les personnes de votre équipe de soins, dans la mesure où vous l’autorisez. Vous pouvez le changer à tout moment sous « ${t.more} », « ${t.careteam} ». Un professionnel de santé dont vous commencez le plan ne le voit que si vous êtes d’accord. Qui connaît votre nom d’utilisateur peut voir une page avec votre nom, votre photo et les plans que vous avez rendus publics.`,
          `Emportez-le : ouvrez « ${t.reports} », choisissez une période de deux mois au plus, touchez ··· en haut, puis « ${t.export_logs} ». Vous recevez un tableau avec vos entrées de ces jours.`,
          `Faites-le supprimer : ouvrez « ${t.more} », touchez votre nom, puis « ${t.deactivateaccount} ». Cela supprime votre compte avec tout ce qu’il contient, de notre service et de votre téléphone.`,
          `Vous pouvez nous demander ce que nous savons de vous, et le faire corriger ou supprimer. ${writeToUs}`,
        ],
      },
    ],
  };
};
