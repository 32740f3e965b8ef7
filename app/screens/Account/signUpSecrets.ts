/**
 * Secrets of the sign-up, for its last page. They aren't route parameters, because these may end up in
 * addresses and logs.
 */
export const signUpSecrets = { password: '', providerToken: '' };
