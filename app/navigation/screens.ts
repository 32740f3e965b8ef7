import { createLazyScreen } from './lazyScreen';
import { routes, tabs } from './routes';

const screens = new Map([...tabs, ...routes].map((row) => [row.name, createLazyScreen(row.load)]));

/** Returns the component of a screen. */
export const screenOf = (name: string) => screens.get(name)!.Screen;

/** Fetches the code of a screen ahead of time. Ignores errors, because opening the screen tries again. */
export const fetchScreen = async (name: string): Promise<void> =>
  screens
    .get(name)
    ?.fetch()
    .catch(() => undefined);

/**
 * Fetches the code of all wanted screens, one by one. They then open at once, even without a connection.
 * Awaits `waitForTurn` before each.
 */
export async function fetchScreens(
  isWanted: (name: string) => boolean = () => true,
  waitForTurn: () => Promise<void> = async () => undefined,
): Promise<void> {
  for (const name of screens.keys()) {
    if (!isWanted(name)) continue;
    await waitForTurn();
    await fetchScreen(name);
  }
}
