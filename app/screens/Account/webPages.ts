import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { deviceInfo } from '@/platform/deviceInfo';
import GlobalStore from '@/store/GlobalStore';
import { appVersion } from '@/store/outside';

export { openPage } from '@/components/pages/openPage';

/** What a support form is told of the phone, so that nobody has to ask for it. */
function phoneFields(): string {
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

/** Empty when there is no such form. */
export const supportForm = (): string => pages.support && `${pages.support}#${phoneFields()}`;

export function exitSupportForm(): string {
  const { user_id, user_email: email } = GlobalStore;
  const person = new URLSearchParams({ user_id: String(user_id), email });
  return pages.exitSupport && `${pages.exitSupport}#${phoneFields()}&${person}`;
}

/** For a questionnaire that the app doesn't have. */
export const requestForm = (): string =>
  pages.request && `${pages.request}#user_id=${GlobalStore.user_id}&${phoneFields()}`;

/** Questions and answers, and more to read. */
export const resourcePage = (): string =>
  pages.resources && `${pages.resources}#user_id=${GlobalStore.user_id}&${phoneFields()}`;

/** What we ask people who would rather not rate the app. */
export const surveyForm = (): string =>
  pages.survey && `${pages.survey}#user_id=${GlobalStore.user_id}&${phoneFields()}`;

/** For a fault that somebody has found. */
export const bugForm = (): string =>
  pages.bugs && `${pages.bugs}#user_id=${GlobalStore.user_id}&${phoneFields()}`;
