/*
 * Draws a column of coloured boxes, each leading to one way of making products stand out. The
 * boxes are a fixed list, and the counts only add a number in the corner, so the column works
 * while they are missing. If a retry is passed, a message with it stands on top.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {cardTools} from '../core/money/cardTools';
import {openRoute} from '../core/routes/openRoute';
import type {Dashboard} from '../core/shop/vendor';
import {Message} from '../core/ui/Message';
import {os_styles} from '../core/ui/SharedStyles/shop';
import {toast} from '../core/ui/toast';
import {colors, font, radius, space} from '../core/ui/tokens';

/**
 * `name` is the React key and also the field looked up in the counts: the flash box shows
 * counts.flash.discount. A missing or zero number draws nothing.
 */
type Box = {name: 'flash' | 'tranding' | 'favorite' | 'live' | 'promotion'; title: string; text: string; open: () => unknown};

/**
 * The order decides the colours, which repeat after four: places 0 to 3 take cardTools 0 to 3, and
 * place 4 takes 0 again, as 4 % 4 is 0. Moving a box changes its colour.
 */
const boxes: Box[] = [
  {
    name: 'flash',
    title: 'ফ্ল্যাশ সেল',
    text: 'নির্দিষ্ট প্রোডাক্ট এর স্টক দ্রুত খালি করতে ফ্ল্যাশ সেল এ যুক্ত করুন',
    open: () => openRoute('KivoShopVendorFlash'),
  },
  {
    name: 'tranding',
    title: 'ট্রেন্ডিং প্রোডাক্ট',
    text: 'এই মুহূর্তের সবচেয়ে জনপ্রিয় প্রোডাক্ট গুলো ট্রেন্ডিং লিস্ট এ যুক্ত করুন',
    open: () => openRoute('KivoShopVendorTranding'),
  },
  {
    name: 'favorite',
    title: 'ফেভারিট লিস্ট',
    text: 'আপনার কোন কোন প্রোডাক্ট গ্রাহক এর ফেভারিট লিস্ট এ রয়েছে তা দেখুন',
    open: () => openRoute('KivoShopVendorFevorite'),
  },
  {
    name: 'live',
    title: 'ভিডিও শপিং',
    text: 'ফেসবুক লাইভ অথবা রেকর্ডেড লাইভ ভিডিও শেয়ার করে প্রোডাক্ট বিক্রয় করুন',
    open: () => openRoute('KivoShopVendorAllLive'),
  },
  {
    name: 'promotion',
    title: 'প্রমোশন',
    text: 'নির্দিষ্ট প্রোডাক্ট এর বিক্রয় বৃদ্ধি করতে কিভো  এর মাধ্যমে প্রমোশন করুন',
    // This one opens no screen and only shows a message, which is why `open` may return anything.
    open: () => toast.done('এই ফিচারটি প্রক্রিয়াধীন রয়েছে', {title: ''}),
  },
];

/** The places where products stand out, and how many do. They can be opened before that is known. */
export const PromotionBoxes = ({counts, retry}: {counts?: Dashboard; retry?: () => unknown}) => (
  <>
    {retry ? <Message text="প্রোডাক্ট এর হিসাব দেখানো যাচ্ছে না।" retry={retry} /> : null}
    {boxes.map(({name, title, text, open}, place) => (
      <Pressable key={name} role="button" onPress={() => void open()}>
        <LinearGradient colors={cardTools[place % 4].l1} start={{x: 0, y: 0}} end={{x: 1, y: 0}} style={styles.box}>
          <View style={os_styles.os_vendor_dash_colored_absolute} />
          <View style={styles.texts}>
            <Text style={os_styles.os_vendor_dash_colored_headText}>{title}</Text>
            <Text style={styles.text}>{text}</Text>
          </View>
          {counts?.[name]?.discount ? <Text style={styles.count}>{counts[name].discount}</Text> : null}
          <View style={os_styles.os_vendor_dash_colored_button}>
            <Text style={styles.button}>দেখুন</Text>
          </View>
        </LinearGradient>
      </Pressable>
    ))}
  </>
);

/**
 * In `box` the shared style is spread first, so that marginBottom and gap override what it brings.
 * `count` is positioned absolutely and takes no room among the texts.
 */
const styles = StyleSheet.create({
  box: {...os_styles.os_vendor_dash_colored_box, marginBottom: 0, gap: space.m},
  texts: {gap: space.xs},
  text: {fontSize: font.small, lineHeight: 20, color: colors.white},
  count: {
    position: 'absolute',
    top: space.m,
    right: space.m,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    fontSize: font.small,
    fontWeight: 'bold',
    color: colors.text,
    backgroundColor: colors.white,
  },
  button: {fontSize: font.small, fontWeight: 'bold', color: colors.text},
});
