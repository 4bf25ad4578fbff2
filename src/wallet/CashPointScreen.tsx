import {StyleSheet, Text} from 'react-native';
import {dial} from '../core/device/links';
import {useLoad, useReturn} from '../core/queries';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {MoneyForm} from '../core/ui/MoneyForm';
import {Page} from '../core/ui/Page';
import {space, type} from '../core/ui/tokens';
import {askCashPoints, type CashPoint} from './requests';
import {toCashPoint} from './withdrawals';

/** Fast withdrawal through one of the cash points that pay out at this moment. */
export function CashPointScreen() {
  const {data, busy, failed, reload} = useLoad(['cash points'], askCashPoints);
  useReturn(reload);
  const nobody = 'এই মূহুর্তে দ্রুত উত্তোলনের জন্য কোনো ক্যাশ পয়েন্ট সেবা সক্রিয় নেই। সরাসরি অফিসের মাধ্যমে উত্তোলন করুন।';
  const nothing = () => {
    if (data) return <Message text={nobody} />;
    return failed ? <Message text="ক্যাশ পয়েন্টের তালিকা আনা যায়নি।" retry={reload} /> : null;
  };
  return (
    <Page title={toCashPoint.title} still>
      <List
        data={data ?? []}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) => <Point point={item} />}
        refreshing={busy}
        onRefresh={reload}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={data?.length ? <Text style={[type.title, styles.head]}>এই মূহুর্তে সক্রিয় ক্যাশ পয়েন্ট সমুহ:</Text> : null}
        ListEmptyComponent={nothing()}
        ListFooterComponent={
          data?.length ? (
            <Card>
              <MoneyForm way={toCashPoint} />
            </Card>
          ) : null
        }
      />
    </Page>
  );
}

const Point = ({point: {shop_name, shop_number, number}}: {point: CashPoint}) => (
  <Card style={styles.point}>
    <DetailRows
      rows={[
        ['ক্যাশ পয়েন্টের নাম:', shop_name],
        ['ক্যাশ পয়েন্ট নাম্বার:', shop_number],
        ['মোবাইল নাম্বার:', number, {onPress: () => dial(String(number))}],
      ]}
    />
  </Card>
);

const styles = StyleSheet.create({head: {paddingVertical: space.s}, point: {paddingVertical: space.s}});
