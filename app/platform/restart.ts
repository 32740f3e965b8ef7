import { reloadAppAsync } from 'expo';

/** Loads the app from its start, as after a change of language. */
export const restart = (): Promise<void> => reloadAppAsync();
