import {toCome} from '../core/routes/routes';

/** The three feeds of the community. */
export const feedRoutes = {
  ...toCome([
    'ApproveNewsFeed', 'BuySaleFeed', 'ApproveBuySale', 'OnDemandFeed', 'OndemandProductSelect',
    'OndemandProductSelectList', 'ApproveOnDemand',
  ]),
  ...toCome(['PostScreen', 'PostBuySaleScreen', 'PostOnDemandScreen'], {header: {look: 'lined', title: 'Create post'}}),
  ...toCome(['CommentsScreen', 'CommentsBuySaleScreen', 'CommentsOnDemandScreen'], {header: {look: 'lined', title: 'Comments'}}),
  ...toCome(['ReactScreen', 'ReactBuySaleScreen', 'ReactOnDemandScreen'], {header: {look: 'raised', title: 'People who reacted..'}}),
  ...toCome(['PostView', 'ViewBuySale', 'ViewOnDemand'], {header: {look: 'raised', title: 'Post'}}),
  ...toCome(['PinPostScreen'], {also: ['business']}),
};
