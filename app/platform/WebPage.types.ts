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
  onHistory: (canGoBack: boolean) => void;
  ref?: React.Ref<WebPageHandle>;
}
