import { useEffect, useImperativeHandle, useRef } from 'react';
import { isPage } from './addressKinds';
import type { WebPageProps } from './WebPage.types';

/** Other sites may forbid to be framed, and a browser doesn't tell: only pages of our own address are. */
export const canShowInside = (address: string): boolean =>
  isPage(address) && new URL(address).origin === window.location.origin;

/** Whether the frame shows a page of ours. A browser keeps others to itself, its own about a failure among them. */
function isOurs(frame: HTMLIFrameElement | null): boolean {
  try {
    return frame?.contentWindow?.location.origin === window.location.origin;
  } catch {
    return false;
  }
}

/** Hands the links of a page over before it follows them. A link may hold a picture or a bold word. */
function takeLinks(page: Document, onLink: (address: string) => void): void {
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

export function WebPage(props: WebPageProps) {
  const { address, onLoading, onFailure, onHistory, onLink, dark, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const pages = useRef(0);
  useImperativeHandle(ref, () => ({
    goBack() {
      if (pages.current < 2) return;
      pages.current -= 2; // the page before loads once more
      frame.current?.contentWindow?.history.back();
    },
    goForward: () => frame.current?.contentWindow?.history.forward(),
  }));
  useEffect(() => onLoading(true), [address, onLoading]);
  const loaded = () => {
    // Later ones may lie elsewhere: the person has followed a link.
    if (pages.current === 0 && !isOurs(frame.current)) return onFailure();
    pages.current += 1;
    onHistory?.(pages.current > 1);
    if (onLink) takeLinks(frame.current!.contentDocument!, onLink);
    onLoading(false);
  };
  return (
    <iframe
      ref={frame}
      src={address}
      title={address}
      onLoad={loaded}
      onError={onFailure}
      // A page that knows both looks asks its frame for the one to take.
      style={{
        flex: 1,
        width: '100%',
        border: 0,
        backgroundColor: dark ? 'transparent' : 'white',
        colorScheme: dark ? 'dark' : 'light',
      }}
    />
  );
}
