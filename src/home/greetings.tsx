import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text} from 'react-native';
import {appVersion} from '../core/device/appVersion';
import {openLink} from '../core/device/links';
import {plain} from '../core/device/store';
import {getAffiliateVideos, isWatched} from '../core/lessons/affiliateVideos';
import type {UserRecord} from '../core/member/session';
import {EndpointTable} from '../core/servers/endpoints';
import {queryClient} from '../core/servers/queries';
import {mainPost, otherwise, succeeded, withToken} from '../core/servers/servers';
import {isVendor} from '../core/shop/vendor';
import {Button, Buttons} from '../core/ui/Button';
import {Image} from '../core/ui/Image';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {beginningOf} from '../core/ui/texts';
import {toast} from '../core/ui/toast';
import {colors, radius, type} from '../core/ui/tokens';
import {settings} from '../settings';
import {NavigateScreen} from './NavigateScreen';
import {newVideos} from './newVideos';
import {getAppVersion, getRewardInfo, type LeaderReward} from './requests';

/** Each greeting awaits this before it shows itself: while its requests were under way the person may have gone to another screen. */
type Back = () => Promise<void>;

/** Whether a version comes after another: "1.10.0" after "1.9.3". */
export function isNewer(version: string, than: string) {
  const [one, other] = [version, than].map(text => text.split('.').map(part => parseInt(part, 10) || 0));
  const place = one.findIndex((part, index) => part !== (other[index] ?? 0));
  return place >= 0 && one[place] > (other[place] ?? 0);
}

const POSTPONED = 'appversion';

/** Asks to update an app that the store has a newer version of. It can be put off four times. */
async function checkVersion(_: UserRecord | null, back: Back) {
  const version = (await getAppVersion())?.version;
  if (!version || !settings.storePage) return;
  if (!isNewer(String(version), appVersion)) return plain.remove(POSTPONED);
  const postponed = parseInt((await plain.get(POSTPONED)) ?? '0', 10) || 0;
  await back();
  const later = await present<true>(close => (
    <NewVersion version={String(version)} later={postponed > 3 ? undefined : () => close(true)} />
  ));
  if (later) await plain.set(POSTPONED, String(postponed + 1));
}

const NewVersion = ({version, later}: {version: string; later?: () => void}) => (
  <Sheet open centred stays onClose={() => {}}>
    <Text style={[type.title, styles.centred]}>কিভো অ্যাপ নতুন ভার্সন রিলিজ হয়েছে।</Text>
    <Image source={require('../../assets/logo.png')} style={styles.logo} />
    <Text style={[type.body, styles.centred]}>Version: {version}</Text>
    <Buttons
      row={[
        ...(later ? [{caption: 'পরে করবো', onPress: later}] : []),
        {caption: 'আপডেট করুন', color: colors.primary, onPress: () => openLink(settings.storePage)},
      ]}
    />
  </Sheet>
);

/** Has the member watch what has come to the videos that open the tabs. The rest waits until that's done. */
async function showNewVideos({id: uid}: UserRecord, back: Back) {
  const videos = await queryClient.fetchQuery({queryKey: ['mustWatch', uid], queryFn: () => getAffiliateVideos(uid)});
  if (videos.every(isWatched)) return;
  await back();
  await new Promise<void>(over => newVideos.set({uid, over}));
  newVideos.set(null);
}

const INVITED = 'firstfbnotify';

/** Invites to the community's group, once on each phone. */
async function inviteToGroup(_: UserRecord, back: Back) {
  if (await plain.get(INVITED)) return;
  await back();
  const joined = await present<true>(close => (
    <Sheet open centred stays onClose={() => {}}>
      <Ionicons name="people-circle" size={90} color={colors.accent} style={styles.centred} />
      <Button caption="গ্রুপে যুক্ত হোন" onPress={() => close(true)} />
    </Sheet>
  ));
  if (!joined) return;
  await plain.set(INVITED, 'true');
  await openLink(settings.contact.familyPage);
}

const rewardAction = (uid: number, id: number, answer: 'accept' | 'cancel') =>
  withToken(token => mainPost('courseapi/rewardaction', {id, type: answer}, {uid, token}));

/** Has the user say whether the rewards of their leaders have arrived. */
async function askForRewards({id: uid}: UserRecord, back: Back) {
  for (let reward = await getRewardInfo(uid); reward; reward = await getRewardInfo(uid)) {
    const sent = reward;
    await back();
    const answer = await present<'accept' | 'cancel'>(close => <Reward reward={sent} close={close} />);
    if (!answer) return;
    const done = await otherwise(null, rewardAction(uid, sent.id, answer));
    if (succeeded(done)) continue;
    return toast.warn(done?.message ?? 'আপনার উত্তর পৌঁছেছে কি না জানা যায়নি।', {title: 'Error', hideAfter: 4000});
  }
}

const Reward = ({reward: {username, filename}, close}: {reward: LeaderReward; close: (answer: 'accept' | 'cancel') => void}) => (
  <Sheet open centred stays onClose={() => {}}>
    {/* However long the name is, the answers stay in reach. */}
    <Text numberOfLines={5} style={[type.title, styles.centred]}>
      আপনার উর্ধতন লিডার <Text style={styles.name}>{beginningOf(String(username ?? ''), 60)}</Text> আপনাকে একটি রিওয়ার্ড পাঠিয়েছেন
    </Text>
    <Image source={{uri: `${EndpointTable.imageurl}course/${encodeURIComponent(filename)}`}} resizeMode="contain" style={styles.reward} />
    <Buttons
      row={[
        {caption: 'পাইনি', onPress: () => close('cancel')},
        {caption: 'পেয়েছি', color: colors.primary, onPress: () => close('accept')},
      ]}
    />
  </Sheet>
);

/** Asks the owner of an outlet that customers can't find on the map where it is. */
const askForOutletPlace = async (user: UserRecord, back: Back) =>
  Number(user.tOutlet) === 1 && (await import('./OutletPlace')).askForOutletPlace(user.id, back);

/** Leads vendors who have never been in the chat there, since customers will write to them. */
async function openVendorChat(user: UserRecord, back: Back) {
  if (!user.tVendor || !(await isVendor(user.id))) return;
  const {chatDatabase, chatIdentity} = await import('../core/messages/chat');
  const known = await (await chatDatabase()).find('users', {where: ['email', '==', chatIdentity(user.id)], limit: 1});
  if (known.length) return;
  await back();
  await NavigateScreen('ChatMain');
}

export type Greeting = {come: (user: UserRecord, back: Back) => unknown; /** Guests are greeted, too. */ guests?: true};
const newVersion: Greeting = {come: checkVersion, guests: true};

/** What each home brings up by itself once it stands, in this order, one dialog after the other. */
export const greetings = {
  general: [newVersion, {come: inviteToGroup}],
  business: [
    newVersion,
    {come: showNewVideos},
    {come: inviteToGroup},
    {come: askForRewards},
    {come: askForOutletPlace},
    {come: openVendorChat},
  ],
} satisfies Record<string, Greeting[]>;

const styles = StyleSheet.create({
  centred: {textAlign: 'center'},
  logo: {alignSelf: 'center', width: 90, height: 90, borderWidth: 3, borderRadius: 45, borderColor: colors.primary},
  name: {color: colors.accent},
  reward: {alignSelf: 'center', width: 250, height: 250, flexShrink: 1, borderRadius: radius.m},
});
