/**
 * The keys of the values that this phone stores besides the journal. Each list says whose its values are, and so what a
 * sign-out and a deleted account remove.
 */

/** Values of the user, which a sign-out deletes. */
// prettier-ignore
export const userKeys = [
  'userDetail', 'isLogin', 'lastOnlineDate', 'requestStack', 'integrationLastSynceDate', 'fitbitEnded',
  'localWizard', 'stopwatches', 'unsavedPage', 'photoFor', 'photoForReport', 'photoForPage',
  'logEntryCreated', 'isPharmacySaved', 'cities_cache', 'recentEmoji',
  'lastNudge', 'launchTime', 'silentHintClosed', 'isSiriActive', 'siriButtonsData', 'isSiriButtonKeepShowing',
] as const;

/** Values of the user, which a sign-out backs up, and their next sign-in restores. */
// prettier-ignore
export const backedUpKeys = [
  'pendingCheckIn', 'begunAssessment', 'leftOut', 'hardDay', 'healthHere', 'usePassword', 'firstStepsClosed',
] as const;

/** Values for the next sign-in, which stay until the account is deleted. */
export const signInKeys = ['email', 'firstLogin'] as const;

/** Values of the phone, which stay for its next user. Some are lists with an entry for each user. */
// prettier-ignore
type PhoneKey =
  | 'allowNotification' | 'persistReminder' | 'fillsInSleep' | 'measurementUnit' | 'unnamedWeightUnit'
  | 'isNew' | 'firstRun' | 'first13Run' | 'pushToken' | 'clocks' | 'calendarEvents' | 'shownLanguage'
  | 'signInLanguage' | 'signUpEmail' | 'accountDeleted' | 'logoutWaiting' | 'appVersion' | 'appVersionDate'
  | 'showModal' | 'shareAskCount' | 'shareAppAnswer' | 'show_new' | 'upgrade_total' | 'upgrade_user_app_opens'
  | 'caregiverCount' | 'caregiverSync' | 'flagDate' | 'integrationPlan' | 'defaultPlan' | 'enableModule'
  | 'formerPlan' | 'withoutPlan';

type FixedKey = (typeof userKeys | typeof backedUpKeys | typeof signInKeys)[number] | PhoneKey;

/** Values under a key with the id of a user or plan outlast a sign-out, too. */
export type StoredKey =
  FixedKey | `headerStore${number | ''}` | `ownOrder ${string}` | `recomended_conditions/${number | ''}`;

/** Values to store, as texts. Null deletes one. */
export type StoredValues = { [key in FixedKey]?: string | null };
