/**
 * Returns the address of the web service. It is set when the app is built. In browsers, the default is the
 * server from which the app was loaded.
 */
function baseAddress(): string {
  const setting = process.env.EXPO_PUBLIC_BASE_API_URL;
  if (setting) return setting.endsWith('/') ? setting : `${setting}/`;
  if (typeof window !== 'undefined' && window.location?.origin?.startsWith('http'))
    return `${window.location.origin}/`;
  return 'http://localhost:8080/';
}

export const buildConstants = {
  BASE_API_URL: baseAddress(),
  /**
   * The domain of placeholder addresses, for contacts without an e-mail address. It must never receive mail.
   */
  PLACEHOLDER_MAIL_DOMAIN: process.env.EXPO_PUBLIC_PLACEHOLDER_MAIL_DOMAIN || 'example.com',
  APPVERSIONANDROID: '1.62',
  APPVERSIONIOS: '2.0',
  APPVERSIONANDROID_Api: 10,
  APPVERSIONIOS_Api: 10,
  APPVERSIONCODEIOS: '31',
  APPVERSIONCODEANDROID: '28',
} as const;
