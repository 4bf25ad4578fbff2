import {WebView} from 'react-native-webview';
import {settings} from '../../settings';

export type WebPageProps = {
  url: string;
  /** Hears each address that the page reaches. */
  onAddress?: (address: string) => void;
  /** For players, which want to stand in a frame of another page, and start by themselves there. */
  framed?: boolean;
};

const frameOf = (url: string) => `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>body{margin:0;background:#000}iframe{position:fixed;width:100%;height:100%;border:0}</style>
<iframe src="${url.replace(/&/g, '&amp;').replace(/"/g, '&quot;')}" allow="autoplay; fullscreen" allowfullscreen></iframe>`;

/** A page of the web within a screen. Anything but http and https stays shut. */
export function WebPage({url, onAddress, framed}: WebPageProps) {
  if (!/^https?:\/\//i.test(url)) return null;
  return (
    <WebView
      source={framed ? {html: frameOf(url), baseUrl: settings.web} : {uri: url}}
      originWhitelist={['http://*', 'https://*']}
      domStorageEnabled
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={!framed}
      onNavigationStateChange={state => onAddress?.(state.url)}
    />
  );
}
