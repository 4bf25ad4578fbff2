import {useEffect, useRef} from 'react';
import type {WebPageProps} from './WebPage';

/** The browser's version: hears of pages of the app's own origin, and of those that post `{address: location.href}`. */
export function WebPage({url, onAddress}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    const hear = ({source, origin, data}: MessageEvent) => {
      const address = data?.address;
      // A page may speak only of its own site.
      if (source === frame.current?.contentWindow && URL.canParse(address) && new URL(address).origin === origin) onAddress?.(address);
    };
    addEventListener('message', hear);
    return () => removeEventListener('message', hear);
  }, [onAddress]);
  if (!/^https?:\/\//i.test(url)) return null;
  const loaded = () => {
    try {
      onAddress?.(frame.current!.contentWindow!.location.href);
    } catch {
      // Another origin, whose address the browser hides: the page posts it.
    }
  };
  return <iframe ref={frame} title="web" src={url} allow="autoplay; fullscreen" onLoad={loaded} style={{flex: 1, border: 0}} />;
}
