/**
 * The background colour behind the app. It is stored, so that the next start doesn't flash white in dark
 * mode.
 */
export const appBackground = {
  set(color: string, _isDark: boolean): void {
    document.documentElement.style.background = color;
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
