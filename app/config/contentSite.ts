import { buildConstants } from './buildConstants';

/** The site with the pictures of food. Our own service, unless the build sets another one. */
export const contentSite = process.env.EXPO_PUBLIC_CONTENT_SITE ?? buildConstants.BASE_API_URL;
