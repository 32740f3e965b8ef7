import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: 'Plan',
  checkintab: 'Check-in',
  reports: 'Rapporter',
  // The lock
  tovalunelocked: `${APP_NAME} er låst`,
  unlockwith: `Lås op med {method} for at åbne ${APP_NAME}`,
  unlock_use: 'Brug {method}',
  logout: 'Log ud',
  authentication_required: 'Bekræft, at det er dig',
  scan_your_face: 'Kig ind i kameraet',
  scan_your_finger: 'Læg fingeren på sensoren',
  fitbit_connected: 'Fitbit er forbundet',
  unlock: 'Lås op',
  unlock_unavailable:
    'Din enhed kan ikke se, at det er dig. Slå skærmlåsen til, og prøv igen, eller log ud: Det, du har skrevet, bliver gemt til dig.',
  // When the app can’t show what it should
  other_window: 'Din dagbog er åben i et andet vindue',
  other_window_message: 'Alt, hvad du har skrevet, er i sikkerhed der. Kun ét vindue kan skrive ad gangen.',
  use_it_here: 'Brug den her',
  start_failed: 'Din dagbog blev ikke åbnet',
  start_failed_message: 'Intet er gået tabt. Prøv igen.',
  screen_failed: 'Noget gik i stå her',
  screen_failed_message: 'Det, du har gemt, er i sikkerhed. Prøv igen, eller gå tilbage.',
  not_accepted: 'Din konto tog ikke imod dette: {names}. Se efter, om der stadig står det, du mente.',
  not_accepted_change: 'en ændring, du har lavet',
  not_saved: 'Ikke gemt',
  lost_with_plan: '{name}: Planen blev slettet på en anden telefon.',
  lost_with_plan_all: 'Planen til dette blev slettet på en anden telefon:',
  and_more: 'og {count} mere | og {count} mere',
  stored_newer:
    'En del af din dagbog på telefonen kommer fra en nyere version af appen. Den bliver gemt, indtil du opdaterer appen.',
  stored_damaged:
    'En del af din dagbog på telefonen kunne ikke læses og er lagt til side. Det, der allerede var sendt, kommer igen. Se efter, om dine seneste registreringer er der.',
  phone_full: 'Der er ikke plads til at gemme det på telefonen. Frigør lidt plads, så intet går tabt.',
  // Syncing
  syncing: 'Henter dine data …',
  problem_syncing: 'Tager det for lang tid? Spring over',
  keep_open_title: `Åbn ${APP_NAME}`,
  keep_open_body: `Lad ${APP_NAME} være åben, så dine data altid er opdateret og sikkerhedskopieret. Tryk her.`,
  temporary_login_issue: 'Problem med login lige nu',
  temporary_login_issue_message:
    'Vi kunne ikke logge dig ind. Det er irriterende, og vi arbejder på det. Tryk på ”Prøv igen”, eller tryk på OK for at gå tilbage til login.',
  // Sharing, and plans that come from a care provider
  message_share_app: 'Jeg bruger denne app til at passe på mit helbred. Den er gratis, så tag et kig: {link}',
  change_provider: 'Vil du skifte behandler fra {from} til {to}?',
  provider_allow: 'Må {provider} se din dagbog?',
  provider_sees: 'Denne plan kommer fra {provider}, som så kan følge det, du registrerer.',
  provider_follows: 'Kan følge det, du registrerer, som du har givet lov til. Tryk for at stoppe det.',
  provider_still_follows:
    '{name} har også givet dig en plan og kan stadig følge det, du registrerer. Det kan du stoppe nederst i dit omsorgsteam.',
  provider_sees_instead:
    'Denne plan kommer fra {to}, som så kan følge det, du registrerer. Det kan {from} ikke længere.',
  provide_access:
    'Du har måske ikke adgang til denne plan fra behandleren. Kontakt din behandler for at få hjælp.',
} satisfies Partial<Record<keyof typeof english, string>>;
