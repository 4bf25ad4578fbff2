/*
 * Loads the tutorial of one screen and offers it in a small tab, which opens a sheet with the
 * video. Two ways lead to that sheet: an effect opens it unasked once the answer is there and the
 * screen is in view, and a press on the tab's label opens it and loads again. Both work on the
 * same `open` state. The name of the tutorial that last opened unasked is kept in the phone's
 * storage, which all screens share, so one tutorial doesn't pop up twice in a row.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {settings} from '../../settings';
import {parse, plain} from '../device/store';
import {useLoad} from '../servers/queries';
import {main, succeeded, type MainApiAnswer} from '../servers/servers';
import {longTime} from '../ui/days';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, font, radius, space, type} from '../ui/tokens';
import {failureText} from '../ui/useAction';
import {VideoFrame} from '../ui/VideoFrame';

export type TutorialKey =
  | 'mobileRechargeTutorials'
  | 'driveOfferTutorials'
  | 'resellerUserTutorials'
  | 'outletUserTutorials'
  | 'outletVendorTutorials'
  | 'bkashNagadUserTutorials'
  | 'bkashNagadAgentTutorials'
  | 'voucherTutorials'
  | 'businessTutorials'
  | 'businessOpenTutorials'
  | 'signInsignOutTutorial';

type Tutorial = {title?: string; date?: string; link?: string};

/** Where the phone keeps which tutorial opened by itself last. */
const OPENED = 'tutorialPopupLoad';

/**
 * A tab at the screen's right edge that shows the screen's tutorial. It opens by itself when another screen's was the
 * last to do so, and stays away when there's none. Stands once in a screen, after its content.
 */
export function TutorialCommonScreen({data: name}: {data: TutorialKey}) {
  // The name is part of the query's key, so each tutorial has an answer of its own. It's also the
  // one field of the request, with 0 as its value.
  const {data: answer, busy, reload} = useLoad(['tutorial', name], () => main<MainApiAnswer & {data?: Tutorial}>('tutorial', {[name]: 0}));
  const [wide, setWide] = useState(true);
  const [open, setOpen] = useState(false);
  // Set once the effect has made its decision, so that coming back into view doesn't open the
  // sheet again while this component stays mounted. As a ref it causes no drawing.
  const asked = useRef(false);
  const there = succeeded(answer);
  // A screen can stay mounted beneath another one. Without this check its popup would open over a
  // screen that it doesn't belong to.
  const inView = useIsFocused();

  useEffect(() => {
    if (busy || !there || !inView || asked.current) return;
    // Set before the storage is read: the read takes time, and an effect that ran again meanwhile
    // would start a second one.
    asked.current = true;
    setWide(false);
    // With "businessTutorials" stored, "voucherTutorials" opens and takes its place; at the next
    // mount it finds its own name and stays shut. A missing or broken entry parses to null, which
    // matches no name, so the tutorial opens.
    void plain.get(OPENED).then(last => {
      if (parse(last) === name) return;
      setOpen(true);
      void plain.set(OPENED, JSON.stringify(name));
    });
  }, [busy, there, inView, name]);

  // Opens first and asks afterwards, so the press shows at once. If no data comes, the sheet is
  // closed again and a toast tells why. What the effect has stored isn't touched here, so a
  // tutorial opened by hand doesn't count as the last one.
  const show = async () => {
    setOpen(true);
    setWide(false);
    const {data, error} = await reload();
    if (data) return;
    setOpen(false);
    toast.fail(failureText(error));
  };

  // A load that nobody asked for goes on unseen; the spinner is only for a person who has pressed
  // and is waiting.
  if (busy) return open ? <ActivityIndicator color={colors.accent} style={styles.tab} /> : null;
  // Only an answer whose success is 0 takes the tab away. After a failed load there's no answer,
  // Number(undefined) is NaN, and the tab stays so that a press can ask again.
  return (
    <>
      {Number(answer?.success) === 0 ? null : (
        <View style={[styles.tab, styles.strip]}>
          <Pressable
            role="button"
            aria-label="টিউটোরিয়াল"
            aria-expanded={wide}
            onPress={() => setWide(!wide)}
            style={[styles.button, !wide && styles.narrow]}>
            <Ionicons name={wide ? 'remove' : 'add'} size={24} color={colors.white} />
          </Pressable>
          {wide ? (
            <Pressable role="button" onPress={show} style={styles.button}>
              <Text style={styles.label}>টিউটোরিয়াল</Text>
            </Pressable>
          ) : null}
        </View>
      )}
      {open ? <TutorialModal data={answer?.data ?? {}} onSubmitMessage={setOpen} /> : null}
    </>
  );
}

/** The tutorial itself: its title, its date and the video. */
export const TutorialModal = ({data: {title, date, link}, onSubmitMessage}: {data: Tutorial; onSubmitMessage: (open: false) => void}) => (
  <Sheet open centred badge="play" onClose={() => onSubmitMessage(false)}>
    <ScrollView contentContainerStyle={styles.content}>
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <Text style={[type.quiet, styles.centred]}>{longTime(date ?? new Date())}</Text>
      {link ? (
        <VideoFrame url={settings.videoEmbed + encodeURIComponent(link)} style={styles.video} />
      ) : (
        <Text style={[type.body, styles.centred]}>ভিডিওটি পাওয়া যায়নি।</Text>
      )}
    </ScrollView>
  </Sheet>
);

/**
 * `tab` holds only the position, so that the spinner and the strip stand in the same corner.
 * `narrow` follows `button` in the style list and overrides its width alone: the folded tab is 28
 * wide and still 44 high.
 */
const styles = StyleSheet.create({
  tab: {position: 'absolute', right: 0, bottom: 150},
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopLeftRadius: radius.m,
    borderBottomLeftRadius: radius.m,
    backgroundColor: colors.accent,
  },
  button: {minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  // It lies on the page's margin then, and on none of its buttons.
  narrow: {minWidth: 28},
  label: {paddingRight: space.l, fontSize: font.body, fontWeight: '600', color: colors.white},
  content: {gap: space.s},
  title: {textAlign: 'center', fontSize: font.large, lineHeight: 32, fontWeight: 'bold', color: colors.primary},
  centred: {textAlign: 'center'},
  video: {aspectRatio: 290 / 380},
});
