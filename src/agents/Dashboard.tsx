/*
 * Draws two pages from the same banner and wallet tiles. The dashboard shows the balance with
 * buttons to withdraw and deposit, passes Wallets a handler for each wallet, and puts the
 * tutorials after the page. The other page renders Wallets without handlers, which turns the same
 * tiles into mere pictures.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {Mark} from '../core/money/Mark';
import {openRoute} from '../core/routes/openRoute';
import {Banner} from '../core/ui/Banner';
import {Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {space, type} from '../core/ui/tokens';
import {walletMark} from './desks';
import {banner, DeskBalance} from './heads';

/** The front door of the desk: what the member can cash out, and where. */
export const BkashNagadAgentDashboard = () => (
  <>
    <Page title="বিকাশ/নগদ এজেন্ট ড্যাশবোর্ড">
      <Banner picture={banner} height={170} label="বিকাশ/নগদ এজেন্ট ড্যাশবোর্ড" />
      <DeskBalance label="ব্যবহারযোগ্য ব্যালেন্স">
        <Buttons
          row={[
            {caption: 'ক্যাশ করুন', onPress: () => openRoute('UserWithdrawTab')},
            {caption: 'ব্যালেন্স নিন', onPress: () => openRoute('AgentDepositTab')},
          ]}
        />
      </DeskBalance>
      <Text role="heading" style={type.title}>
        বিকাশ/নগদে ক্যাশইন রিকুয়েষ্ট দিন
      </Text>
      <Wallets open={{bKash: () => openRoute('BkashAgentRequest'), Nagad: () => openRoute('NagadAgentRequest')}} />
      <MenuRow icon="speedometer-outline" title="পারসোনাল বিকাশ/নগদ থেকে টাকা ক্যাশ করুন" to="UserDashboardTab" />
    </Page>
    <TutorialCommonScreen data="bkashNagadAgentTutorials" />
  </>
);

/** Shows the wallets. Nothing stands behind them yet. */
export const BkashNagad = () => (
  <Page title="bKash Nagad Transection">
    <Banner picture={banner} height={170} label="bKash Nagad Transection" />
    <Wallets />
  </Page>
);

/**
 * With open, each tile is a button that calls the handler of its own wallet. Without it the role
 * is left out and the press disabled, so no tile is announced as a button that does nothing. The
 * names in the array serve as key, as caption and as index into both walletMark and open, so they
 * have to be spelt alike in all of them.
 */
const Wallets = ({open}: {open?: Record<'bKash' | 'Nagad', () => void>}) => (
  <View style={styles.wallets}>
    {(['bKash', 'Nagad'] as const).map(wallet => (
      <Pressable key={wallet} role={open && 'button'} disabled={!open} onPress={open?.[wallet]} style={styles.wallet}>
        <Card style={styles.tile}>
          <Mark of={walletMark[wallet]} size={60} />
          <Text style={type.title}>{wallet}</Text>
        </Card>
      </Pressable>
    ))}
  </View>
);

/**
 * flex: 1 on each tile splits the row's width evenly, whatever the length of the names.
 */
const styles = StyleSheet.create({
  wallets: {flexDirection: 'row', gap: space.m},
  wallet: {flex: 1},
  tile: {alignItems: 'center'},
});
