/*
 * Draws a sticker with the outlet's name, number and QR code, and saves it as a picture to print.
 * What is seen on the screen is the very view that gets captured, so a change to its styles
 * changes the print as well. It is laid out at the small SHEET size and enlarged to PRINT on
 * saving. Both sizes have nearly the same proportions, 2480 / 300 and 3508 / 424 being about 8.27,
 * so nothing is visibly stretched.
 */
import {useRef} from 'react';
import {StyleSheet, Text, View, type TextProps} from 'react-native';
import {FileDownload} from '../core/device/saveFile';
import type {Outlet} from '../core/places/outlets';
import {Button} from '../core/ui/Button';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {QrCode} from './QrCode';

/** A sheet of A4 in points, and at 300 dots to the inch. */
const [SHEET, PRINT] = [
  {width: 300, height: 424},
  {width: 2480, height: 3508},
];

/** What is printed has its own size, however large the letters on the owner's phone are. */
const Print = (text: TextProps) => <Text allowFontScaling={false} {...text} />;

/** A sticker for the outlet's door, by which customers report what they buy there. */
export function OutletFestoon({shopinfo: {shopName, shopNumber, discount}}: {shopinfo: Outlet}) {
  // Points at the sticker alone, which keeps the page's title, button and hint out of the picture.
  const sticker = useRef<View>(null);
  const [save, saving] = useAction(async () => {
    // The capture library is imported on a press, so that merely opening the page doesn't need it.
    const {captureRef} = await import('react-native-view-shot');
    await FileDownload(await captureRef(sticker, {format: 'png', quality: 1, ...PRINT}), 'স্টিকার ডাউনলোড হয়েছে');
  });
  // Without collapsable set to false, Android may leave the sticker's view out of the native tree,
  // and there would be nothing to capture. An outlet without a number gets neither a QR code nor
  // boxes for digits.
  return (
    <Page title="আউটলেট ফেস্টুন" style={styles.page}>
      <View ref={sticker} collapsable={false} style={styles.sticker}>
        <View style={styles.cap} />
        <Image source={require('../../assets/logo.png')} resizeMode="contain" style={styles.logo} />
        <Print style={styles.kind}>লোকাল আউটলেট</Print>
        <Print style={type.quiet}>{`(কেনাকাটা করলেই ${discount ?? '–'}% ক্যাশব্যাক)`}</Print>
        {/* In a view of its own a browser draws it above the cap, too. */}
        <View>{shopNumber ? <QrCode text={shopNumber} side={80} /> : null}</View>
        <Print style={type.quiet}>(QR কোড স্ক্যান করুন)</Print>
        <Print numberOfLines={1} style={styles.name}>
          {shopName}
        </Print>
        <Print style={styles.label}>আউটলেট নম্বর</Print>
        <View style={styles.digits}>
          {[...String(shopNumber ?? '')].map((digit, place) => (
            <Print key={place} style={styles.digit}>
              {digit}
            </Print>
          ))}
        </View>
      </View>
      <Button caption="ডাউনলোড করুন" busy={saving} onPress={save} />
      <Text style={[type.body, styles.hint]}>এই স্টিকার টি প্রিন্ট করে আপনার আউটলেটে লাগিয়ে দিন</Text>
    </Page>
  );
}

/**
 * The cap is a circle of 550 that begins 260 above the sheet, so its lower edge lies at 290 of
 * 424, and the hidden overflow cuts off the rest. The digits may shrink: eleven of them at 28 need
 * 308, more than the 282 that 94% of the sheet allows.
 */
const styles = StyleSheet.create({
  page: {alignItems: 'center'},
  sticker: {
    ...SHEET,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingBottom: space.xl,
    overflow: 'hidden',
    backgroundColor: colors.primary,
  },
  cap: {position: 'absolute', top: -260, left: -100, width: 550, height: 550, borderRadius: 275, backgroundColor: colors.white},
  logo: {width: 80, height: 80},
  kind: {fontSize: font.large, color: colors.accent},
  name: {maxWidth: '90%', marginTop: space.l, fontSize: font.large, color: colors.white},
  label: {fontSize: font.title, color: colors.white},
  digits: {maxWidth: '94%', flexDirection: 'row', gap: space.xs},
  digit: {
    flexShrink: 1,
    width: 28,
    textAlign: 'center',
    borderRadius: radius.s,
    fontSize: font.large,
    color: colors.text,
    backgroundColor: colors.white,
  },
  hint: {textAlign: 'center'},
});
