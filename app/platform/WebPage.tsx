import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { BackHandler } from 'react-native';
import WebView from 'react-native-webview';
import { buildConstants } from '@/config/buildConstants';
import { isPage } from './addressKinds';
import { appState } from './appState';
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
  // Phones end a page to save memory, mostly while the person is in other apps. It begins again where they were.
  const place = useRef(address);
  const [start, setStart] = useState({ address, place: address, turn: 0 });
  const uri = start.address === address ? start.place : address;
  const beginAnew = () => {
    loaded.current = '';
    setStart(({ turn }) => ({ address, place: place.current, turn: turn + 1 }));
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
      onContentProcessDidTerminate={() => appState.whenInFront(beginAnew)}
      onRenderProcessGone={() => appState.whenInFront(beginAnew)}
      // On an iPhone, pages of our own service open signed in with it; other sites get nothing of the app's.
      sharedCookiesEnabled={uri.startsWith(buildConstants.BASE_API_URL)}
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
        if (isPage(state.url)) place.current = state.url;
        onHistory?.(state.canGoBack);
      }}
      style={[{ flex: 1 }, dark && { backgroundColor: 'transparent' }]}
    />
  );
}
