const checkInterval = 200;

/** Returns the window's address, or an empty text while it shows another site. */
function addressOf(page: Window): string {
  try {
    return page.location.href;
  } catch {
    return '';
  }
}

/**
 * Opens a provider's sign-in page in a popup. Resolves with the address to which the provider returns, or
 * with null if the user closes the popup. Rejects if the browser blocks it.
 */
export async function signInWindow(
  address: string | Promise<string>,
  returnAddress: string,
): Promise<string | null> {
  // Safari blocks windows that open later than the click, so don't wait for the address.
  const page = window.open('', 'sign-in', 'popup,width=480,height=720');
  if (!page) throw new Error('The browser lets no window open');
  try {
    page.location.href = await address;
  } catch (error) {
    page.close();
    throw error;
  }
  return new Promise((resolve) => {
    const timer = setInterval(() => {
      const reached = addressOf(page);
      const hasReturned = reached.startsWith(returnAddress);
      if (!hasReturned && !page.closed) return;
      clearInterval(timer);
      page.close();
      resolve(hasReturned ? reached : null);
    }, checkInterval);
  });
}
