import {Image, StyleSheet, Text, View} from 'react-native';
import {ASSOCIATE, useUser} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {showRules} from '../core/ui/showRules';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {toast} from '../core/ui/toast';
import {radius, space, type} from '../core/ui/tokens';
import {askMonth, askSales, claimBonus, inWidth, type Bonus, type Month, type Sales} from './bonuses';
import {ReachedMark, type ReachedTexts} from './ReachedMark';
import {FillBar, StarBar} from './StarBar';

const to = (name: PlainRoute) => () => openRoute(name);
const tiles: Tile[] = [
  {title: 'ইনকাম প্ল্যান', icon: 'receipt-outline', look: 'rose', press: to('QelmIncomePlan')},
  {title: 'আমার অর্ডার', icon: 'cube', look: 'amber', press: to('QelmMyOrders')},
  {title: 'উপার্জনের হিস্ট্রি', icon: 'cash-outline', look: 'blue', press: to('QelmEarningHistory')},
  {title: 'ইন্সেন্টিভ হিস্ট্রি', icon: 'gift-outline', look: 'violet', press: to('IncentiveDashboard')},
  {title: 'ট্রান্সেকশন হিস্ট্রি', icon: 'swap-horizontal', look: 'sky', press: to('QelmTransectionHistory')},
];

const shop = () => openRoute('QelmVendorsProduct', {vendorid: 1});

/** The way to the company's own goods. Associates also see what the month asks of them, and which bonuses they can take. */
export function QelmHome() {
  const user = useUser();
  const earns = Number(user?.status) === ASSOCIATE;
  const month = useLoad(['qelmMonth', user?.id], () => askMonth(user!.id), {enabled: earns});
  const sales = useLoad(['qelmSales', user?.id], askSales, {enabled: earns});
  const loads = [month, sales];
  const reload = () => Promise.all(loads.map(load => load.reload()));
  const known = month.data && sales.data;
  const standing = () => {
    if (!known) return loads.some(({busy}) => busy) ? <Loader width={330} height={300} /> : <Message text="আপনার টার্গেট ও বোনাস দেখানো যাচ্ছে না।" retry={reload} />;
    return month.data!.month ? (
      <>
        <Purchases month={month.data!} sales={sales.data!} />
        <SalesTarget month={month.data!} sales={sales.data!} reload={reload} />
      </>
    ) : null;
  };
  return (
    <Page refresh={earns ? {busy: !!known && loads.some(({busy}) => busy), reload} : undefined}>
      <Card>
        <View style={styles.banner}>
          <Image source={require('../../assets/home/qelm.webp')} style={styles.picture} />
        </View>
        <View style={styles.row}>
          <Text role="heading" style={[type.heading, styles.fill]}>কেল্ম প্রোডাক্ট সমূহ</Text>
          <Button caption="অর্ডার করুন" onPress={shop} />
        </View>
      </Card>
      {earns ? <Tiles small tiles={tiles} /> : null}
      {earns ? standing() : null}
    </Page>
  );
}

const eligible: ReachedTexts = {
  yes: 'গত মাসে আপনার ব্যক্তিগত ক্রয়ের টার্গেট ২৫ পয়েন্ট পূর্ণ হওয়ায় আপনি এই মাসে সকল সেলস কমিশন পাচ্ছেন',
  no: 'গত মাসে আপনার ব্যক্তিগত ক্রয়ের টার্গেট ২৫ পয়েন্ট পূর্ণ না হওয়ায় আপনি এই মাসে কোনো সেলস কমিশন পাচ্ছেন না',
  tell: toast.warn,
};

function Purchases({month: {month, renewal, width, renewalwidth, info = {}}, sales: {eligable}}: {month: Month; sales: Sales}) {
  const {benefittitle = '', benefittext, benefittext2, target3title = '', target3text = []} = info;
  const reached = renewalwidth === '100%' ? renewal : inWidth(width);
  return (
    <Card title="QELM পণ্য, যত বেশি ক্রয় তত বেশি সুবিধা">
      <Button small caption="বেশি বেশি QELM পণ্য ক্রয়ের সুবিধা সমূহ" onPress={() => void showRules(benefittitle, {rules: [benefittext, benefittext2].flatMap(text => text || [])})} />
      <View style={styles.row}>
        <Text style={[type.title, styles.fill]}>{`আপনার (${month}) ক্রয় এর টার্গেট : ${renewal} পয়েন্ট`}</Text>
        <ReachedMark reached={eligable} texts={eligible} />
      </View>
      <FillBar part={inWidth(renewalwidth) / 100}>{`${reached} পয়েন্ট পূর্ণ হয়েছে`}</FillBar>
      <Button small caption="সুবিধা সমূহ" onPress={() => void showRules(target3title, {rules: target3text.slice(0, 4)})} />
    </Card>
  );
}

function SalesTarget({month: {month, info = {}}, sales: {count, countnumber, remainpoints, total, incentives = []}, reload}: {month: Month; sales: Sales; reload: () => unknown}) {
  const {moretitle = '', moretext = []} = info;
  const take = async (bonus: Bonus) => {
    const ending = await askAndSend({title: bonus.title, text: bonus.text, yes: 'বোনাস গ্রহণ করুন', no: '', send: async () => toast.done(await claimBonus(bonus), {hideAfter: 4000})});
    if (ending === 'done' || ending === 'unknown') void reload();
  };
  const retail = Math.round(Number(remainpoints) || 0);
  return (
    <Card title="QELM পণ্য, মাসিক সেলস টার্গেট বোনাস">
      <Text style={type.title}>{`আপনার (${month}) বিক্রয় টার্গেট :`}</Text>
      <StarBar
        unit={30}
        reached={Number(count)}
        total={Number(total)}
        stars={incentives.map(bonus => ({key: bonus.id, at: Number(bonus.count), caption: 'বোনাস নিন', onPress: () => take(bonus)}))}>
        আপনার সরাসরি রেফারে <Text style={styles.bold}>{countnumber}</Text>  পয়েন্ট বিক্রয় হয়েছে
      </StarBar>
      <FillBar part={retail / 100}>
        আপনার বর্তমান খুচরা বিক্রয় <Text style={styles.bold}>{`( ${retail} পয়েন্ট )`}</Text>
      </FillBar>
      <Button small caption="সুবিধা সমূহ" onPress={() => void showRules(moretitle, {rules: moretext.slice(0, 7)})} />
    </Card>
  );
}

const styles = StyleSheet.create({
  banner: {aspectRatio: 3.9, borderRadius: radius.s, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  fill: {flex: 1},
  bold: {fontWeight: 'bold'},
});
