import * as StoreReview from 'expo-store-review';

/** The app store that this app was installed from. */
export const appStore = {
  /** Asks the user to rate the app. False if the phone offers no way to rate. */
  async rate(): Promise<boolean> {
    try {
      if (!(await StoreReview.hasAction())) return false;
      await StoreReview.requestReview();
      return true;
    } catch {
      return false;
    }
  },
  /** Returns the address of the app's store page, or an empty text. */
  page: (): string => StoreReview.storeUrl() ?? '',
};
