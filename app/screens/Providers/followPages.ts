/*
 * Builds the list of the app's profile pages, each with a name and an icon, from the configured
 * addresses. The filter runs once at import and drops entries whose address is blank, so users of
 * the list can open each entry as it is.
 */
import type { IconName } from '@/components/look/Icon';
import { outsideServices } from '@/config/outsideServices';
import translations from '@/i18n/translations';

const { pages } = outsideServices;

/** All but the forum are called the same in every language. */
export const followPages = (
  [
    { name: 'Instagram', icon: 'camera', page: pages.instagram },
    { name: 'YouTube', icon: 'play', page: pages.youTube },
    { name: 'TikTok', icon: 'music', page: pages.tikTok },
    { name: 'X', icon: 'close', page: pages.x },
    { name: 'Facebook', icon: 'heart', page: pages.facebook },
    { name: 'Reddit', icon: 'letters', page: pages.reddit },
    { name: 'Discord', icon: 'message', page: pages.discord },
    {
      // Read at each access, since the list itself is built only once.
      get name() {
        return translations.user_community;
      },
      icon: 'users',
      page: pages.forum,
    },
  ] satisfies { name: string; icon: IconName; page: string }[]
).filter(({ page }) => page);
