/** What is behind the app. The page has it from its first moment at the next start, so that no white flashes at night. */
export const ground = {
  set(color: string, _isDark: boolean): void {
    document.documentElement.style.background = color;
    try {
      localStorage.setItem('ground', color);
    } catch {
      // A browser that keeps nothing starts white.
    }
  },
  /** The app has been drawn here before: most likely its tabs come next, not the first steps. */
  isKnown(): boolean {
    try {
      return localStorage.getItem('ground') !== null;
    } catch {
      return false;
    }
  },
};
