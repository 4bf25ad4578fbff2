import {useRef, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';
import {settings} from '../../settings';
import {Message} from './Message';
import {colors} from './tokens';

export type WebPageProps = {
  url: string;
  /** Hears each address that the page reaches. */
  onAddress?: (address: string) => void;
  /** For players, which want to stand in a frame of another page, and start by themselves there. */
  framed?: boolean;
  /** Covers the page until it's there. */
  waiting?: ReactElement;
  /** Somebody else's page: a browser, where it may refuse to stand in a frame, offers to open it by itself. */
  foreign?: boolean;
};

const frameOf = (url: string) => `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>body{margin:0;background:#000}iframe{position:fixed;width:100%;height:100%;border:0}</style>
<iframe src="${url.replace(/&/g, '&amp;').replace(/"/g, '&quot;')}" allow="autoplay; fullscreen" allowfullscreen></iframe>`;

/** A page of the web within a screen. Anything but http and https stays shut. */
export function WebPage({url, onAddress, framed, waiting}: WebPageProps) {
  const view = useRef<WebView>(null);
  if (!/^https?:\/\//i.test(url)) return <Message text="এই পাতাটি খোলা যায় না।" />;
  const cover = (content?: ReactElement) => <View style={[StyleSheet.absoluteFill, {backgroundColor: colors.white}]}>{content}</View>;
  return (
    <WebView
      ref={view}
      source={framed ? {html: frameOf(url), baseUrl: settings.web} : {uri: url}}
      originWhitelist={['http://*', 'https://*']}
      domStorageEnabled
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={!framed}
      onNavigationStateChange={state => onAddress?.(state.url)}
      startInLoadingState={!!waiting}
      renderLoading={() => cover(waiting)}
      renderError={() => cover(<Message text="পাতাটি আনা যায়নি।" action="আবার চেষ্টা করুন" onPress={() => view.current?.reload()} />)}
    />
  );
}
