/*
 * Welcomes customers to the affiliate programme and leads them to the subscription page or the
 * course page. The introductory videos are loaded alongside, and their button appears only when
 * there is at least one; a load that has failed is tried again when the member returns to the
 * page. The button opens a sheet that receives the videos already loaded and asks for nothing
 * itself. In the sheet a single id in state decides which video is a player, while the others stay
 * pictures.
 */
import {useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {getAffiliateVideos, type AffiliateVideo} from '../core/lessons/affiliateVideos';
import {VideoRow} from '../core/lessons/VideoRow';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {List} from '../core/ui/List';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {SheetPage} from '../core/ui/SheetPage';
import {colors, type} from '../core/ui/tokens';
import {VideoFrame} from '../core/ui/VideoFrame';
import {settings} from '../settings';

/** Tells customers of the affiliate programme, and the two ways into it. */
export function CustomerWelcomeScreen() {
  // The page needs a signed-in member: without one, taking `id` out of the missing user throws.
  const {id} = useUser()!;
  // The default makes a running load, a failed one and an empty answer look alike: no button,
  // while the rest of the page stays readable.
  const {data: videos = [], failed, reload} = useLoad(['affiliateVideos', id], () => getAffiliateVideos(id));
  // It's the first page of a tab, which stays for as long as the app runs.
  useReturn(() => failed && reload());
  return (
    <SheetPage title="কিভো এফিলিয়েট অঙ্গনে আপনাকে স্বাগতম।">
      {videos.length ? (
        <Button arrow caption=" কিভো সম্পর্কে আরও জানুন" color={colors.primary} onPress={() => void showVideos(videos)} />
      ) : null}
      <Text style={type.body}>কিভো এর সকল সার্ভিস মানুষের হাতের নাগালে পৌঁছে দিতে আমরা একটি ব্যতিক্রমী এফিলিয়েট প্রোগ্রাম সাজিয়েছি।</Text>
      <Text style={type.body}>এই প্রোগ্রামে যুক্ত হয়ে সাধারণ গ্রাহকদের কাছে প্রতিটি সার্ভিস বিক্রি বা রেফার করে আপনি আয় করতে পারবেন।</Text>
      <Text style={type.title}>এখানে আপনি দুইভাবে অংশগ্রহণ করতে পারেন:</Text>
      <Text style={type.body}>{'১. এফিলিয়েট প্রোগ্রাম সাবস্ক্রিপশনের মাধ্যমে।\n২. এফিলিয়েট প্রোগ্রাম ট্রেনিং কোর্স গ্রহণের মাধ্যমে।'}</Text>
      <Text style={styles.hint}>ট্রেনিং কোর্স প্রয়োজন না হলে শুধুমাত্র এফিলিয়েট প্রোগ্রাম সাবস্ক্রিপশন করুন।</Text>
      <Button arrow caption="সাবস্ক্রিপশন সম্পর্কে আরও জানুন" color={colors.primary} onPress={() => openRoute('Activation')} />
      <Text style={styles.hint}>
        ট্রেনিং কোর্স এর প্রয়োজন হলে কোর্স পারচেজ করুন। (এখানে এফিলিয়েট প্রোগ্রাম সাবস্ক্রিপশন সম্পূর্ণ ফ্রি তেই পেয়ে যাবেন।
      </Text>
      <Button arrow caption=" ট্রেনিং কোর্স সম্পর্কে আরও জানুন" color={colors.primary} onPress={() => openRoute('CoursePurchase')} />
    </SheetPage>
  );
}

/**
 * The sheet closes itself through the `close` it is handed; the void type says that whoever opens
 * it gets no result back.
 */
const showVideos = (videos: AffiliateVideo[]) => present<void>(close => <Videos videos={videos} close={close} />);

/** Pictures, until one is tapped: one player at a time. */
function Videos({videos, close}: {videos: AffiliateVideo[]; close: () => void}) {
  // The id of the video that plays, undefined until the first tap. With 3 playing, a tap on 7
  // turns 3 back into a picture and mounts the player for 7. The list also gets it as extraData,
  // since `videos` stays the same array and wouldn't by itself tell the rows to draw again.
  const [playing, play] = useState<number>();
  return (
    <Sheet open title=" কিভো সম্পর্কে আরও জানুন" onClose={close}>
      <List
        data={videos}
        extraData={playing}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) =>
          item.id === playing ? (
            <VideoFrame url={`${settings.web}/shopapp/video.php?videoid=${encodeURIComponent(item.link)}`} />
          ) : (
            <VideoRow video={item} onPress={() => play(item.id)} />
          )
        }
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({hint: {...type.body, textAlign: 'center'}});
