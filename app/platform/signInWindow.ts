import * as WebBrowser from 'expo-web-browser';

/**
 * Shows a provider's sign-in page over the app until it leads to `returnAddress`. Resolves with the address it went
 * there with, or with null when the person closed the page.
 */
export async function signInWindow(address: string, returnAddress: string): Promise<string | null> {
  const result = await WebBrowser.openAuthSessionAsync(address, returnAddress);
  return result.type === 'success' ? result.url : null;
}
