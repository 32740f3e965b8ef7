export interface WebPageHandle {
  goBack(): void;
  goForward(): void;
}

export interface WebPageProps {
  address: string;
  /** Called at the start and end of each page load inside the view. */
  onLoading: (isLoading: boolean) => void;
  onFailure: () => void;
  /** Called with whether there is a previous page. */
  onHistory?: (canGoBack: boolean) => void;
  /** Receives the links that the user taps instead of opening them in the view. */
  onLink?: (address: string) => void;
  /** True if the app is dark. Keeps the page from flashing white on phones until it has loaded. */
  dark?: boolean;
  ref?: React.Ref<WebPageHandle>;
}
