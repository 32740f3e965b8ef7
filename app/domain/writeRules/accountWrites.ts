import { apiEndpoints } from '@/config/apiEndpoints';
import { settingsPath, type UserSettingsRecord } from '../records/settings';
import type { WriteRule } from '../records/writes';

const listPictureResources = () => ['picture'];

const saveSettings: WriteRule<UserSettingsRecord> = {
  apply(records, { data }) {
    const cached = records.get(apiEndpoints.GET_USER_SETTINGS);
    // Without the service's record, don't create one: a record with this setting alone would switch nearly
    // everything off at the next start.
    if (cached?.[0])
      records.set(apiEndpoints.GET_USER_SETTINGS, [{ ...cached[0], ...data }, ...cached.slice(1)]);
  },
};

export const accountWrites = {
  [settingsPath]: saveSettings,
  'api/user/update_avatar_id': { touches: listPictureResources } satisfies WriteRule,
  [apiEndpoints.UPLOAD_IMAGE_ENDPOINT]: { kept: true, touches: listPictureResources } satisfies WriteRule,
};
