export const restart = async (): Promise<void> => window.location.reload();
/** The address line alone says where a browser is. */
export const firstTime = async (opening: string | null): Promise<string | null> => opening;
