/*
 * Lists the ways to withdraw and lets a tap through only when the server's status allows it.
 * `askGate` fetches that status for the screen and again once the video has been watched, and both
 * answers end up under one cache key, from which everything is drawn. While the video is due, a
 * button opens the player in a sheet; its fifth confirmed press calls `watched`, which updates the
 * cache and closes the sheet unless the status is still 0.
 */
import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../member/session';
import {openRoute, type PlainRoute} from '../routes/openRoute';
import {queryClient, useLoad} from '../servers/queries';
import {main, unusable, withToken} from '../servers/servers';
import {Button} from '../ui/Button';
import {useReturn} from '../ui/inView';
import {Loader} from '../ui/Loader';
import {MenuRow} from '../ui/MenuRow';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, type} from '../ui/tokens';
import {useAction} from '../ui/useAction';
import {useElapsed} from '../ui/useElapsed';
import {playerOf, VideoFrame} from '../ui/VideoFrame';

type Video = {id: number | string; link: string; title: string; videolength: number; linktype: 'youtube' | 'hosted'};
/** 0: the video is still to be watched; 1: withdrawals are open; 2: the course comes first. */
type Gate = {watchstatus: number | string; leadership_verify_status?: unknown; link?: Video};

const askGate = (action: 'leadershipvideo' | 'completeleadershipvideo', query: Record<string, string | number | undefined>) =>
  withToken(async token => {
    const gate = await main<Gate>(`url/${action}`, {...query, token});
    // An answer without a status becomes a failure, so the screen offers a retry. Let through, it
    // would turn into NaN, which matches no status below.
    if (gate?.watchstatus === undefined) throw unusable('No status');
    return gate;
  });

type Props = {
  title: string;
  ways: readonly {title: string; to: PlainRoute}[];
  /** What a tap says while the video hasn't been watched. */
  watchFirst: string;
  /** What follows the thanks once withdrawals are open. */
  opened?: string;
  /** Withdrawals need a verified profile, too. */
  verified?: boolean;
};

/** The ways to withdraw, open to those who have watched the leadership video. */
export function WithdrawGate({title, ways, watchFirst, opened = '', verified}: Props) {
  const uid = useUser()?.id;
  // `verified` belongs in the key because it changes the request. `watched` writes under this same
  // key, so the two must stay identical.
  const key = ['leadershipvideo', uid, verified];
  const {data, failed, reload} = useLoad(key, () => askGate('leadershipvideo', {uid, verify_check: verified ? 1 : undefined}));
  // The player is mounted only while this is true, so closing the sheet drops its count of presses
  // and reopening starts from 0.
  const [playing, setPlaying] = useState(false);
  useReturn(reload);
  // The status may come as text: "1" and 1 both give 1.
  const status = Number(data?.watchstatus);

  const choose = (to: Props['ways'][number]['to']) => {
    // Status 1 has no entry and so passes on. Any status besides 0, 1 and 2 gets no warning here,
    // yet doesn't open the route either.
    const warnings: Record<number, string> = {0: watchFirst, 2: 'উইথড্র করতে কোর্স ভিডিও সম্পূর্ণ দেখুন'};
    if (warnings[status]) return toast.warn(warnings[status], {title: 'warning'});
    // A missing verify status gives NaN, which differs from 1, so the tap is stopped.
    if (verified && Number(data?.leadership_verify_status) !== 1)
      return toast.warn('আপনার প্রোফাইল ১০০% কমপ্লিট করে উইথড্র দিন।', {title: 'warning'});
    if (status === 1) openRoute(to);
  };
  const watched = async (video: Video) => {
    const next = await askGate('completeleadershipvideo', {videoid: video.id, uid});
    // Merging keeps what the first answer told and the new one leaves out, while the new status
    // wins.
    queryClient.setQueryData<Gate>(key, known => ({...known, ...next}));
    // With the status still 0 the sheet stays open and the count stays at 4, so the last press can
    // be repeated.
    if (Number(next.watchstatus) === 0) return;
    setPlaying(false);
    toast.done(`লিডারশিপ ভিডিও সম্পূর্ণ দেখার জন্য আপনাকে ধন্যবাদ ।${Number(next.watchstatus) === 1 ? opened : ''}`, {title: 'অভিনন্দন'});
  };

  if (!data) {
    return (
      <Page title={title}>
        {failed ? (
          <Message text="উত্তোলনের তথ্য দেখানো যাচ্ছে না।" retry={reload} />
        ) : (
          ways.map(way => <Loader key={way.title} width={320} height={56} />)
        )}
      </Page>
    );
  }
  return (
    <Page title={title}>
      {ways.map(way => (
        <MenuRow key={way.title} title={way.title} icon="cash-outline" onPress={() => choose(way.to)} />
      ))}
      {status === 0 && data.link ? <Button caption="লিডারশিপ ভিডিও" color={colors.primary} onPress={() => setPlaying(true)} /> : null}
      {status === 2 ? <Button caption="কোর্স ভিডিও" color={colors.primary} onPress={() => openRoute('WithdrawalCourse')} /> : null}
      <Sheet centred firm scrolls open={playing} onClose={() => setPlaying(false)} title={data.link?.title}>
        {playing && data.link ? <Player key={data.link.id} video={data.link} watched={watched} /> : null}
      </Sheet>
    </Page>
  );
}

/** Plays the video; after each fifth of it the person has to show that they're still there. */
function Player({video, watched}: {video: Video; watched: (video: Video) => Promise<void>}) {
  // Counts up to 4 only; the fifth press reports the video instead of counting.
  const [pressed, setPressed] = useState(0);
  // A length of 300 gives marks at 60, 120, 180, 240 and 300. The button shows while more marks
  // are reached than presses made, so at 130 with one press it's there, and after the second it's
  // gone until 180. Someone who comes back late can catch up press by press.
  const reached = useElapsed([1, 2, 3, 4, 5].map(part => (part * Number(video.videolength)) / 5));
  const [report, busy] = useAction(watched);
  // Both entries are worked out before `linktype` picks one, so `playerOf` also runs on a hosted
  // link.
  const url = {youtube: playerOf(video.link), hosted: video.link}[video.linktype];
  return (
    <>
      {url ? <VideoFrame url={url} /> : null}
      <Text style={[type.title, styles.note]}>
        Continue বাটনে ক্লিক করেছেন {pressed} বার, আরও {5 - pressed} বার বাকি।
      </Text>
      {reached > pressed ? (
        <Button caption="Continue" busy={busy} onPress={() => (pressed < 4 ? setPressed(pressed + 1) : void report(video))} />
      ) : null}
      <Text style={[type.quiet, styles.note]}>
        বিশেষ দ্রষ্টব্যঃ এই ভিডিও তে ৫ টি কন্টিনিউ বাটন আসবে। প্রত্যেকটি বাটন এ ক্লিক না দিলে ভিডিওটি দেখা সম্পন্ন হয়েছে বলে গণ্য হবে না ।
      </Text>
    </>
  );
}

const styles = StyleSheet.create({note: {textAlign: 'center'}});
