import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { BackHandler } from 'react-native';
import WebView from 'react-native-webview';
import { buildConstants } from '@/config/buildConstants';
import { isWebAddress } from './addressKinds';
import { appState } from './appState';
import { openAddress } from './openAddress';
import type { WebPageProps } from './WebPage.types';

/** True if the app can show the page itself. Phones can show every web page. */
export const canShowInApp = (address: string): boolean => isWebAddress(address);

/**
 * A web page inside the app. Android's back button steps through the page's history before it leaves the
 * screen.
 */
export function WebPage(props: WebPageProps) {
  const { address, onLoading, onFailure, onHistory, onLink, dark, ref } = props;
  // Set once the page has loaded. Links that are followed before are redirects, and not taps of the user.
  const loadedAddress = useRef('');
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
  // Phones close web pages to save memory, mostly while the user is in another app. The page is then loaded
  // again where it was.
  const lastAddress = useRef(address);
  const [start, setStart] = useState({ address, place: address, turn: 0 });
  const uri = start.address === address ? start.place : address;
  /** Shows the last page again after the phone has closed it. */
  const reloadClosedPage = () => {
    loadedAddress.current = '';
    setStart(({ turn }) => ({ address, place: lastAddress.current, turn: turn + 1 }));
  };
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      if (canGoBack.current) view.current?.goBack();
      return canGoBack.current;
    });
    return () => subscription.remove();
  }, []);
  return (
    <WebView
      key={start.turn}
      ref={view}
      source={{ uri }}
      onContentProcessDidTerminate={() => appState.whenInForeground(reloadClosedPage)}
      onRenderProcessGone={() => appState.whenInForeground(reloadClosedPage)}
      // On iOS, pages of our own service share the app's sign-in cookies. Other sites don't get them.
      sharedCookiesEnabled={uri.startsWith(buildConstants.BASE_API_URL)}
      // Send every address through onShouldStartLoadWithRequest, which refuses or hands on whatever isn't a
      // web page.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => {
        if (onLink && isTopFrame && loadedAddress.current === address && url !== address) {
          onLink(url);
          return false;
        }
        if (isWebAddress(url) || url === 'about:blank') return true;
        void openAddress(url);
        return false;
      }}
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => {
        loadedAddress.current = address;
        onLoading(false);
      }}
      onError={onFailure}
      onNavigationStateChange={(state) => {
        canGoBack.current = state.canGoBack;
        if (isWebAddress(state.url)) lastAddress.current = state.url;
        onHistory?.(state.canGoBack);
      }}
      style={[{ flex: 1 }, dark && { backgroundColor: 'transparent' }]}
    />
  );
}
