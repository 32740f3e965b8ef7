import { useEffect, useImperativeHandle, useRef } from 'react';
import { isWebAddress } from './addressKinds';
import type { WebPageProps } from './WebPage.types';

/**
 * Other sites may forbid being framed, which a page can't detect: only pages of our own origin are shown in
 * the app.
 */
export const canShowInApp = (address: string): boolean =>
  isWebAddress(address) && new URL(address).origin === window.location.origin;

/**
 * True if the frame shows a page of our own origin. The browser blocks access to all others, including its
 * own error pages.
 */
function isSameOrigin(frame: HTMLIFrameElement | null): boolean {
  try {
    return frame?.contentWindow?.location.origin === window.location.origin;
  } catch {
    return false;
  }
}

const interceptedPages = new WeakSet<Document>();

/**
 * Passes clicks on links to `onLink` instead of following them. The click may hit a picture or a bold word
 * inside the link. Does nothing if it was called for this page before.
 */
function interceptLinks(page: Document, onLink: (address: string) => void): void {
  if (interceptedPages.has(page)) return;
  interceptedPages.add(page);
  page.addEventListener(
    'click',
    (event) => {
      const link = (event.target as Element).closest?.('a');
      if (!link?.href) return;
      event.preventDefault();
      onLink(link.href);
    },
    true,
  );
}

/**
 * A page of our own origin inside the app. For other sites, it only calls `onFailure`: ask `canShowInApp`
 * first.
 */
export function WebPage(props: WebPageProps) {
  const { address, onLoading, onFailure, onHistory, onLink, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const pageCount = useRef(0);
  useImperativeHandle(ref, () => ({
    goBack() {
      if (pageCount.current < 2) return;
      pageCount.current -= 2; // going back loads the previous page again, which adds 1
      frame.current?.contentWindow?.history.back();
    },
    goForward: () => frame.current?.contentWindow?.history.forward(),
  }));
  useEffect(() => onLoading(true), [address, onLoading]);
  useEffect(() => {
    const timer = setInterval(() => {
      if (pageCount.current > 0) return clearInterval(timer);
      const page = frame.current?.contentDocument;
      // The user may press a link before the page's fonts have loaded. It would open the app anew, inside the frame.
      if (page && onLink) interceptLinks(page, onLink);
      // Firefox fires neither `load` nor `error` for a page without a connection. It shows an error page of its own,
      // whose document can't be read.
      if (page === null) onFailure();
    }, 100);
    return () => clearInterval(timer);
  }, [address, onFailure, onLink]);
  const onLoad = () => {
    // After the first page, the user may have followed a link to another site.
    if (pageCount.current === 0 && !isSameOrigin(frame.current)) return onFailure();
    pageCount.current += 1;
    onHistory?.(pageCount.current > 1);
    if (onLink) interceptLinks(frame.current!.contentDocument!, onLink);
    onLoading(false);
  };
  return (
    <iframe
      ref={frame}
      src={address}
      title={address}
      onLoad={onLoad}
      onError={onFailure}
      // Pages with a light and a dark style show that of the app: frames inherit its `color-scheme`.
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
