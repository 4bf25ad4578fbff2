/*
 * Shows the picture that proves a payment, either at once over the whole screen or in a sheet that
 * tells the member what to check and press next. Both ways get the address from one helper, and
 * both end quietly when there is none.
 */
import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import type {Row} from '../core/servers/lists';
import {fileAddress} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {Picture} from '../core/ui/Picture';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {showPictures} from '../core/ui/showPictures';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';

/** The picture by which somebody has proved a payment. */
function pictureOf({image}: Row) {
  // The warning is given here, so the callers need only stop on undefined. The folder below is the
  // one to which the deposit and transfer forms send their slips.
  if (!image) toast.warn('এই পেমেন্টের কোনো ছবি নেই।', {hideAfter: 4000});
  return image ? fileAddress('bKashNagad', image) : undefined;
}

/** Shows the picture over the whole screen. */
export async function seeProof(request: Row) {
  const picture = pictureOf(request);
  if (picture) await showPictures([picture]);
}

/** Shows it with what the member is to do next. */
export async function showProof(request: Row) {
  const picture = pictureOf(request);
  if (!picture) return;
  // The close button and OK both call the same `close`; neither answers the request, which the
  // text leaves to other buttons.
  await present<void>(close => (
    <Sheet open centred badge="information" title="পেমেন্ট প্রুফ দেখুন" onClose={close}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={type.body}>
          আপনার ক্যাশকৃত ব্যালেন্সটি ঠিকমত পাঠিয়েছে কিনা তা যাচাই করে দেখুন। যদি ঠিকমত পাঠিয়ে থাকে তাহলে পেয়েছি বাটনে ক্লিক করুন। আর না পেয়ে থাকলে
          পাইনি বাটনে ক্লিক করুন।
        </Text>
        <Pressable role="button" aria-label="ছবি বড় করুন" onPress={() => void showPictures([picture])}>
          <Picture uri={picture} style={styles.picture} />
        </Pressable>
        <Text style={type.body}>ধন্যবাদ।।</Text>
      </ScrollView>
      <Button caption="OK" onPress={close} />
    </Sheet>
  ));
}

const styles = StyleSheet.create({
  content: {gap: space.m},
  picture: {height: 200, borderRadius: radius.m, backgroundColor: colors.blank},
});
