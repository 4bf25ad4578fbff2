/*
 * Tells the router about the pages of the three feeds: what draws each, its header, who may open
 * it and in which other tabs it also lives. Small makers take a feed and return its route, so the
 * feeds differ only in their arguments. The keys of feedRoutes are the names that kinds holds for
 * each feed's pages, and the staff's push carries one as its url, so rename them in both places.
 * Each screen's module is required inside a function, and so loads only when the screen is asked
 * for.
 */
import {permits} from '../core/member/member';
import type {Feed, FeedPost} from '../core/posts/posts';
import {route, type Header} from '../core/routes/routes';
import {postId, type PostParams} from './postId';

const titled = (look: 'lined' | 'raised', title: string): Header => ({look, title});

/** The business feed opens in the business tab, too, with all that it leads to. */
const tabs = (feed: Feed) => (feed === 'newsFeed' ? (['business'] as const) : undefined);

const write = (feed: Feed) =>
  route({screen: () => require('./PostForm').postForm(feed), header: titled('lined', 'Create post'), who: 'member', also: tabs(feed)});

/** Another post is another page, however it comes. */
const comments = (feed: Feed) =>
  route<PostParams>({
    screen: () => require('./CommentsScreen').commentsScreen(feed),
    header: titled('lined', 'Comments'),
    who: 'member',
    mark: postId,
    also: tabs(feed),
  });
/**
 * Cards, notices and pushes of one post get the same mark: data with id 7 and viewid '7' both give
 * 7, and so does a comment with id 30 and postId 7.
 */
const view = (feed: Feed) =>
  route<PostParams>({
    screen: () => require('./PostView').postView(feed),
    header: titled('raised', 'Post'),
    who: 'member',
    mark: postId,
    also: tabs(feed),
    // Keeps nothing of a push but its data, from which usePost takes the id.
    pushed: ({data}) => ({data}),
  });
/**
 * One component serves all feeds and gets the whole post as item, so the feed decides only about
 * the tabs.
 */
const reactors = (feed: Feed) =>
  route<{item: FeedPost}>({
    screen: () => require('./ReactorsScreen').ReactorsScreen,
    header: titled('raised', 'People who reacted..'),
    needs: ['item'],
    also: tabs(feed),
  });

/**
 * The number is the permission a staff member needs, and it differs for each feed: 2, 8 and 9
 * below.
 */
const approve = (feed: Feed, permission: number) =>
  route({screen: () => require('./ApproveScreen').approveScreen(feed), who: permits(permission), also: ['staff']});

/** The three feeds of the community. */
export const feedRoutes = {
  PinPostScreen: route<{data?: FeedPost} | undefined>({screen: () => require('./FeedScreen').feedScreen('newsFeed'), also: ['business']}),
  BuySaleFeed: route({screen: () => require('./FeedScreen').feedScreen('buySale'), who: 'member'}),
  OnDemandFeed: route<{postid?: FeedPost} | undefined>({screen: () => require('./FeedScreen').feedScreen('onDemand'), who: 'member'}),

  PostScreen: write('newsFeed'),
  PostBuySaleScreen: write('buySale'),
  PostOnDemandScreen: write('onDemand'),

  CommentsScreen: comments('newsFeed'),
  CommentsBuySaleScreen: comments('buySale'),
  CommentsOnDemandScreen: comments('onDemand'),

  ReactScreen: reactors('newsFeed'),
  ReactBuySaleScreen: reactors('buySale'),
  ReactOnDemandScreen: reactors('onDemand'),

  PostView: view('newsFeed'),
  ViewBuySale: view('buySale'),
  ViewOnDemand: view('onDemand'),

  ApproveNewsFeed: approve('newsFeed', 2),
  ApproveBuySale: approve('buySale', 8),
  ApproveOnDemand: approve('onDemand', 9),

  OndemandProductSelect: route<{postid: number; reciverid: number}>({
    screen: () => require('./OndemandProductSelect').OndemandProductSelect,
    who: 'member',
    needs: ['postid', 'reciverid'],
  }),
  OndemandProductSelectList: route<{item: FeedPost}>({
    screen: () => require('./OndemandProductSelect').OndemandProductSelectList,
    who: 'member',
    needs: ['item'],
  }),
};
