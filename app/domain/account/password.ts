/** In characters. The service refuses shorter ones. */
export const minPasswordLength = 8;
