export const restart = async (): Promise<void> => window.location.reload();
/** In browsers, the address bar always shows the current page. */
export const takeUnhandled = async (opening: string | null): Promise<string | null> => opening;
/** Browsers report nothing twice. */
export const markHandled = (_opening: string): void => undefined;
