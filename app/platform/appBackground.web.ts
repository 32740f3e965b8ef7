/** The background colour behind the app. */
export const appBackground = {
  /** Also stores the colour, so that the next start doesn't flash white in dark mode. */
  set(color: string, isDark: boolean): void {
    const { style } = document.documentElement;
    style.background = color;
    // Scroll bars follow it.
    style.colorScheme = isDark ? 'dark' : 'light';
    try {
      localStorage.setItem('ground', color);
    } catch {
      // Without storage, the page starts white.
    }
  },
  /** True if the app has run in this browser before. Most likely the tabs open next, not the sign-up. */
  wasSetBefore(): boolean {
    try {
      return localStorage.getItem('ground') !== null;
    } catch {
      return false;
    }
  },
};
