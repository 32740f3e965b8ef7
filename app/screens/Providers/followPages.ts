import type { IconName } from '@/components/look/Icon';
import { outsideServices } from '@/config/outsideServices';

const { pages } = outsideServices;

/** Their names are the same in every language. */
export const followPages = (
  [
    { name: 'Instagram', icon: 'camera', page: pages.instagram },
    { name: 'YouTube', icon: 'play', page: pages.youTube },
    { name: 'TikTok', icon: 'music', page: pages.tikTok },
    { name: 'X', icon: 'close', page: pages.x },
    { name: 'Facebook', icon: 'heart', page: pages.facebook },
    { name: 'Reddit', icon: 'letters', page: pages.reddit },
    { name: 'Discord', icon: 'message', page: pages.discord },
    { name: 'User Community', icon: 'users', page: pages.forum },
  ] satisfies { name: string; icon: IconName; page: string }[]
).filter(({ page }) => page);
