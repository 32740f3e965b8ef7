import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { deviceInfo } from '@/platform/deviceInfo';
import GlobalStore from '@/store/GlobalStore';
import { appVersion } from '@/store/outside';

export { openPage } from '@/components/pages/openPage';

/**
 * Returns facts about the phone and the app as parameters for support forms, so that nobody has to ask the
 * user.
 */
function deviceFields(): string {
  const { platform, brand, systemVersion, model } = deviceInfo;
  const fields = {
    os: [platform, brand, systemVersion].join('-'),
    model,
    app_name: flavourConstants.APP_NAME,
    app_v: appVersion,
  };
  return new URLSearchParams(fields).toString();
}

const { pages } = outsideServices;

/** Returns the address of the support form, or '' if this build has none. */
export const supportForm = (): string => pages.support && `${pages.support}#${deviceFields()}`;

/** Returns the address of the support form for users who want to delete their account, or ''. */
export function exitSupportForm(): string {
  const { user_id, user_email: email } = GlobalStore;
  const person = new URLSearchParams({ user_id: String(user_id), email });
  return pages.exitSupport && `${pages.exitSupport}#${deviceFields()}&${person}`;
}

/** Returns the address of the form to request a self-assessment that the app doesn't have, or ''. */
export const requestForm = (): string =>
  pages.request && `${pages.request}#user_id=${GlobalStore.user_id}&${deviceFields()}`;

/** Returns the address of the page with frequent questions and more to read, or ''. */
export const resourcePage = (): string =>
  pages.resources && `${pages.resources}#user_id=${GlobalStore.user_id}&${deviceFields()}`;

/** Returns the address of the survey for users who don't want to rate the app, or ''. */
export const surveyForm = (): string =>
  pages.survey && `${pages.survey}#user_id=${GlobalStore.user_id}&${deviceFields()}`;

/** Returns the address of the form to report a bug, or ''. */
export const bugForm = (): string =>
  pages.bugs && `${pages.bugs}#user_id=${GlobalStore.user_id}&${deviceFields()}`;
