/** A browser always shows the newest app, and no store asks for ratings. */
export const appStore = { rate: async () => false, page: () => '' };
