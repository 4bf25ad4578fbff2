import {Fragment, useRef, useState, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';
import {settings} from '../../settings';
import {KeyboardRoom} from '../device/KeyboardRoom';
import {openFromPage, openLink} from '../device/links';
import {Message} from './Message';
import {colors} from './tokens';
import {useBackKey} from './useBackKey';

export type WebPageProps = {
  url: string;
  /** Hears each address that the page reaches. */
  onAddress?: (address: string) => void;
  /** For players, which want to stand in a frame of another page, and start by themselves there. */
  framed?: boolean;
  /** Covers the page until it's there. */
  waiting?: ReactElement;
  /** A video on a screen of its own: it may fill the phone, until the back key. */
  film?: boolean;
  /** Somebody else's page, on a screen of its own: a browser, where it may refuse to stand in a frame, offers to open it by itself. */
  foreign?: boolean;
  /** Takes over when the phone has ended the page to have its memory, for instance behind another app. Else it offers to begin anew. */
  onGone?: () => void;
};

const frameOf = (url: string) => `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>body{margin:0;background:#000}iframe{position:fixed;width:100%;height:100%;border:0}</style>
<iframe src="${url.replace(/&/g, '&amp;').replace(/"/g, '&quot;')}" allow="autoplay; fullscreen; clipboard-write; encrypted-media; picture-in-picture; web-share" allowfullscreen></iframe>`;

/** Has a page tell whether a video fills the phone. */
const TELL_FULL =
  "document.addEventListener('fullscreenchange', () => ReactNativeWebView.postMessage(document.fullscreenElement ? 'full' : '')); true";

const ofTheWeb = (address: string) => /^(https?|about|blob|data):/i.test(address);

/** A page of the web within a screen. Anything but http and https stays shut. */
export function WebPage({url, onAddress, framed, waiting, foreign, film = foreign, onGone}: WebPageProps) {
  const view = useRef<WebView>(null);
  const full = useRef(false);
  const [there, setThere] = useState(false);
  const [gone, setGone] = useState(false);
  if (!/^https?:\/\//i.test(url)) return <Message text="এই পেজটি খোলা যাবে না।" />;
  if (gone) return <Message text="পেজটি বন্ধ হয়ে গেছে।" retry={() => setGone(false)} />;
  const cover = (content?: ReactElement) => <View style={[StyleSheet.absoluteFill, {backgroundColor: colors.white}]}>{content}</View>;
  const back = () => {
    const filled = full.current;
    // One press is enough, whatever the page says afterwards: it may lie.
    full.current = false;
    if (filled) view.current?.injectJavaScript('document.exitFullscreen(); true');
    return filled;
  };
  // A page that asks for another window gets this one.
  const go = (address: string) => ofTheWeb(address) && view.current?.injectJavaScript(`location.href = ${JSON.stringify(address)}; true`);
  const goOn = framed ? openLink : go;
  // Older phones would draw the keyboard over a page's fields. A frame within a screen has none.
  const Room = framed ? Fragment : KeyboardRoom;
  return (
    <Room>
      <WebView
        ref={view}
        source={framed ? {html: frameOf(url), baseUrl: settings.web} : {uri: url}}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({url: next}) => ofTheWeb(next) || openFromPage(next, goOn)}
        onOpenWindow={({nativeEvent: {targetUrl}}) => void goOn(targetUrl)}
        domStorageEnabled
        // The back key ends it only on a page with a screen of its own.
        allowsFullscreenVideo={film}
        injectedJavaScript={film ? TELL_FULL : undefined}
        onMessage={({nativeEvent: {data}}) => (full.current = data === 'full')}
        mediaPlaybackRequiresUserAction={!framed}
        onNavigationStateChange={({url: address}) => onAddress?.(address)}
        // Half a page can be read already; its advertisements may take minutes.
        onLoadProgress={({nativeEvent: {progress}}) => progress >= 0.5 && setThere(true)}
        onLoadEnd={() => setThere(true)}
        // Without it the address, which may hold a payment's key, would go into the log.
        onError={() => {}}
        renderError={() => cover(<Message text="পেজটি খোলা যাচ্ছে না।" retry={() => view.current?.reload()} />)}
        onRenderProcessGone={onGone ?? (() => setGone(true))}
      />
      {waiting && !there ? cover(waiting) : null}
      {film ? <BackKey press={back} /> : null}
    </Room>
  );
}

function BackKey({press}: {press: () => boolean}) {
  useBackKey(press);
  return null;
}
