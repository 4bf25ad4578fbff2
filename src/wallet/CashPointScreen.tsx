/*
 * Shows the active cash points with the withdrawal form beneath them, all in one list. The
 * transfer `toCashPoint` supplies both the page's title and what the form sends. The form is the
 * list's footer, so it scrolls with the rows and is there only while some cash point is known.
 */
import {StyleSheet, Text} from 'react-native';
import {dial} from '../core/device/links';
import {MoneyForm} from '../core/money/MoneyForm';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space, type} from '../core/ui/tokens';
import {askCashPoints, type CashPoint} from './requests';
import {toCashPoint} from './withdrawals';

/** Fast withdrawal through one of the cash points that pay out at this moment. */
export function CashPointScreen() {
  const list = usePagedList({key: ['cash points'], page: askCashPoints, rowsToGoOn: Infinity});
  // Which cash points are active changes with time, so the list is renewed when the user returns
  // to the page.
  useReturn(list.renew);
  // False while the rows are still undefined as well as when there are none; in both cases heading
  // and form stay away.
  const some = !!list.rows?.length;
  return (
    <Page title={toCashPoint.title} still>
      <PagedList
        list={list}
        row={cashPoint}
        empty="এই মূহুর্তে দ্রুত উত্তোলনের জন্য কোনো ক্যাশ পয়েন্ট সেবা সক্রিয় নেই। সরাসরি অফিসের মাধ্যমে উত্তোলন করুন।"
        ListHeaderComponent={some ? <Text style={[type.title, styles.head]}>এই মূহুর্তে সক্রিয় ক্যাশ পয়েন্ট সমুহ:</Text> : null}
        ListFooterComponent={
          some ? (
            <Card>
              <MoneyForm way={toCashPoint} />
            </Card>
          ) : null
        }
      />
    </Page>
  );
}

const cashPoint = ({shop_name, shop_number, number}: CashPoint) => (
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
