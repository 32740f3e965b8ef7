import { apiEndpoints } from '@/config/apiEndpoints';
import { settingsPath } from '@/domain/records/settings';
import { emptyPerson, type Account } from '../account';
import { linkCareProvider } from '../careProviders';
import { readText } from '../fields';
import { leaveCareTeams } from './careTeamWrites';
import { done, Refusal, type Write } from './types';

/** The key of the only record in the `settings` table. */
export const settingsKey = 'settings';

/**
 * Changes these fields of the settings. Leaves out `fitbit_token`, a credential that only the phone
 * keeps.
 */
export function changeSettings(account: Account, fields: object): void {
  const { fitbit_token, ...saved } = fields as Record<string, unknown>;
  account.put('settings', settingsKey, { ...account.get('settings', settingsKey), ...saved });
}

/** Saves the settings that the request has. Others stay. */
const saveSettings: Write = (account, body) => {
  // Phones read the language before anything else, so a wrong value would break their start.
  readText(body, 'user_lang');
  changeSettings(account, body);
  return done;
};

/** Sets one of the app's avatars, in place of an uploaded picture. */
const chooseAvatar: Write = (account, { avatar }) => {
  account.data.person = { ...account.data.person, img: avatar, picture: undefined };
  return done;
};

/** The app's numbers for uploaded pictures, by file type. */
const pictureTypes: Record<string, number> = { jpg: 1, jpeg: 15, png: 2 };

/** Stores an uploaded profile picture. Refuses anything but a JPEG or a PNG. */
const uploadPicture: Write = (account, { avatar_image }) => {
  const type = /^data:image\/(\w+);base64,/.exec(String(avatar_image))?.[1] ?? '';
  const img = pictureTypes[type];
  if (!img) throw new Refusal(400, 'A picture has to be a JPEG or a PNG');
  account.data.person = { ...account.data.person, img, picture: avatar_image };
  return done;
};

/**
 * Lets a care provider see the user's journal. `ref_code` is the provider's user name. The status is
 * false if it isn't that of exactly one other user.
 */
const addCareProvider: Write = (account, { ref_code }) => ({ status: linkCareProvider(account, ref_code) });

/** Ends the access of the user's care provider to the journal. */
const removeCareProvider: Write = (account) => {
  account.data.person = { ...account.data.person, providerId: undefined };
  return { status: true };
};

/**
 * Deletes all data of the account, ends its sessions, and removes the user from all care teams. The
 * email address can be used again, the user id can't.
 */
const deleteAccount: Write = (account) => {
  const { data } = account;
  leaveCareTeams(account);
  data.person = { ...emptyPerson, userId: account.userId };
  Object.assign(data, {
    sessions: [],
    tables: {},
    answers: undefined,
    lastSent: undefined,
    loggedBy: undefined,
    nudgedOn: undefined,
  });
  return { status: true };
};

export const accountWrites: Record<string, Write> = {
  [settingsPath]: saveSettings,
  'api/user/update_avatar_id': chooseAvatar,
  [apiEndpoints.UPLOAD_IMAGE_ENDPOINT]: uploadPicture,
  'api/user/add_referral': addCareProvider,
  'api/user/end_referral': removeCareProvider,
  'api/user/disable_user': deleteAccount,
};
