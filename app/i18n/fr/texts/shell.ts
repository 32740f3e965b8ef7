/*
 * Holds the French wording for the frame around the journal: tabs, the lock, failures to open or
 * save, syncing, and plans from a care provider. Unlike a group of plain strings, it needs a value
 * while it loads, because the app’s name is set into some texts at that moment. All other gaps
 * stay in the text as names in braces and are filled when a text is shown. Many messages tell
 * people what has become of their data, so a change in how entries are stored, sent or set aside
 * has to be carried over here.
 */
import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

/**
 * Read once, when the module loads, and then fixed in the texts below. A later change to the
 * constant wouldn’t reach them.
 */
const { APP_NAME } = flavourConstants;

/**
 * Two kinds of gap meet here. `${APP_NAME}` is filled by JavaScript at once and works only between
 * backticks, while `{method}` without the dollar sign stays in the string for later. In
 * `provider_sees_instead` the new provider comes first: going from A to B, it says that the plan
 * comes from B, who can follow along, and that A no longer can. Swapping `{from}` and `{to}` would
 * tell people the wrong one sees their journal. `stored_newer` and `stored_damaged` must also stay
 * apart: the first part is kept until the app is updated, the second couldn’t be read. The login
 * message quotes two button labels and has to follow them.
 */
export default {
  // The tabs
  careplantab: 'Plan',
  checkintab: 'Bilan',
  reports: 'Rapports',
  // The lock
  tovalunelocked: `${APP_NAME} : verrouillé`,
  unlockwith: `Déverrouillez ${APP_NAME} avec {method}`,
  unlock_use: 'Utiliser {method}',
  logout: 'Se déconnecter',
  authentication_required: 'Confirmez que c’est vous',
  scan_your_face: 'Regardez la caméra',
  scan_your_finger: 'Posez votre doigt',
  fitbit_connected: 'Fitbit est connecté',
  unlock: 'Déverrouiller',
  unlock_unavailable:
    'Votre appareil ne peut pas savoir que c’est vous. Réglez son verrouillage d’écran et réessayez, ou déconnectez-vous : ce que vous avez écrit est gardé pour vous.',
  // When the app can’t show what it should
  other_window: 'Votre journal est ouvert dans une autre fenêtre',
  other_window_message:
    'Tout ce que vous avez écrit y est en sécurité. Une seule fenêtre peut écrire à la fois.',
  use_it_here: 'Continuer ici',
  start_failed: 'Votre journal ne s’est pas ouvert',
  start_failed_message: 'Rien n’est perdu. Réessayez.',
  screen_failed: 'Quelque chose est bloqué ici',
  screen_failed_message: 'Ce que vous avez enregistré est en sécurité. Réessayez ou revenez en arrière.',
  not_accepted:
    'Votre compte n’a pas accepté ceci : {names}. Vérifiez que cela dit toujours ce que vous vouliez.',
  not_accepted_change: 'une de vos modifications',
  not_saved: 'Non enregistré',
  lost_with_plan: '{name} : son plan a été supprimé sur un autre téléphone.',
  lost_with_plan_all: 'Leur plan a été supprimé sur un autre téléphone :',
  and_more: 'et {count} autre | et {count} autres',
  stored_newer:
    'Une partie de votre journal sur ce téléphone vient d’une version plus récente de l’application. Elle est conservée jusqu’à la mise à jour de l’application.',
  stored_damaged:
    'Une partie de votre journal sur ce téléphone n’a pas pu être lue et a été mise de côté. Ce qui avait déjà été envoyé va revenir. Vérifiez que vos dernières entrées sont bien là.',
  phone_full:
    'Il n’y a plus de place pour cela sur ce téléphone. Libérez de l’espace pour que rien ne se perde.',
  // Syncing
  syncing: 'Vos données se préparent…',
  problem_syncing: 'C’est trop long ? Passer',
  keep_open_title: `Ouvrez ${APP_NAME}`,
  keep_open_body: `Laissez ${APP_NAME} ouvert pour que vos données soient toujours à jour et sauvegardées. Touchez ici.`,
  temporary_login_issue: 'Connexion perturbée',
  temporary_login_issue_message:
    'La connexion n’a pas marché. C’est agaçant, et nous nous en occupons. Touchez « Réessayer », ou « OK » pour revenir à l’écran de connexion.',
  // Sharing, and plans that come from a care provider
  message_share_app:
    'J’utilise cette application pour prendre soin de ma santé. Elle est gratuite, jetez un œil : {link}',
  change_provider: 'Voulez-vous passer de {from} à {to} pour votre suivi ?',
  provider_allow: 'Montrer votre journal à {provider} ?',
  provider_sees: 'Ce plan vient de {provider}, qui pourra suivre ce que vous notez.',
  provider_follows: 'Peut suivre ce que vous notez, avec votre accord. Touchez pour y mettre fin.',
  provider_still_follows:
    '{name} vous a aussi donné un plan et peut toujours suivre ce que vous notez. Vous pouvez y mettre fin en bas de votre équipe de soins.',
  provider_sees_instead:
    'Ce plan vient de {to}, qui pourra suivre ce que vous notez. {from} ne le pourra plus.',
  provide_access:
    'Ce prestataire ne vous a peut-être pas encore donné accès à ce plan. Contactez-le pour obtenir de l’aide.',
} satisfies Partial<Record<keyof typeof english, string>>;
