// prettier-ignore
export const message = {
  id: 424, flag: 0, type: 0, status: 1, messageType: 'notification', title: 'নতুন ড্রাইভ প্যাক এসেছে', description: 'বিস্তারিত জানতে অ্যাপে দেখুন অথবা 09600000000 নম্বরে কল করুন।',
  date: '2026-12-20T06:43:00', uploadFile: 'news.jpg', link: 'RechargeSpecialPackTabScreen', others: 'ড্রাইভ প্যাক অর্ডার করতে এখানে ক্লিক করুন', time: '18:30',
};

export const staff = {
  MassageHistory: {flag: 0, messageType: 'notification', title: 'Notification History'},
  NotificationEdit: {item: message},
} satisfies Partial<ReactNavigation.RootParamList>;
