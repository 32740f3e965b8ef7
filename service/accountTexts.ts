/*
 * Holds the wording of the account pages in English and German, and picks one of the two for each
 * request. The English object sets the type, the German one has to match it, and `accountTextsFor`
 * looks only at the start of the accept-language header. "de-AT,en;q=0.8" gives German, while
 * "en-US,de;q=0.9" gives English, as does a request without the header. The page code then puts
 * names in place of `{name}` and builds the HTML around the texts.
 */
import type { FastifyRequest } from 'fastify';

/** Texts of the account pages. "{name}" is a person, a plan, or a sign-in provider. */
const english = {
  language: 'en',
  newPassword: 'Choose a new password',
  endsSignIn:
    'So far, this account opens with {name}. A new password ends that: nobody will get in with {name} anymore. To leave things as they are, close this page.',
  whoSees: 'Who can keep seeing your journal?',
  whoSeesNote:
    'You’re confirming your address for the first time, and somebody else may have used it before. Check only the people you know and want here. Once you have your new password, nobody else will see your journal anymore. Your entries stay.',
  careTeam: 'In your care team, with the username {name}',
  invitation: 'Invited to your care team, with the username {name}',
  careProvider: 'Your care provider',
  publicPlan: 'A public care plan: everyone can read it',
  passwordField: 'New password, at least 8 characters',
  save: 'Save',
  tooShort: 'Use at least 8 characters.',
  saved: 'Saved',
  savedNote: 'You can sign in with your new password now.',
  closedToTeam:
    'Your journal is closed to {name} now. To let them see it again, open the app and add them under “More”, “Care team”.',
  closedToProvider:
    'Your journal is closed to {name} now. To let them see it again, open the link to their care plan.',
  closedPlan: 'No longer public: {name}. You can change that in the app, with “Edit plan”.',
  expired: 'This link has expired',
  expiredNote: 'A link works for an hour, until a new password is chosen.',
  askAgain: 'Ask for a new one',

  account: 'Your account',
  signedInAs: 'You are signed in as {name}.',
  provider: 'Your care provider',
  providerSees:
    '{name} can see your journal, as you allowed when you took their care plan. You keep the plan either way.',
  endProvider: 'End this for {name}',
  noProvider: 'No care provider sees your journal.',
  password: 'Your password',
  emailField: 'Your email address',
  sendLink: 'Send me a link for a new password',
  linkSent: 'If there is an account with this address, the link is on its way.',
};

/**
 * Derived from the English object, so a key added there is an error in the German one until it is
 * translated. Some keys are also looked up by value: a viewer's `access` picks `careTeam`,
 * `invitation`, `careProvider` or `publicPlan`, and `removalTexts` maps these to the `closed…`
 * texts. Renaming one means changing those places too.
 */
export type AccountTexts = typeof english;

/**
 * The compiler checks the keys but not the wording: a text that loses its `{name}` still compiles,
 * and the page then leaves the name out. The `closed…` texts have to read well with one name or
 * several, as `Intl.ListFormat` joins them by `language`, here to "Marie und Tom". Some texts
 * enter the HTML as they are and others are escaped first, so plain text without markup works in
 * both cases.
 */
const german: AccountTexts = {
  language: 'de',
  newPassword: 'Neues Passwort festlegen',
  endsSignIn:
    'Bisher öffnet sich dieses Konto mit {name}. Mit einem neuen Passwort endet das: Über {name} kommt dann niemand mehr hinein. Soll alles bleiben, wie es ist, schließ diese Seite.',
  whoSees: 'Wer darf dein Tagebuch weiter sehen?',
  whoSeesNote:
    'Du bestätigst deine Adresse zum ersten Mal: Vielleicht hat sie vorher jemand anderes benutzt. Kreuze nur an, wen du kennst und dabeihaben möchtest. Alle anderen sehen dein Tagebuch nicht mehr, sobald du dein neues Passwort hast. Deine Einträge bleiben.',
  careTeam: 'Im Betreuungsteam, Benutzername {name}',
  invitation: 'Ins Betreuungsteam eingeladen, Benutzername {name}',
  careProvider: 'Dein Anbieter',
  publicPlan: 'Ein öffentlicher Plan: Alle können ihn lesen',
  passwordField: 'Neues Passwort, mindestens 8 Zeichen',
  save: 'Speichern',
  tooShort: 'Dein Passwort braucht mindestens 8 Zeichen.',
  saved: 'Gespeichert',
  savedNote: 'Du kannst dich jetzt mit deinem neuen Passwort anmelden.',
  closedToTeam:
    'Für {name} ist dein Tagebuch jetzt geschlossen. Soll das anders sein, öffne die App: Unter „Mehr“, „Betreuungsteam“ kannst du wieder einladen, wen du dabeihaben möchtest.',
  closedToProvider:
    'Für {name} ist dein Tagebuch jetzt geschlossen. Soll das anders sein, öffne noch einmal den Link zum Plan von dort.',
  closedPlan: 'Nicht mehr öffentlich: {name}. In der App kannst du das mit „Plan bearbeiten“ ändern.',
  expired: 'Dieser Link ist abgelaufen',
  expiredNote: 'Ein Link gilt eine Stunde lang, bis du ein neues Passwort festlegst.',
  askAgain: 'Neuen Link anfordern',

  account: 'Dein Konto',
  signedInAs: 'Du bist als {name} angemeldet.',
  provider: 'Dein Anbieter',
  providerSees:
    '{name} sieht dein Tagebuch, wie du es mit dem Plan von dort erlaubt hast. Den Plan behältst du auf jeden Fall.',
  endProvider: 'Für {name} beenden',
  noProvider: 'Kein Anbieter sieht dein Tagebuch.',
  password: 'Dein Passwort',
  emailField: 'Deine E-Mail-Adresse',
  sendLink: 'Link für ein neues Passwort schicken',
  linkSent: 'Wenn es ein Konto mit dieser Adresse gibt, ist der Link unterwegs.',
};

/**
 * Returns the texts in the browser's language. The account's own language may have been chosen by somebody
 * else.
 */
export const accountTextsFor = ({ headers }: FastifyRequest): AccountTexts =>
  /^de\b/i.test(headers['accept-language'] ?? '') ? german : english;
