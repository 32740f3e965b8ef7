import * as StoreReview from 'expo-store-review';

/** The store that the app came from. */
export const appStore = {
  /** Asks for a rating, inside the app or on the store's page. False when there is no way to. */
  async rate(): Promise<boolean> {
    try {
      if (!(await StoreReview.hasAction())) return false;
      await StoreReview.requestReview();
      return true;
    } catch {
      return false;
    }
  },
  /** The app's page there; empty when it has none. */
  page: (): string => StoreReview.storeUrl() ?? '',
};
