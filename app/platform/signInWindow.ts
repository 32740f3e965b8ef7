import * as WebBrowser from 'expo-web-browser';

/**
 * Opens a provider's sign-in page above the app. Resolves with the address to which the provider returns, or
 * with null if the user closes the page.
 */
export async function signInWindow(
  address: string | Promise<string>,
  returnAddress: string,
): Promise<string | null> {
  const result = await WebBrowser.openAuthSessionAsync(await address, returnAddress);
  return result.type === 'success' ? result.url : null;
}
