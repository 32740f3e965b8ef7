import { reaction } from 'mobx';
import { quickActions as actions, type Target } from '@/domain/waysIn/intentTargets';
import translations from '@/i18n/translations';
import { quickActions } from '@/platform/quickActions';
import { supportForm } from '@/screens/Account/webPages';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { findRow } from './addresses';
import { once } from './once';

/**
 * False for screens that don't exist. The only quick action without a screen is the support form: false
 * if it has no address.
 */
const isAvailable = (target: Target): boolean =>
  'route' in target ? findRow(target.route) !== undefined : supportForm() !== '';

/** Sets the quick actions of the app icon. Signed-out users have none. */
function setQuickActions(isSignedIn: boolean): Promise<void> {
  const available = Object.entries(actions).filter(([, { target }]) => isSignedIn && isAvailable(target));
  return quickActions.set(
    available.map(([id, { title, icon }]) => ({ id, icon, title: translations[title] })),
  );
}

/**
 * Registers shortcuts into the app with the phone: quick actions of the app icon, search results and Siri.
 * Updates them when the user, the current plan or the language changes.
 */
export const offerAppShortcuts = once(() => {
  reaction(
    // A new array each time always triggers the effect, because two languages may have the same word for
    // "today".
    () => [GlobalStore.user_id, GlobalStore.user_default_plan, translations.today],
    () => {
      const isSignedIn = GlobalStore.user_id !== '';
      void setQuickActions(isSignedIn).catch(reportError);
      if (!isSignedIn) return;
      GlobalStore.spotlightIndexer();
      GlobalStore.createSiriShortcut();
    },
    { fireImmediately: true },
  );
});
