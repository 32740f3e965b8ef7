/*
 * Shows a web address inside a screen, or a message in its place. The caller owns a `PageLoad` and
 * passes it in; the web view reports loading, failure and history to it, and both components here
 * observe it together with the connection state. `isShown` decides between the page and
 * `PageProblem`, which works out the reason from the same conditions. An address that can't be
 * shown in the app is also opened outside it.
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

/** The loading state of a web page. */
export class PageLoad {
  isLoading = true;
  hasFailed = false;
  /** True once the page has loaded. It then stays visible without a connection. */
  hasLoaded = false;
  canGoBack = false;

  constructor() {
    // `autoBind` lets the methods be passed on bare, as in `onLoading={load.setLoading}`. Without
    // it, `this` would be lost when the web view calls them.
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setLoading(isLoading: boolean) {
    this.isLoading = isLoading;
    // The first `setLoading(false)` turns this on, and nothing turns it off again, not even a
    // later load or `tryAgain`.
    this.hasLoaded ||= !isLoading;
  }

  setFailed() {
    this.hasFailed = true;
  }

  setHistory(canGoBack: boolean) {
    this.canGoBack = canGoBack;
  }

  tryAgain() {
    // With the failure cleared, `isShown` can be true again, so the web view is mounted anew. The
    // spinner shows from the start, before the web view reports anything.
    this.hasFailed = false;
    this.isLoading = true;
  }

  /** True if the web page is shown. Otherwise a message explains why not. */
  isShown(address: string): boolean {
    const isWithin = isWebAddress(address) && canShowInApp(address);
    // If the connection drops after loading, this is true && (false || true) && true, so the page
    // stays. If it drops before, the middle part is false and the offline message appears.
    return isWithin && (GlobalStore.isConnected || this.hasLoaded) && !this.hasFailed;
  }
}

interface EmbeddedPageProps {
  load: PageLoad;
  address: string;
  title: string;
  onLink?: (address: string) => void;
  dark?: boolean;
  pageRef?: React.Ref<WebPageHandle>;
}

/** A web page inside a screen, or a message that tells why it can't be shown. */
export const EmbeddedPage = observer((props: EmbeddedPageProps) => {
  const { load, address, title, onLink, dark, pageRef } = props;
  const opensInTab = isWebAddress(address) && !canShowInApp(address);
  // Runs once for each such address, not on every render. It has to stand above the early return
  // below, because hooks must run in the same order each time.
  useEffect(() => {
    // Browsers allow the new tab because the user has just tapped.
    if (opensInTab) void openAddress(address);
  }, [opensInTab, address]);
  if (!load.isShown(address)) return <PageProblem {...{ load, address, title }} />;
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

/**
 * The order of the checks matters: each one rules out a condition of `isShown`, so that only a
 * failed load is left for the last message.
 */
const PageProblem = observer(
  ({ load, address, title }: Pick<EmbeddedPageProps, 'load' | 'address' | 'title'>) => {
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
    // Needs no button: the component observes `isConnected` and renders again as soon as the
    // connection is back.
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
  },
);
