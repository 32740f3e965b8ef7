/** Route parameters can end up in an address line or a log: what must stay secret waits here for the last page. */
export const signUpSecrets = { password: '', providerToken: '' };
