import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {openLink} from '../device/links';
import {Button} from './Button';
import {Message} from './Message';
import type {WebPageProps} from './WebPage';

/** The browser's version: hears of pages of the app's own origin, and of those that post `{address: location.href}`. */
export function WebPage({url, onAddress, waiting, foreign}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [there, setThere] = useState(false);
  useEffect(() => {
    const hear = ({source, origin, data}: MessageEvent) => {
      const address = data?.address;
      // A page may speak only of its own site.
      if (source === frame.current?.contentWindow && URL.canParse(address) && new URL(address).origin === origin) onAddress?.(address);
    };
    addEventListener('message', hear);
    return () => removeEventListener('message', hear);
  }, [onAddress]);
  if (!/^https?:\/\//i.test(url)) return <Message text="এই পেজটি খোলা যাবে না।" />;
  const loaded = () => {
    setThere(true);
    try {
      onAddress?.(frame.current!.contentWindow!.location.href);
    } catch {
      // Another origin, whose address the browser hides: the page posts it.
    }
  };
  return (
    <>
      <iframe
        ref={frame}
        title="web"
        src={url}
        allow="autoplay; fullscreen; clipboard-write; encrypted-media; picture-in-picture; web-share"
        onLoad={loaded}
        style={{flex: 1, border: 0}}
      />
      {waiting && !there ? <View style={StyleSheet.absoluteFill}>{waiting}</View> : null}
      {foreign ? <Button caption="নতুন ট্যাবে খুলুন" onPress={() => openLink(url)} /> : null}
    </>
  );
}
