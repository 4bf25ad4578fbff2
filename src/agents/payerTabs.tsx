/*
 * Builds the screens of two kinds of agents from the entries in `payers`. For each kind there is a
 * desk, where members' withdrawals wait, are paid and are looked up, and a pair of tabs where
 * agents withdraw money themselves. Both builders run once, while the module loads, and return
 * components for the routes.
 */
import {StyleSheet, Text, View} from 'react-native';
import {askFlags} from '../core/member/agentFlags';
import {Granted} from '../core/member/Granted';
import {MoneyForm} from '../core/money/MoneyForm';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {IconBanner} from '../core/ui/IconBanner';
import {Page} from '../core/ui/Page';
import {RouteTabs} from '../core/ui/RouteTabs';
import {space, type} from '../core/ui/tokens';
import {DeskList} from './DeskList';
import {DeskBalance} from './heads';
import {payers} from './payers';
import {desk} from './tabs';

type Payer = (typeof payers)[keyof typeof payers];

/** What the agent holds, above the requests that wait. */
const Head = ({kind}: Payer) => (
  <View style={styles.head}>
    <IconBanner icon="cash" title={kind.name} />
    <DeskBalance label="উত্তোলনযোগ্য ব্যালেন্স" pocket={kind.pocket}>
      <Button caption="ক্যাশ করুন" onPress={() => openRoute(kind.withdrawals)} />
    </DeskBalance>
  </View>
);

/** The members' withdrawals, for agents alone: they show other people's bank accounts. */
const payerDesk = (payer: Payer) => {
  // `desk` is called out here, not in the component: in there, each render would make a new
  // component type, and React would mount the tabs anew and lose their state.
  const {kind, waiting, taken, served} = payer;
  const Desk = desk(
    () => <DeskList list={waiting} head={<Head {...payer} />} />,
    () => <DeskList list={taken} />,
    () => <DeskList list={served} />,
  );
  // The desk is passed as a function, so its lists aren't created before `Granted` calls it. The
  // flag to look for comes from the payer's kind.
  return function PayerDesk() {
    return (
      <Granted title={kind.name} of="role flags" ask={({id}) => askFlags(id)} judge={flags => flags.includes(kind.flag)}>
        {() => <Desk />}
      </Granted>
    );
  };
};
export const CpAgentDashboardTab = payerDesk(payers.cashPoint);
export const DriveAgentDashboardTab = payerDesk(payers.drive);

/** What agents withdraw themselves. With `barred` the route has a bar with an arrow of its own. */
const ownWithdrawals = ({withdrawal, own}: Payer, barred = false) => {
  const tabs = {
    Request: {
      title: 'Request',
      // With a bar, the page gets no title and the form's title becomes a heading inside it
      // instead.
      draw: () => (
        <Page title={barred ? undefined : withdrawal.title}>
          {barred ? (
            <Text role="heading" style={type.title}>
              {withdrawal.title}
            </Text>
          ) : null}
          <Card>
            <MoneyForm way={withdrawal} />
          </Card>
        </Page>
      ),
    },
    History: {title: 'History', draw: () => <DeskList barred={barred} list={own} />},
  };
  return function OwnWithdrawals() {
    return <RouteTabs backToFirst tabs={tabs} />;
  };
};
export const CpAgentWithdrawTab = ownWithdrawals(payers.cashPoint, true);
export const DriveAgentWithdrawTab = ownWithdrawals(payers.drive);

const styles = StyleSheet.create({head: {gap: space.m}});
