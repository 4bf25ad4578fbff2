/**
 * Where the servers are and what opens them. Each value can be set by an environment variable of the build;
 * without one the app speaks to the stand-in servers, which take these very keys.
 */
const sandbox = process.env.EXPO_PUBLIC_SANDBOX ?? 'http://localhost:4100';
/** For what people would act on: with real servers only a value that was set counts. */
const standIn = (value: string) => (process.env.EXPO_PUBLIC_SECOND_API ? '' : value);

export const settings = {
  /** Origin of the main API server. */
  mainApi: process.env.EXPO_PUBLIC_MAIN_API ?? sandbox,
  /** Origin of the web server with the payment scripts. */
  web: process.env.EXPO_PUBLIC_WEB ?? sandbox,
  /** Base address of the second API server. */
  secondApi: process.env.EXPO_PUBLIC_SECOND_API ?? `${sandbox}/kivo_digital/s_p_r`,
  /** "name:password" for the second API server. */
  basicCredential: process.env.EXPO_PUBLIC_BASIC_CREDENTIAL ?? 'kivosandbox:stand-in-password1',
  /** 32 bytes in Base64, sent with the calls that concern accounts and money. */
  securityKey: process.env.EXPO_PUBLIC_SECURITY_KEY ?? 'c3RhbmQtaW4tc2VjdXJpdHkta2V5LTMyLWJ5dGVzISE=',
  /** The club's server; its home for members may speak to another door of it. */
  clubApi: process.env.EXPO_PUBLIC_CLUB_API ?? `${sandbox}/club`,
  clubHomeApi: process.env.EXPO_PUBLIC_CLUB_HOME_API ?? `${sandbox}/club`,
  /** Stands before the names of the club's pictures. */
  clubPictures: process.env.EXPO_PUBLIC_CLUB_PICTURES ?? `${sandbox}/club/uploads/`,
  /** The blood bank's server. */
  bloodApi: process.env.EXPO_PUBLIC_BLOOD_API ?? `${sandbox}/donors`,
  /** Base address of the server that hands push messages on to phones. */
  pushRelay: process.env.EXPO_PUBLIC_PUSH_RELAY ?? sandbox,
  /** The project at Expo through which push messages come; without one there are none. */
  pushProject: process.env.EXPO_PUBLIC_PUSH_PROJECT,

  /** 32 and 16 characters: key and IV of what the phone stores. Changing them loses every stored sign-in. */
  storeKey: process.env.EXPO_PUBLIC_STORE_KEY ?? '5f3a9c1e7b2d8046a1c4e6f80b3d5729',
  storeIv: process.env.EXPO_PUBLIC_STORE_IV ?? '4071936258140739',

  /** The hosted chat database. Without a project id the stand-in servers keep the chats. */
  chat: {
    apiKey: process.env.EXPO_PUBLIC_CHAT_API_KEY,
    authDomain: process.env.EXPO_PUBLIC_CHAT_AUTH_DOMAIN,
    projectId: process.env.EXPO_PUBLIC_CHAT_PROJECT_ID,
    storageBucket: process.env.EXPO_PUBLIC_CHAT_STORAGE_BUCKET,
    messagingSenderId: process.env.EXPO_PUBLIC_CHAT_SENDER_ID,
    appId: process.env.EXPO_PUBLIC_CHAT_APP_ID,
    measurementId: process.env.EXPO_PUBLIC_CHAT_MEASUREMENT_ID,
  },
  chatStandIn: `${sandbox}/chat`,
  /** Members are known to the chat as their id at this domain. */
  chatDomain: process.env.EXPO_PUBLIC_CHAT_DOMAIN ?? 'members.kivo.example',

  /** Our page at the social network with the vendors' own videos. */
  shopVideos: process.env.EXPO_PUBLIC_SHOP_VIDEOS ?? 'https://social.kivo.example/shop',
  /** A video's id behind this address gives its player. */
  videoEmbed: process.env.EXPO_PUBLIC_VIDEO_EMBED ?? `${sandbox}/video/`,
  /** The same for a video of the social network. */
  socialVideoEmbed: process.env.EXPO_PUBLIC_SOCIAL_VIDEO_EMBED ?? `${sandbox}/video/`,
  /** The social network's player, its id of the app, and our pages there with the videos of the course and of the products. */
  socialPlayer: process.env.EXPO_PUBLIC_SOCIAL_PLAYER ?? `${sandbox}/video/social`,
  socialApp: process.env.EXPO_PUBLIC_SOCIAL_APP ?? '',
  courseVideos: process.env.EXPO_PUBLIC_COURSE_VIDEOS ?? 'https://social.kivo.example/course',
  productVideos: process.env.EXPO_PUBLIC_PRODUCT_VIDEOS ?? 'https://social.kivo.example/products',
  /** What the developers' page of videos plays. */
  trialVideo: process.env.EXPO_PUBLIC_TRIAL_VIDEO ?? 'demo-1',
  /** What developers send to every phone there is. */
  trialMessage: process.env.EXPO_PUBLIC_TRIAL_MESSAGE ?? "Kivo's developers test notifications to a large number of users",
  /** The app's page in the phone's store; without one nobody is asked to update. */
  storePage: process.env.EXPO_PUBLIC_STORE_PAGE ?? standIn(`${sandbox}/outside?page=store`),
  /** What stands for a doctor where no photo is shown, and above the doctors of one kind. */
  doctorPicture: process.env.EXPO_PUBLIC_DOCTOR_PICTURE ?? `${sandbox}/shopapp/img/doctor/any.jpg`,
  doctorsPicture: process.env.EXPO_PUBLIC_DOCTORS_PICTURE ?? `${sandbox}/shopapp/img/doctor/meeting-banner.jpg`,
  /** The server of the support center. */
  support: process.env.EXPO_PUBLIC_SUPPORT ?? `${sandbox}/support`,
  /** The stand-in has no event connection, and is asked here for events instead; empty for a real server. */
  supportStandIn: process.env.EXPO_PUBLIC_SUPPORT ? '' : `${sandbox}/support/events`,
  /** Stands before the addresses of newspapers, in whose place the stand-in servers show a page; empty for the papers themselves. */
  newspapers: process.env.EXPO_PUBLIC_NEWSPAPERS ?? standIn(`${sandbox}/outside?page=`),
  /** Where the map's pictures come from, and whom they're owed to. */
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? `${sandbox}/tiles/{z}/{x}/{y}`,
  mapCredit: process.env.EXPO_PUBLIC_MAP_CREDIT ?? '',
  /** Hosts, besides the web server's, whose pages may report a payment's outcome; separated by commas. */
  paymentHosts: process.env.EXPO_PUBLIC_PAYMENT_HOSTS ?? '',

  /** Nagad's verification of payments, which tells who has paid. */
  nagadVerification: process.env.EXPO_PUBLIC_NAGAD_VERIFICATION ?? `${sandbox}/nagad`,

  /** Where users cash out to when they buy points by bKash. */
  bkashAgent: process.env.EXPO_PUBLIC_BKASH_AGENT ?? standIn('01700000000'),
  /** The platform's accounts into which users pay for points, each as "holder|number|branch". */
  bankAccounts: {
    dbbl: process.env.EXPO_PUBLIC_DBBL_ACCOUNT ?? standIn('Kivo Digital Ltd.|1101200000001|Dutch-Bangla Bank, Gulshan Branch, Dhaka'),
    ibbl: process.env.EXPO_PUBLIC_IBBL_ACCOUNT ?? standIn('Kivo Digital Ltd.|20501200000002|Islami Bank, Gulshan Branch, Dhaka'),
  },

  contact: {
    website: process.env.EXPO_PUBLIC_WEBSITE ?? 'www.kivo.example',
    office: process.env.EXPO_PUBLIC_OFFICE ?? 'Kivo Digital, Level 4, Gulshan Avenue, Dhaka 1212, Bangladesh',
    phone: process.env.EXPO_PUBLIC_SUPPORT_PHONE ?? '09600000000',
    email: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@kivo.example',
    liveChat: process.env.EXPO_PUBLIC_LIVE_CHAT ?? 'https://chat.kivo.example/100000000000000',
    familyPage: process.env.EXPO_PUBLIC_FAMILY_PAGE ?? 'https://social.kivo.example/family',
    officialPage: process.env.EXPO_PUBLIC_OFFICIAL_PAGE ?? 'https://social.kivo.example/business',
    videoChannel: process.env.EXPO_PUBLIC_VIDEO_CHANNEL ?? 'https://video.kivo.example/support',
  },
};
