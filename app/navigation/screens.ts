import { laterScreen } from './later';
import { routes, tabs } from './routes';

const screens = new Map([...tabs, ...routes].map((row) => [row.name, laterScreen(row.load)]));

export const screenOf = (name: string) => screens.get(name)!.Screen;

/** Fetches the code of a screen before it is shown. One that can't be had now is asked for again when it is opened. */
export const fetchScreen = async (name: string): Promise<void> =>
  screens
    .get(name)
    ?.fetch()
    .catch(() => undefined);

/** Fetches the screens that nobody has opened yet, one by one, so they open at once and without a connection. */
export async function fetchScreens(
  isWanted: (name: string) => boolean = () => true,
  itsTurn: () => Promise<void> = async () => undefined,
): Promise<void> {
  for (const name of screens.keys()) {
    if (!isWanted(name)) continue;
    await itsTurn();
    await fetchScreen(name);
  }
}
