/*
 * Builds the request handlers of three community feeds from one shared pattern, and adds those for
 * notices, products offered under posts, and link pages. feedNames holds what differs between the
 * feeds; answersOf turns one feed's entry into handlers that pass the request to the record
 * functions and shape what comes back. Several of those functions report failure by returning a
 * string, so the handlers test for that type before using the result, and answer with a refusal or
 * a bare status. All data sits in the state that comes with each request; nothing is kept here
 * between requests.
 */
import {settings} from '../src/settings';
import {done, html, refused, status, withToken, type Answers, type Ask} from './answers';
import type {Member} from './demoMembers';
import {cardOf, productOf, vendorOf} from './shopProducts';
import {categories} from './shopGoods';
import {outletNotice} from './outletDesk';
import {relayToken} from './platform';
import {
  commentPage,
  offerProducts,
  pinnedPosts,
  pinPost,
  postOf,
  postPage,
  postRow,
  publishPost,
  reactTo,
  removePost,
  repliesTo,
  writeComment,
  writePost,
  type Feed,
} from './feedRecords';
import {memberById, nextId} from './records';
import type {MemberNotice} from './staff';
import type {State} from './state';

/** How the feeds' requests, answers and notices are called, and which of the staff approve their posts. */
// prettier-ignore
const feedNames: Record<Feed, {notice: string; list: string; folder: string; post: string; comment: string; replies: string; permission: string}> = {
  newsFeed: {notice: 'BusinessFeed', list: 'fetchNewsFeed', folder: 'newsfeed', post: 'newsFeed', comment: 'comment', replies: 'replys', permission: '2'},
  buySale: {notice: 'buySell', list: 'fetch', folder: 'buysale', post: 'buySaleFeed', comment: 'buySalecomment', replies: 'buysalereplys', permission: '8'},
  onDemand: {notice: 'onDemand', list: 'fetch', folder: 'onDemand', post: 'onDemandFeed', comment: 'onDemandcomment', replies: 'onDemandreplys', permission: '9'},
};

/**
 * One entry for each member given, in the same order, so the caller decides who is told: the
 * approvers of a new post, or everybody once it's published.
 */
const phones = (members: Member[]) => members.map(({user}) => ({expotoken: relayToken(user)}));
/** The author's phone, unless it's the author who has done something. */
const phoneOf = (uid: number, actor: unknown) => (uid === Number(actor) ? null : {expotoken: relayToken({id: uid})});

/**
 * Both the paths and the keys of the answers are computed from feedNames. For buySale, the list is
 * asked for with POST /api/buySale/fetch and a saved post comes back as buySaleFeed, so changing a
 * name there changes what clients have to send and read.
 */
function answersOf(feed: Feed): Answers {
  const {notice, list, folder, post, comment, replies, permission} = feedNames[feed];
  // The assertion means that callers must know the post exists: save gets here only after
  // publishing it, and the route for a single post looks it up first.
  const row = (state: State, id: unknown) => postRow(state, postOf(state, feed, id)!);
  // Permissions are compared entry by entry, not as text: '2,8' includes '2', while '12' doesn't.
  // A member without adminPermission approves nothing.
  const approvers = ({members}: State) => members.filter(({user}) => user.adminPermission?.split(',').includes(permission));
  // The author is passed in because the two callers find it in different places: a plain save in
  // body.user.id, an upload in body.uid.
  const write = ({state, body}: Ask, uid: unknown) => {
    const written = writePost(state, feed, Number(uid), body);
    return typeof written === 'string' ? refused(written) : {[post]: postRow(state, written), expoTokens: phones(approvers(state))};
  };
  /** A post that waits comes back once it's approved. */
  const save = (ask: Ask) => {
    // The id decides what a save means. Without one the body is a new post and only the approvers'
    // phones are returned; with one, an existing post is published and all members' phones are
    // returned.
    const {state, body} = ask;
    if (!body.id) return write(ask, body.user?.id);
    if (typeof publishPost(state, feed, body.id) === 'string') return status(204);
    return {[post]: row(state, body.id), expoTokens: phones(state.members)};
  };
  const pinning =
    (pin: boolean) =>
    ({state, body}: Ask) => {
      // The result of pinPost serves as the HTTP status. 204 needs its own branch, because a
      // response with that status can't have a body and Response.json would throw; any other code
      // goes out with the list of pinned posts.
      const code = pinPost(state, feed, body.id, pin);
      return code === 204 ? status(204) : Response.json(pinnedPosts(state, feed), {status: code});
    };
  // Serves new comments and replies alike. commentsId names the record directly above the new one,
  // postId the post to which the whole thread belongs, and they're used for different parts of the
  // answer.
  const comments = ({state, body}: Ask) => {
    const written = writeComment(state, feed, body);
    if (typeof written === 'string') return status(406);
    const above = postOf(state, feed, written.commentsId)!;
    // Answering oneself leaves no notice, and phoneOf then gives null below. A record above that
    // has a postId is itself a comment, so what was written is a reply; otherwise it's a comment
    // on a post.
    if (above.uid !== written.uid) {
      state.memberNotices.push({
        id: nextId(state.memberNotices),
        notificationType: notice,
        notificationFor: above.postId ? 'reply' : 'comment',
        title: written.description,
        date: written.date,
        uid: written.uid,
        reciver: {id: above.uid},
        viewid: written.postId,
      });
    }
    return {
      [comment]: postRow(state, written),
      [replies]: repliesTo(state, feed, written.commentsId),
      [post]: row(state, written.postId),
      expoToken: phoneOf(above.uid, written.uid),
    };
  };
  return {
    [`POST /api/${feed}/${list}`]: ({state, body}) => postPage(state, feed, body),
    [`GET /api/${feed}/pins`]: ({state}) => pinnedPosts(state, feed),
    [`POST /api/${feed}/pinsave`]: pinning(true),
    [`POST /api/${feed}/unpinsave`]: pinning(false),
    [`POST /api/${feed}/save`]: save,
    [`POST /api/${feed}/post`]: save,
    // Not a path but a name that the upload handler in sandbox/files.ts looks up from the form's
    // uploadType. An upload of type 'buysale' ends here for buySale, and its file is stored under
    // the same word.
    [`uploaded ${folder}`]: ask => write(ask, ask.body.uid),
    [`POST /api/${feed}/remove`]({state, body}) {
      const gone = removePost(state, feed, body.id);
      return typeof gone === 'string' ? status(204) : {expotoken: relayToken({id: gone.uid})};
    },
    [`POST /api/${feed}/reacts`]({state, body}) {
      const reacted = reactTo(state, feed, body);
      if (typeof reacted === 'string') return status(406);
      const record = postRow(state, reacted);
      // The record goes out under both names, so the answer has the same shape whether a post or a
      // comment was meant. Whoever reacts to their own gets null for the phone.
      return {[post]: record, [comment]: record, expoToken: phoneOf(reacted.uid, body.userId)};
    },
    [`POST /api/${feed}/fetchComments`]: ({state, body}) => commentPage(state, feed, body),
    [`GET /api/${feed}/reply/:id`]: ({state, params}) => repliesTo(state, feed, params.id),
    [`POST /api/${feed}/commentsSave`]: comments,
    [`POST /api/${feed}/replySave`]: comments,
    // The pattern takes digits only, which keeps words such as pins from being read as an id. The
    // lookup has to come before row, which relies on the post being there.
    [`GET /api/${feed}/:id{\\d+}`]: ({state, params}) => (postOf(state, feed, params.id) ? row(state, params.id) : status(204)),
  };
}

