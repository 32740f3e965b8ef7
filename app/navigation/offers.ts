import { reaction } from 'mobx';
import { quickActions as actions, type Target } from '@/domain/waysIn/intentTargets';
import translations from '@/i18n/translations';
import { quickActions } from '@/platform/quickActions';
import { supportForm } from '@/screens/Account/webPages';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { rowOf } from './addresses';
import { once } from './once';

/** Nobody is offered a screen that isn't there, or a form without an address. */
const leadsSomewhere = (target: Target): boolean =>
  'route' in target ? rowOf(target.route) !== undefined : supportForm() !== '';

function offerActions(isSignedIn: boolean): Promise<void> {
  const offered = Object.entries(actions).filter(([, { target }]) => isSignedIn && leadsSomewhere(target));
  return quickActions.set(offered.map(([id, { title, icon }]) => ({ id, icon, title: translations[title] })));
}

/** Tells the phone which ways into the app it can offer by itself: for the person of now, in their language. */
export const offerWaysIn = once(() => {
  reaction(
    // A list of its own each time: two languages may have the same word.
    () => [GlobalStore.user_id, GlobalStore.user_default_plan, translations.today],
    () => {
      const isSignedIn = GlobalStore.user_id !== '';
      void offerActions(isSignedIn).catch(reportError);
      if (!isSignedIn) return;
      GlobalStore.spotlightIndexer();
      GlobalStore.createSiriShortcut();
    },
    { fireImmediately: true },
  );
});
