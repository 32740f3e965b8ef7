/** The browser version has no store page and no ratings. */
export const appStore = { rate: async () => false, page: () => '' };
