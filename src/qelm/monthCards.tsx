/*
 * Shows two cards for the month: how far the member's own purchases are, and how far their sales
 * are, with bonuses to take at the stars. The figures come in as props, and nothing is kept here.
 * Taking a bonus goes through a question, then `claimBonus`, then the caller's `reload`, which is
 * what brings fresh figures into the card.
 */
import {StyleSheet, Text, View} from 'react-native';
import {askAndSend} from '../core/ui/askAndSend';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {showRules} from '../core/ui/showRules';
import {toast} from '../core/ui/toast';
import {space, type} from '../core/ui/tokens';
import {claimBonus, inWidth, type Bonus, type Month, type Sales} from './bonuses';
import {ReachedMark, type ReachedTexts} from './ReachedMark';
import {FillBar, StarBar} from './StarBar';

const eligible: ReachedTexts = {
  yes: 'গত মাসে আপনার ব্যক্তিগত ক্রয়ের টার্গেট ২৫ পয়েন্ট পূর্ণ হওয়ায় আপনি এই মাসে সকল সেলস কমিশন পাচ্ছেন',
  no: 'গত মাসে আপনার ব্যক্তিগত ক্রয়ের টার্গেট ২৫ পয়েন্ট পূর্ণ না হওয়ায় আপনি এই মাসে কোনো সেলস কমিশন পাচ্ছেন না',
  tell: toast.warn,
};

/** What the member has to buy this month, and how far that is. Only the sales tell who gets commissions. */
export function Purchases({month: {month, renewal, width, renewalwidth, info}, sales}: {month: Month; sales?: Sales}) {
  // Without `info` the texts are undefined, so the buttons still open, with an empty title and no
  // rules.
  const {benefittitle, benefittext, benefittext2, target3title, target3text} = info ?? {};
  // A full bar names the target itself: with a `renewal` of 500 and a `renewalwidth` of '100%' it
  // says 500. Below that, the figure is read from `width`, while the bar's length still comes from
  // `renewalwidth`.
  const reached = renewalwidth === '100%' ? renewal : inWidth(width);
  return (
    <Card title="QELM পণ্য, যত বেশি ক্রয় তত বেশি সুবিধা">
      <Button
        small
        caption="বেশি বেশি QELM পণ্য ক্রয়ের সুবিধা সমূহ"
        onPress={() => void showRules(benefittitle ?? '', {rules: [benefittext, benefittext2].flatMap(text => text || [])})}
      />
      <View style={styles.row}>
        <Text style={[type.title, styles.fill]}>{`আপনার (${month}) ক্রয় এর টার্গেট : ${renewal} পয়েন্ট`}</Text>
        {sales ? <ReachedMark reached={sales.eligable} texts={eligible} /> : null}
      </View>
      <FillBar part={inWidth(renewalwidth) / 100}>{`${reached} পয়েন্ট পূর্ণ হয়েছে`}</FillBar>
      <Button small caption="সুবিধা সমূহ" onPress={() => void showRules(target3title ?? '', {rules: (target3text ?? []).slice(0, 4)})} />
    </Card>
  );
}

/** How the member's sales go this month, with a bonus at each star. */
export function SalesTarget({month, sales, reload}: {month?: Month; sales: Sales; reload: () => unknown}) {
  // The sales can be there before the month is, so `month` is optional: its name and the rules
  // button are then left out.
  const {count, countnumber, remainpoints, total, incentives} = sales;
  const {moretitle, moretext} = month?.info ?? {};
  const take = (bonus: Bonus) =>
    askAndSend({
      title: bonus.title,
      text: bonus.text,
      yes: 'বোনাস গ্রহণ করুন',
      no: '',
      // `finally` reloads after a failed claim too, since the server may have noted it although
      // its answer got lost. The reload isn't waited for, and the toast comes only if the claim
      // succeeded.
      send: async () => toast.done(await claimBonus(bonus).finally(() => void reload()), {hideAfter: 4000}),
    });
  // A missing or unreadable figure counts as 0. Otherwise 12.6 becomes 13, which is both the
  // number in the text and, as 13 / 100, the bar's part.
  const retail = Math.round(Number(remainpoints) || 0);
  return (
    <Card title="QELM পণ্য, মাসিক সেলস টার্গেট বোনাস">
      <Text style={type.title}>{`আপনার ${month ? `(${month.month}) ` : ''}বিক্রয় টার্গেট :`}</Text>
      <StarBar
        unit={30}
        reached={Number(count)}
        total={Number(total)}
        stars={(incentives ?? []).map(bonus => ({
          key: bonus.id,
          at: Number(bonus.count),
          caption: 'বোনাস নিন',
          // Each star hands over its own bonus, so the question shows that one's title and text.
          onPress: () => take(bonus),
        }))}>
        আপনার সরাসরি রেফারে <Text style={styles.bold}>{countnumber}</Text> পয়েন্ট বিক্রয় হয়েছে
      </StarBar>
      <FillBar part={retail / 100}>
        আপনার বর্তমান খুচরা বিক্রয় <Text style={styles.bold}>{`( ${retail} পয়েন্ট )`}</Text>
      </FillBar>
      {moretext ? (
        <Button small caption="সুবিধা সমূহ" onPress={() => void showRules(moretitle ?? '', {rules: moretext.slice(0, 7)})} />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  fill: {flex: 1},
  bold: {fontWeight: 'bold'},
});
