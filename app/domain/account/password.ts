/** In characters. The service takes none that is shorter. */
export const shortestPassword = 8;
