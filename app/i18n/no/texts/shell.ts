import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: 'Plan',
  checkintab: 'Dagslogg',
  reports: 'Rapporter',
  // The lock
  tovalunelocked: `${APP_NAME} er låst`,
  unlockwith: `Lås opp med {method} for å åpne ${APP_NAME}`,
  unlock_use: 'Bruk {method}',
  logout: 'Logg ut',
  authentication_required: 'Bekreft at det er deg',
  scan_your_face: 'Se inn i kameraet',
  scan_your_finger: 'Legg fingeren på leseren',
  fitbit_connected: 'Fitbit er koblet til',
  unlock: 'Lås opp',
  unlock_unavailable:
    'Enheten din kan ikke bekrefte at det er deg. Sett opp skjermlåsen og prøv igjen, eller logg ut: Det du har skrevet, tar vi vare på for deg.',
  // When the app can’t show what it should
  other_window: 'Dagboken din er åpen i et annet vindu',
  other_window_message: 'Alt du har skrevet, er trygt der. Bare ett vindu kan skrive om gangen.',
  use_it_here: 'Bruk den her',
  start_failed: 'Dagboken din åpnet seg ikke',
  start_failed_message: 'Ingenting er mistet. Prøv igjen.',
  screen_failed: 'Noe hengte seg opp her',
  screen_failed_message: 'Det du har lagret, er trygt. Prøv igjen, eller gå tilbake.',
  not_accepted: 'Kontoen din godtok ikke dette: {names}. Sjekk om det fortsatt står slik du mente det.',
  not_accepted_change: 'en endring du gjorde',
  not_saved: 'Ikke lagret',
  lost_with_plan: '{name}: Planen dette hørte til, ble slettet på en annen telefon.',
  lost_with_plan_all: 'Planen disse hørte til, ble slettet på en annen telefon:',
  and_more: 'og 1 til | og {count} til',
  stored_newer:
    'En del av dagboken din på telefonen kommer fra en nyere versjon av appen. Den blir tatt vare på til du oppdaterer appen.',
  stored_damaged:
    'En del av dagboken din på telefonen kunne ikke leses og er lagt til side. Det som allerede var sendt, kommer tilbake. Se etter om de siste oppføringene dine er der.',
  phone_full: 'Det er ikke plass til dette på telefonen. Frigjør litt plass, så ingenting går tapt.',
  // Syncing
  syncing: 'Gjør dataene dine klare …',
  problem_syncing: 'Tar det for lang tid? Hopp over',
  keep_open_title: `Åpne ${APP_NAME}-appen`,
  keep_open_body: `La ${APP_NAME} være åpen, så dataene dine alltid er oppdatert, trygge og sikkerhetskopiert. Trykk her.`,
  temporary_login_issue: 'Innloggingen virker ikke akkurat nå',
  temporary_login_issue_message:
    'Vi fikk ikke logget deg inn. Vi skjønner at det er irriterende, og vi jobber med saken. Trykk på «Prøv igjen», eller på OK for å gå tilbake til innloggingen.',
  // Sharing, and plans that come from a care provider
  message_share_app: 'Jeg bruker denne appen til å ta vare på helsen min. Den er gratis, ta en titt: {link}',
  change_provider: 'Vil du bytte behandler fra {from} til {to}?',
  provider_allow: 'Får {provider} se dagboken din?',
  provider_sees: 'Denne planen kommer fra {provider}, som da kan følge med på det du logger.',
  provider_follows: 'Kan følge med på det du logger, som du har gitt lov til. Trykk for å avslutte det.',
  provider_still_follows:
    '{name} har også gitt deg en plan og kan fortsatt følge med på det du logger. Det kan du avslutte nederst i omsorgsteamet.',
  provider_sees_instead:
    'Denne planen kommer fra {to}, som da kan følge med på det du logger. Det kan ikke {from} lenger.',
  provide_access:
    'Det kan hende behandleren ikke har gitt deg tilgang til denne planen ennå. Ta kontakt med behandleren din for å få hjelp.',
} satisfies Partial<Record<keyof typeof english, string>>;
