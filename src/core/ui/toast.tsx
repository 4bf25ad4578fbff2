import Ionicons from '@expo/vector-icons/Ionicons';
import {memo, useEffect, useReducer} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import Toast, {type ToastConfig as Layouts, type ToastShowParams} from 'react-native-toast-message';
import {wordsIn} from '../servers/servers';
import {Mishap} from './Mishap';
import {catchStrayTap, FirstTaps} from './StrayTaps';
import {colors, depth, font, radius, screenWidth, space} from './tokens';

type Look = {color: string; icon: 'checkmark' | 'close' | 'information'; iconSize: number; button: string};

const looks: Record<'success' | 'error' | 'info', Look> = {
  success: {color: colors.success, icon: 'checkmark', iconSize: 24, button: 'OK'},
  error: {color: colors.error, icon: 'close', iconSize: 24, button: 'CLOSE'},
  info: {color: colors.warning, icon: 'information', iconSize: 26, button: 'CLOSE'},
};

/** How far down a toast begins, how much of it shows at least, and how much of the screen a keyboard takes. */
const DOWN = 200,
  LEAST = 200,
  KEYBOARD = 300;
/** Room for the badge on its upper edge. */
const EDGE = 36;

/** A small phone has it begin higher: its button has to be on the screen, and its words above the keyboard. */
const placeOn = (height: number) => {
  const room = height - space.xxl;
  const marginTop = Math.max(EDGE, Math.min(DOWN, room - KEYBOARD - LEAST));
  return {marginTop, maxHeight: room - marginTop - space.m};
};

/** Only a tap on it is followed by one on what lies below. It also goes by itself, while somebody taps elsewhere. */
const dismiss = () => {
  catchStrayTap();
  Toast.hide();
};

// A hidden toast is still drawn, beyond the screen's edge; nobody should hear of it there.
const Card = ({look, title, text, shown}: {look: Look; title?: string; text?: string; shown: boolean}) => (
  <View style={[styles.card, placeOn(useWindowDimensions().height)]} role="alert" aria-hidden={!shown}>
    <View style={[styles.badge, {backgroundColor: look.color}]}>
      <Ionicons name={look.icon} size={look.iconSize} color={colors.white} />
    </View>
    <Text style={[styles.title, {color: look.color}]}>{title}</Text>
    {/* A swipe sends the toast away; one over its words scrolls them. */}
    <View onStartShouldSetResponder={() => true} onResponderTerminationRequest={() => false} style={styles.words}>
      <ScrollView>
        <Text style={styles.text}>{text}</Text>
      </ScrollView>
    </View>
    <Pressable role="button" onPress={dismiss} style={[styles.button, {backgroundColor: look.color}]}>
      <Text style={styles.caption}>{look.button}</Text>
    </Pressable>
    {shown ? <FirstTaps /> : null}
  </View>
);

export const ToastConfig: Layouts = Object.fromEntries(
  Object.entries(looks).map(([type, look]) => [
    type,
    ({text1, text2, isVisible}) => (
      <Mishap key={`${text1} ${text2}`} instead={null}>
        <Card look={look} title={text1} text={text2} shown={isVisible} />
      </Mishap>
    ),
  ]),
);

let shown: ToastShowParams | undefined;
/** Draws each host anew, the one in front last. */
const hosts: (() => void)[] = [];

/** Draws the toasts. Stands once beside the navigation, and in every sheet, which would cover that one. */
export const ToastHost = memo(function ToastHost() {
  const [times, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    hosts.push(draw);
    return () => void hosts.splice(hosts.indexOf(draw), 1);
  }, []);
  // The library shows a toast in the host that was drawn last. One below a sheet is drawn, too, when its own toast goes.
  useEffect(() => {
    const front = hosts.at(-1);
    if (front !== draw) front?.();
  }, [times]);
  // A sheet that closes hands its toast on to what is below.
  useEffect(
    () => () => {
      const left = shown;
      shown = undefined;
      if (left) Toast.show(left);
    },
    [],
  );
  const hide = () => {
    shown = undefined;
    draw();
  };
  return <Toast config={ToastConfig} topOffset={space.xxl} onShow={params => (shown = params)} onHide={hide} />;
});

type Options = {
  title?: string;
  /** How long it stays, in ms; without it a failure hides by itself and the others wait for the tap on their button. */
  hideAfter?: number;
};

const show =
  (type: keyof typeof looks, usual: string) =>
  (text: string | undefined, {title = usual, hideAfter}: Options = {}) =>
    Toast.show({
      type,
      text1: wordsIn(title) ?? usual,
      text2: wordsIn(text),
      autoHide: hideAfter === undefined ? type === 'error' : hideAfter < Infinity,
      visibilityTime: hideAfter ?? 4000,
    });

/** Tells how an action ended: wrong input or a refusal, a failure, success. */
export const toast = {
  warn: show('info', 'Warning'),
  fail: show('error', 'Error'),
  done: show('success', 'Successfull'),
  hide: () => Toast.hide(),
};

const styles = StyleSheet.create({
  card: {
    width: screenWidth * 0.8,
    minHeight: LEAST,
    paddingHorizontal: space.s,
    paddingBottom: space.m,
    alignItems: 'center',
    gap: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.floating,
  },
  badge: {
    width: 60,
    height: 60,
    marginTop: -30,
    marginBottom: space.s,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 5,
    borderRadius: 30,
    borderColor: colors.white,
  },
  title: {
    width: '100%',
    paddingBottom: space.s,
    textAlign: 'center',
    fontSize: 24,
    fontWeight: '700',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  words: {flexGrow: 1, flexShrink: 1},
  text: {textAlign: 'center', fontSize: font.title, fontWeight: '600', color: colors.text},
  button: {width: '95%', minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 7},
  caption: {fontSize: font.title, fontWeight: 'bold', color: colors.white},
});
