import type {ImageSourcePropType} from 'react-native';
import {businessFeed, type Feed, type PinFeed} from '../core/posts/posts';
import {getBuySaleNotification, getNewFeedNotification, getOnDemandNotification, type Row} from '../core/servers/lists';

/** What tells one feed from another. All screens are drawn from it. */
export type Kind = PinFeed & {
  /** The requests that bring a page of posts and take a new one. */
  list: 'fetchNewsFeed' | 'fetch';
  save: 'save' | 'post';
  find: (id: number) => Promise<Row | null>;
  /** An answer's fields: the post, a comment, a comment's replies. */
  post: string;
  comment: string;
  replies: string;

  feed: 'PinPostScreen' | 'BuySaleFeed' | 'OnDemandFeed';
  view: 'PostView' | 'ViewBuySale' | 'ViewOnDemand';
  comments: 'CommentsScreen' | 'CommentsBuySaleScreen' | 'CommentsOnDemandScreen';
  reactors: 'ReactScreen' | 'ReactBuySaleScreen' | 'ReactOnDemandScreen';
  approve: 'ApproveNewsFeed' | 'ApproveBuySale' | 'ApproveOnDemand';
  write: 'PostScreen' | 'PostBuySaleScreen' | 'PostOnDemandScreen';

  /** By which phones know its push messages, and how these call it. */
  tag: string;
  word: string;
  /** What stands behind a member's name when they have written a post. */
  posted: string;
  /** What the staff say when a published post goes, and under which name when a waiting one does. */
  declined: string;
  decliner: string;

  /** Its posts have a headline, a condition and a place; only the business feed's don't. */
  headed: boolean;
  /** Goods have a price and a category. */
  priced?: boolean;
  /** Who sees the pinned posts. Without it none are pinned. */
  pinsFor?: 'members' | 'staff';

  title?: string;
  banner: ImageSourcePropType;
  prompt: string;
  /** How the page of one post, the comments' questions and the staff call it. */
  viewed: string;
  commented: string;
  waiting: string;
  what: string;
};

const declined = 'Your Post declined for inappropriate content';

// prettier-ignore
export const kinds: Record<Feed, Kind> = {
  newsFeed: {
    ...businessFeed, list: 'fetchNewsFeed', save: 'save', find: getNewFeedNotification, post: 'newsFeed', comment: 'comment', replies: 'replys',
    feed: 'PinPostScreen', view: 'PostView', comments: 'CommentsScreen', reactors: 'ReactScreen', approve: 'ApproveNewsFeed', write: 'PostScreen',
    tag: 'BusinessFeed', word: 'Business Feed', posted: ' posted in Business Feed', declined, decliner: 'Business Feed',
    headed: false, pinsFor: 'members',
    banner: require('../../assets/banner/business-branding.png'), prompt: 'আপনার পোস্ট লিখুন... ',
    viewed: 'Bussiness Feed', commented: 'bussiness feed', waiting: 'Request For News Feed', what: 'news feed',
  },
  buySale: {
    path: 'buySale', folder: 'buysale', place: 'BUY-SELL', list: 'fetch', save: 'save', find: getBuySaleNotification,
    post: 'buySaleFeed', comment: 'buySalecomment', replies: 'buysalereplys',
    feed: 'BuySaleFeed', view: 'ViewBuySale', comments: 'CommentsBuySaleScreen', reactors: 'ReactBuySaleScreen', approve: 'ApproveBuySale', write: 'PostBuySaleScreen',
    tag: 'BuySale', word: 'BUY-SELL', posted: ': posted in BUY-SELL', declined: 'Your BUY-SELL Post declined for inappropriate content', decliner: 'BUY-SELL',
    headed: true, priced: true, pinsFor: 'staff',
    title: 'Kivo BUY-SELL', banner: require('../../assets/banner/buy-sell.png'), prompt: 'Create a BUY-SELL post!..',
    viewed: 'BUY-SALE', commented: 'BUY-SELL feed', waiting: 'Request For BUY-SELL', what: 'BUY-SELL',
  },
  onDemand: {
    path: 'onDemand', folder: 'onDemand', place: 'ON-DEMAND', list: 'fetch', save: 'post', find: getOnDemandNotification,
    post: 'onDemandFeed', comment: 'onDemandcomment', replies: 'onDemandreplys',
    feed: 'OnDemandFeed', view: 'ViewOnDemand', comments: 'CommentsOnDemandScreen', reactors: 'ReactOnDemandScreen', approve: 'ApproveOnDemand', write: 'PostOnDemandScreen',
    tag: 'OnDemand', word: 'ON-DEMAND', posted: ': posted in ON-DEMAND MARKET', declined: 'Your ON-DEMAND Post declined for inappropriate content',
    decliner: 'ON-DEMAND MARKET',
    headed: true,
    title: 'Kivo ON-DEMAND Market', banner: require('../../assets/banner/on-demand.png'), prompt: 'What you need..',
    viewed: 'ON-DEMAND', commented: 'ON-DEMAND feed', waiting: 'Request For ON-DEMAND', what: 'ON-DEMAND',
  },
};

/** What of a post a push message quotes. */
export const quoted = ({headed}: Kind, post?: Row) => String((headed ? post?.head : post?.description) ?? '');

/** Where a wish or the goods are. */
export const placeOf = ({union, upazila, district}: Row) => [union, upazila, district].map(place => place?.name ?? '').join(', ');
