import { useEffect, useImperativeHandle, useRef } from 'react';
import { isPage } from './addressKinds';
import type { WebPageProps } from './WebPage.types';

/** Other sites may forbid to be framed, and a browser doesn't tell: only pages of our own address are. */
export const canShowInside = (address: string): boolean =>
  isPage(address) && new URL(address).origin === window.location.origin;

export function WebPage({ address, onLoading, onFailure, onHistory, ref }: WebPageProps) {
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
    pages.current += 1;
    onHistory(pages.current > 1);
    onLoading(false);
  };
  return (
    <iframe
      ref={frame}
      src={address}
      title={address}
      onLoad={loaded}
      onError={onFailure}
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white' }}
    />
  );
}
