/*
 * Shows the member's notices as a paged list and opens what a pressed one is about. The rows are
 * held under `noticesKey`, where `askNotice` looks first, so a notice opened from here can be
 * shown without being searched for on the servers again. The `feeds` table decides both the feed's
 * name in a row and the route behind it; a kind that it lacks opens on a page of its own or, if it
 * isn't known at all, does nothing.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Portrait} from '../core/member/Portrait';
import {authorOf} from '../core/posts/posts';
import {openRoute} from '../core/routes/openRoute';
import {fileAddress} from '../core/servers/servers';
import {longTime} from '../core/ui/days';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {FaceRows} from '../core/ui/Skeleton';
import {beginningOf} from '../core/ui/texts';
import {colors, radius, space, type} from '../core/ui/tokens';
import {askNotices, noticesKey, senderPicture, type MemberNotice} from './requests';

/** Each feed by the kind of its notices: its name, its posts, and what is said of them. */
// prettier-ignore
const feeds: Partial<Record<string, {name: string; post: 'ViewBuySale' | 'PostView' | 'ViewOnDemand'; comments: 'CommentsBuySaleScreen' | 'CommentsScreen' | 'CommentsOnDemandScreen'}>> = {
  buySell: {name: 'BUY-SELL', post: 'ViewBuySale', comments: 'CommentsBuySaleScreen'},
  BusinessFeed: {name: 'Bussiness Feed', post: 'PostView', comments: 'CommentsScreen'},
  onDemand: {name: 'On Demand Market', post: 'ViewOnDemand', comments: 'CommentsOnDemandScreen'},
};
/**
 * What stands between the verb and the feed's name. Kinds not listed get "on your post in":
 * 'comment' on 'buySell' reads "commented on your post in BUY-SELL", while 'post' reads "posted in
 * BUY-SELL".
 */
const where: Partial<Record<string, string>> = {reply: 'on your comment in', post: 'in'};

const NotificationSkeleton = () => <FaceRows rows={6} face={60} lines={[230, 80, 100, 230, 100, 230]} />;

/** What the bell leads to: what others did about one's posts, and what outlets tell. */
export function NotificationList() {
  // The key contains the member's id, so someone else who signs in on this phone gets a list of
  // their own.
  const list = usePagedList<MemberNotice>({key: noticesKey(), page: askNotices});
  return (
    <Page still>
      <PagedList list={list} row={row} waiting={<NotificationSkeleton />} empty="এখনো কোনো নোটিফিকেশন নেই" />
    </Page>
  );
}

function open(notice: MemberNotice) {
  const {notificationType, notificationFor, viewid} = notice;
  const feed = feeds[notificationType];
  // Comments and replies lead to the comments, everything else to the post: 'buySell' with 'reply'
  // opens `CommentsBuySaleScreen`, with 'post' `ViewBuySale`. A notice carries only the post's id,
  // so `data` is null and `viewid` says which one it is.
  if (feed) openRoute(feed[['comment', 'reply'].includes(notificationFor) ? 'comments' : 'post'], {data: null, viewid});
  else if (['outletNotification', 'onDemandNotification'].includes(notificationType)) openRoute('UserNotification', {notification: notice});
}

/**
 * Stands outside the component, so the list gets the same function at every render.
 */
const row = (notice: MemberNotice) => <Notice notice={notice} />;

/**
 * The picture is chosen in order: an outlet's notice shows the one it brings, if any; otherwise
 * the user's profile picture is taken, and without that `uri` stays undefined.
 */
function Notice({notice}: {notice: MemberNotice}) {
  const {user, notificationType, notificationFor, title, date} = notice;
  return (
    <Pressable role="button" onPress={() => open(notice)} style={({pressed}) => [styles.row, pressed && styles.pressed]}>
      <Portrait
        uri={
          notificationType === 'outletNotification' && notice.profilepic
            ? senderPicture(notice)
            : user?.pic
              ? fileAddress('profile', user.pic)
              : undefined
        }
        size={55}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={type.body}>
          <Text style={styles.strong}>{authorOf({user})}</Text>
          {` ${notificationFor}ed ${where[notificationFor] ?? 'on your post in'} `}
          <Text style={styles.strong}>{feeds[notificationType]?.name}</Text>
        </Text>
        {title ? (
          <Text numberOfLines={2} style={type.body}>
            {beginningOf(title)}
          </Text>
        ) : null}
        <Text style={type.quiet}>(View Details)</Text>
        <Text style={type.quiet}>{longTime(date)}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: colors.white},
  pressed: {backgroundColor: colors.line},
  texts: {flex: 1, gap: 2},
  strong: {fontWeight: 'bold'},
});
