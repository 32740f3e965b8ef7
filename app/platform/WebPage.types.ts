export interface WebPageHandle {
  goBack(): void;
  goForward(): void;
}

export interface WebPageProps {
  address: string;
  /** Loading begins and ends with every page that is opened inside. */
  onLoading: (isLoading: boolean) => void;
  onFailure: () => void;
  /** Whether there is a page to go back to. */
  onHistory?: (canGoBack: boolean) => void;
  /** Takes every link that is tapped on the page, which stays where it is. Without it the page follows its links. */
  onLink?: (address: string) => void;
  /** The page's own look follows the app's, whatever the phone's is. */
  dark?: boolean;
  ref?: React.Ref<WebPageHandle>;
}
