/*
 * Puts a web page into a screen and swaps it for an explanation when it can't be displayed. State
 * lives in a `PageLoad` that the caller creates, so the caller can read it too, for example
 * `canGoBack`. The web view writes to it through callbacks, and the observers redraw from it.
 * Addresses that must open elsewhere are handed over by an effect, while `Obstacle` offers a
 * button to do it again.
 */
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { View } from 'react-native';
import { isWebAddress } from '@/domain/basics/webAddress';
import translations, { fill } from '@/i18n/translations';
import { openAddress } from '@/platform/openAddress';
import { canShowInApp, WebPage } from '@/platform/WebPage';
import type { WebPageHandle } from '@/platform/WebPage.types';
import GlobalStore from '@/store/GlobalStore';
import { EmptyState } from '../lists/EmptyState';
import { Spinner } from '../look/Spinner';

/** How far the loading of a web page is. */
export class PageLoad {
  isLoading = true;
  hasFailed = false;
  /** The page has come once: it stays when the connection goes. */
  hasLoaded = false;
  canGoBack = false;

  constructor() {
    // The methods are handed to the web view and to a button without their object, so they must be
    // bound to it.
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    // Keeps true once it is true: loading another page sets `isLoading` again but leaves this
    // alone.
    this.hasLoaded ||= !isLoading;
  }

  setFailed() {
    this.hasFailed = true;
  }

  /**
   * Reported by the web view. Nothing here reads the value; it is there for whoever holds the
   * `PageLoad`.
   */
  setHistory(canGoBack: boolean) {
    this.canGoBack = canGoBack;
  }

  tryAgain() {
    // `isShown` depends on this flag, so clearing it replaces the message with a new web view.
    // `hasLoaded` is kept.
    this.hasFailed = false;
    this.isLoading = true;
  }

  /** Whether the page itself is shown, and not the reason why there is none. */
  isShown(address: string): boolean {
    // The address is checked for validity first, so `canShowInApp` is asked only about real web
    // addresses.
    const isWithin = isWebAddress(address) && canShowInApp(address);
    return isWithin && (GlobalStore.isConnected || this.hasLoaded) && !this.hasFailed;
  }
}

interface PageInsideProps {
  load: PageLoad;
  address: string;
  title: string;
  onLink?: (address: string) => void;
  dark?: boolean;
  pageRef?: React.Ref<WebPageHandle>;
}

/** A web page inside a screen, or why there is none and the way on. */
export const PageInside = observer((props: PageInsideProps) => {
  const { load, address, title, onLink, dark, pageRef } = props;
  const isElsewhere = isWebAddress(address) && !canShowInApp(address);
  useEffect(() => {
    // The tap that led here still counts: the browser lets the tab open.
    if (isElsewhere) void openAddress(address);
  }, [isElsewhere, address]);
  // Must come after the effect. Returning earlier would skip a hook in some renders, and an
  // address that opens elsewhere would never be opened, since it always ends here.
  if (!load.isShown(address)) return <Obstacle {...{ load, address, title }} />;
  return (
    <View style={{ flex: 1 }}>
      <WebPage
        ref={pageRef}
        address={address}
        onLoading={load.setLoading}
        onFailure={load.setFailed}
        onHistory={load.setHistory}
        onLink={onLink}
        dark={dark}
      />
      {load.isLoading && (
        <View pointerEvents="none" style={{ position: 'absolute', top: 24, alignSelf: 'center' }}>
          <Spinner size="large" />
        </View>
      )}
    </View>
  );
});

const Obstacle = observer(({ load, address, title }: Pick<PageInsideProps, 'load' | 'address' | 'title'>) => {
  if (!isWebAddress(address)) {
    return (
      <EmptyState icon="link" title={translations.page_unknown} subTitle={translations.page_unknown_hint} />
    );
  }
  if (!canShowInApp(address)) {
    return (
      <EmptyState
        icon="open"
        title={fill(translations.page_in_tab, { title })}
        subTitle={translations.page_in_tab_hint}
        btnText={translations.page_open}
        btnPress={() => void openAddress(address)}
      />
    );
  }
  // Comes before the failure message: if a first load fails while offline, the user reads about
  // the connection. Once it is back, `hasFailed` is still set, so the message with the retry
  // button follows.
  if (!GlobalStore.isConnected && !load.hasLoaded) {
    return (
      <EmptyState
        icon="offline"
        title={translations.no_internet_lable}
        subTitle={translations.page_offline_hint}
      />
    );
  }
  return (
    <EmptyState
      icon="warning"
      title={translations.page_failed}
      subTitle={translations.page_failed_hint}
      btnText={translations.retry}
      btnPress={load.tryAgain}
    />
  );
});
