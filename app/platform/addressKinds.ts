/** Which addresses the app opens; any other kind, such as a file or a script, is refused. */
export const isPage = (address: string): boolean => /^https?:\/\//i.test(address);
export const isForOtherApps = (address: string): boolean => /^(mailto|tel|sms|geo|maps):/i.test(address);
export const isOwnLink = (address: string): boolean => /^(tovalune|widget-deeplink):\/\//i.test(address);
