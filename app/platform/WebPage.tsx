import { useEffect, useImperativeHandle, useRef } from 'react';
import { BackHandler } from 'react-native';
import WebView from 'react-native-webview';
import { buildConstants } from '@/config/buildConstants';
import { isPage } from './addressKinds';
import { openAddress } from './openAddress';
import type { WebPageProps } from './WebPage.types';

/** Whether a page can be shown inside the app. */
export const canShowInside = (address: string): boolean => isPage(address);

/** A web page with its own history. The phone's back button goes through that first. */
export function WebPage(props: WebPageProps) {
  const { address, onLoading, onFailure, onHistory, onLink, dark, ref } = props;
  // Until the page is there, what it asks for is the way to it.
  const loaded = useRef('');
  const view = useRef<WebView>(null);
  const canGoBack = useRef(false);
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
      ref={view}
      source={{ uri: address }}
      // On an iPhone, pages of our own service open signed in with it; other sites get nothing of the app's.
      sharedCookiesEnabled={address.startsWith(buildConstants.BASE_API_URL)}
      // All addresses come to the question below; whatever is no page is never opened here.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame = true }) => {
        if (onLink && isTopFrame && loaded.current === address && url !== address) {
          onLink(url);
          return false;
        }
        if (isPage(url) || url === 'about:blank') return true;
        void openAddress(url);
        return false;
      }}
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => {
        loaded.current = address;
        onLoading(false);
      }}
      onError={onFailure}
      onNavigationStateChange={(state) => {
        canGoBack.current = state.canGoBack;
        onHistory?.(state.canGoBack);
      }}
      style={[{ flex: 1 }, dark && { backgroundColor: 'transparent' }]}
    />
  );
}
