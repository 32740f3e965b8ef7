import { buildConstants } from './buildConstants';

const { BASE_API_URL } = buildConstants;

/** The site with the food pictures and the shop pages, fixed when the app is built. In development it is our service. */
export const contentSite =
  process.env.EXPO_PUBLIC_CONTENT_SITE ?? (BASE_API_URL.startsWith('http://localhost') ? BASE_API_URL : '');
