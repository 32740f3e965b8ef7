/**
 * What is fixed when the app is built. The address of the web service is a setting of the build; the browser
 * form is served by the service itself and asks the address it came from.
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
  /** Contacts without an account get an address there. No letter may ever arrive at it. */
  PLACEHOLDER_MAIL_DOMAIN: process.env.EXPO_PUBLIC_PLACEHOLDER_MAIL_DOMAIN || 'example.com',
  APPVERSIONANDROID: '1.62',
  APPVERSIONIOS: '2.0',
  APPVERSIONANDROID_Api: 10,
  APPVERSIONIOS_Api: 10,
  APPVERSIONCODEIOS: '31',
  APPVERSIONCODEANDROID: '28',
} as const;
