import {WebView} from 'react-native-webview';

export type WebPageProps = {
  url: string;
  /** Hears each address that the page reaches. */
  onAddress?: (address: string) => void;
};

/** A page of the web within a screen. Anything but http and https stays shut. */
export function WebPage({url, onAddress}: WebPageProps) {
  if (!/^https?:\/\//i.test(url)) return null;
  return (
    <WebView
      source={{uri: url}}
      originWhitelist={['http://*', 'https://*']}
      domStorageEnabled
      allowsFullscreenVideo
      onNavigationStateChange={state => onAddress?.(state.url)}
    />
  );
}
