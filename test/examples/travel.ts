export const travel = {
  BlogPostScreen: {data: {title: 'লাগেজের নিয়ম', text: 'তরল পদার্থ হাতব্যাগে ১০০ মিলিলিটারের বেশি নেওয়া যায় না।'}},
  TipsScreen: {data: {title: 'হজের নিবন্ধন কখন করতে হয়?', text: 'প্রাক-নিবন্ধন সারা বছর চলে। চূড়ান্ত নিবন্ধনের সময় সরকার ঘোষণা করে।'}},
} satisfies Partial<ReactNavigation.RootParamList>;
