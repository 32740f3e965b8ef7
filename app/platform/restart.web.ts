export const restart = async (): Promise<void> => window.location.reload();
