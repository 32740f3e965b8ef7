import { apiEndpoints } from '@/config/apiEndpoints';
import { settingsPath } from '@/domain/records/settings';
import { nobody, type Account } from '../account';
import { linkToProvider } from '../careProviders';
import { textIn } from '../fields';
import { leaveTeams } from './careTeamWrites';
import { done, Refusal, type Write } from './types';

/** The one settings record of a person. */
export const settingsKey = 'settings';

export function changeSettings(account: Account, fields: object): void {
  // A credential of the phone, which keeps it in secure storage.
  const { fitbit_token, ...said } = fields as Record<string, unknown>;
  account.put('settings', settingsKey, { ...account.get('settings', settingsKey), ...said });
}

const saveSettings: Write = (account, body) => {
  // A phone asks for it before it has anything to show.
  textIn(body, 'user_lang');
  changeSettings(account, body);
  return done;
};

const chooseAvatar: Write = (account, { avatar }) => {
  account.data.person = { ...account.data.person, img: avatar, picture: undefined };
  return done;
};

/** How the app names an uploaded picture by its type. */
const pictureTypes: Record<string, number> = { jpg: 1, jpeg: 15, png: 2 };

const uploadPicture: Write = (account, { avatar_image }) => {
  const type = /^data:image\/(\w+);base64,/.exec(String(avatar_image))?.[1] ?? '';
  const img = pictureTypes[type];
  if (!img) throw new Refusal(400, 'A picture has to be a JPEG or a PNG');
  account.data.person = { ...account.data.person, img, picture: avatar_image };
  return done;
};

/** Links the person to whoever cares for them, by that one's user name. */
const addReferral: Write = (account, { ref_code }) => ({ status: linkToProvider(account, ref_code) });

const endReferral: Write = (account) => {
  account.data.person = { ...account.data.person, providerId: undefined };
  return { status: true };
};

/** The account and all it holds are gone; its address is free again. */
const disableUser: Write = (account) => {
  const { data } = account;
  leaveTeams(account);
  data.person = { ...nobody, userId: account.userId };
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
  'api/user/add_referral': addReferral,
  'api/user/end_referral': endReferral,
  'api/user/disable_user': disableUser,
};
