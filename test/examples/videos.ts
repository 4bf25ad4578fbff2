const video = {
  id: 3,
  title: 'পণ্য হাতে নিয়ে দেখাচ্ছি',
  image: 'live-3.jpg',
  link: 7003,
  url: 'https://social.kivo.example/shop/videos/7003/',
  status: 1,
  products: ['sari-1.jpg'],
};

export const videos = {
  AllLiveScreen: {link: 3},
  SingleLiveScreen: {videoinfo: video},
  KivoShopEditLive: {videoid: video},
  KivoShopLiveProductSelectEdit: {videoid: video},
} satisfies Partial<ReactNavigation.RootParamList>;
