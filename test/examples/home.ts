export const home = {
  MyKivoView: {link: 'https://example.com'},
  MyWebView: {link: 'https://example.com'},
  MyTVView: {link: 'live-1'},
} satisfies Partial<ReactNavigation.RootParamList>;
