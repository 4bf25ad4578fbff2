import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../ui/Button';
import {clockTime} from '../ui/days';
import {DetailRows} from '../ui/DetailRows';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {colors, space, type} from '../ui/tokens';
import {showAmount} from './amounts';

type Props = {amount: string | number; kind: string; trxId?: string | number};

/** The receipt of a withdrawal that the server has taken; done when it's closed. */
export const showReceipt = (receipt: Props) => {
  const at = clockTime(new Date());
  return present<void>(close => (
    <Sheet open centred onClose={close}>
      <View style={styles.head}>
        <Ionicons name="checkmark-circle" size={72} color={colors.success} />
        <Text role="heading" style={[type.title, styles.title]}>আপনার উইথড্র রিকুয়েস্ট টি সফল হয়েছে।</Text>
      </View>
      <DetailRows
        rows={[
          ['উইথড্র এর পরিমাণ', showAmount(receipt.amount)],
          ...(receipt.trxId ? [['ট্রান্জেকশন আইডি', receipt.trxId] as const] : []),
          ['উইথড্র এর ধরণ', receipt.kind],
          ['তারিখ এবং সময়', at],
        ]}
      />
      <Button caption="ঠিক আছে" onPress={close} />
    </Sheet>
  ));
};

const styles = StyleSheet.create({
  head: {alignItems: 'center', gap: space.m},
  title: {textAlign: 'center'},
});
