/*
 * Builds the list of profile pages from the configured addresses once at import, leaving out those
 * without one.
 */
import { outsideServices } from '@/config/outsideServices';
import translations from '@/i18n/translations';

const { pages } = outsideServices;

/** The configured pages. Only the name of the forum is translated. */
export const socialPages = [
  { name: 'Instagram', page: pages.instagram },
  { name: 'YouTube', page: pages.youTube },
  { name: 'TikTok', page: pages.tikTok },
  { name: 'X', page: pages.x },
  { name: 'Facebook', page: pages.facebook },
  { name: 'Reddit', page: pages.reddit },
  { name: 'Discord', page: pages.discord },
  {
    // A getter looks the text up at each read; a plain property would keep the one from import.
    get name() {
      return translations.user_community;
    },
    page: pages.forum,
  },
].filter(({ page }) => page);
