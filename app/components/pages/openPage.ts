import { buildConstants } from '@/config/buildConstants';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { Navigation } from './navigation';
import { showToast } from '../sheets/Toast';

/** Opens one of our web pages inside the app. */
export function openPage(navigation: Pick<Navigation, 'navigate'>, title: string, link: string): void {
  if (GlobalStore.isConnected) navigation.navigate('WebWrapper', { title, link });
  else showToast(translations.connect_to_the_internet, { kind: 'error' });
}

/** Opens the account page, where users change their password and control what care providers see. */
export const openAccountPage = (navigation: Pick<Navigation, 'navigate'>): void =>
  openPage(navigation, translations.account_page, `${buildConstants.BASE_API_URL}users/settings`);
