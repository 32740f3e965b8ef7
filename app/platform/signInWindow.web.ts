const look = 200;

/** The address of another window, once it shows a page of ours; before that a browser keeps it to itself. */
function addressOf(page: Window): string {
  try {
    return page.location.href;
  } catch {
    return '';
  }
}

/** Shows a provider's sign-in page in a window of its own, see the phone's form. */
export function signInWindow(address: string, returnAddress: string): Promise<string | null> {
  const page = window.open(address, 'sign-in', 'popup,width=480,height=720');
  if (!page) return Promise.reject(new Error('The browser lets no window open'));
  return new Promise((resolve) => {
    const timer = setInterval(() => {
      const reached = addressOf(page);
      const isBack = reached.startsWith(returnAddress);
      if (!isBack && !page.closed) return;
      clearInterval(timer);
      page.close();
      resolve(isBack ? reached : null);
    }, look);
  });
}
