/** The site with the food pictures and the shop pages, fixed when the app is built. */
export const contentSite = process.env.EXPO_PUBLIC_CONTENT_SITE ?? '';
