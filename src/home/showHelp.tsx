/*
 * Puts up a sheet with one row that opens the support center and, below it, a notice loaded from
 * the servers. The two don't depend on each other: the row can be tapped while the notice is still
 * loading, and a missing notice only means that less is shown. `present` hands in `close`, which
 * both the sheet itself and the finished action use to take the sheet away.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {SupportCenter} from '../core/messages/support';
import {useLoad} from '../core/servers/queries';
import {MenuRow} from '../core/ui/MenuRow';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {SupportCustomNotice} from './requests';

/** Shows the way to the support center, and what it has to say. */
export const showHelp = () => present<void>(close => <Help close={close} />);

function Help({close}: {close: () => void}) {
  // Undefined, null and an empty text all leave out the whole box below, so its border never
  // stands around nothing.
  const {data: notice} = useLoad(['supportNotice'], SupportCustomNotice);
  // `close` is reached only once `SupportCenter` has resolved. If that rejects, the sheet stays,
  // and the row with it.
  const [go, busy] = useAction(async () => {
    await SupportCenter();
    close();
  });
  return (
    <Sheet open onClose={close} title="কিভো সাপোর্ট সেন্টার">
      <View style={styles.head}>
        <Text style={[type.title, styles.text]}>যেকোনো প্রয়োজনে কিভো সাপোর্ট সেন্টার আপনার পাশে</Text>
        <Ionicons name="headset" size={56} color={colors.accent} />
      </View>
      <MenuRow icon="chatbubbles" title="সাপোর্টের জন্য এখানে ক্লিক করুন" busy={busy} onPress={go} />
      {notice ? (
        <ScrollView style={styles.notice}>
          <Text style={[type.body, {color: colors.primary}]}>{notice}</Text>
        </ScrollView>
      ) : null}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: colors.line},
  text: {flex: 1, lineHeight: 24},
  notice: {flexGrow: 0, padding: space.m, borderWidth: 1, borderRadius: radius.m, borderColor: colors.border},
});