/** Takes a notice for one member, or for all others; those near an outlet, if it's from there. */
function notify({state, body}: Ask) {
  // Bodies name the sender in one of two ways. With neither, this is NaN, which equals no id, so
  // nobody is left out of the others below.
  const sender = Number(body.uid ?? body.user?.id);
  // An outlet's notice can be turned down with a Response, which has to be returned before
  // anything is stored.
  const more = body.notificationType === 'outletNotification' ? outletNotice(state, sender) : {};
  if (more instanceof Response) return more;
  // The order of the spreads matters: what outletNotice adds replaces fields of the same name in
  // the body.
  const notification = {id: nextId(state.memberNotices), ...body, ...more} as MemberNotice;
  state.memberNotices.push(notification);
  const others = state.members.filter(({user}) => user.id !== sender).map(({user}) => user);
  return {notification, pushExpoTokens: (body.reciver ? [body.reciver] : others).map(relayToken)};
}

/** The page that members' links lead to. */
const linked = () =>
  html(`<title>কিভো</title><meta property="og:title" content="রিসেলিং শেখার ভিডিও"><meta property="og:description" content="ঘরে বসে রিসেলিং শুরু করুন &amp; আয় করুন">
<meta property="og:image" content="${settings.web}/img/lesson.jpg"><h2>রিসেলিং শেখার ভিডিও</h2>`);

/** The three feeds of the community. */
export const feeds: Answers = {
  ...answersOf('newsFeed'),
  ...answersOf('buySale'),
  ...answersOf('onDemand'),
  'POST /api/newsFeed/reactUsers': ({state, body}) =>
    body.userTypes.flatMap((uid: string) => {
      // Unknown ids drop out, so the answer can be shorter than the request. The row is wrapped in
      // a second array because flatMap removes one level.
      const user = memberById(state, Number(uid))?.user;
      return user ? [[user.id, user.userName, user.pic]] : [];
    }),
  'GET /api/scategory': () => categories,

  'GET url?checkVendorship': ({state, query}) => ({message: vendorOf(state, query.checkVendorship)?.standing === 2}),
  'GET url?AddedProducts': ({state, query}) => ({
    products: (postOf(state, 'onDemand', query.AddedProducts)?.products ?? [])
      .flatMap(id => productOf(state, id) ?? [])
      .map(product => cardOf(state, product)),
  }),
  'GET url?addProductOndemand': withToken(({state, query}, {user}) => {
    // The query holds JSON: [{"pid":12},{"pid":40}] becomes [12, 40], and null counts as an empty
    // list.
    const pids = (JSON.parse(query.addProductOndemand) as {pid: number}[] | null) ?? [];
    const offered = offerProducts(
      state,
      user.id,
      query.postid,
      pids.map(({pid}) => pid),
    );
    return typeof offered === 'string' ? refused(offered) : done();
  }),
  'POST /api/notification/save': notify,
  'uploaded notification': notify,

  'GET /learn': linked,
  'GET /x': linked,
  'GET /preview': linked,
};
