import { buildConstants } from './buildConstants';

/** The site with the pictures of food, fixed when the app is built: our own service, unless a setting names another. */
export const contentSite = process.env.EXPO_PUBLIC_CONTENT_SITE ?? buildConstants.BASE_API_URL;
