/** The kinds of addresses that the app opens. All others, such as files and scripts, are refused. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);
export const isOtherAppAddress = (address: string): boolean => /^(mailto|tel|sms|geo|maps):/i.test(address);
export const isAppLink = (address: string): boolean => /^(tovalune|widget-deeplink):\/\//i.test(address);
