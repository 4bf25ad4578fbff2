/*
 * Puts together the four desks on which members trade with each other, each with tabs for what
 * waits, what is under way and what has ended. `desk` turns three drawing functions into one
 * screen, and the lists and forms it draws come from elsewhere.
 */
import type {ReactElement} from 'react';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {RouteTabs} from '../core/ui/RouteTabs';
import {BankForm, WalletForm} from './AskForms';
import {DeskList} from './DeskList';
import {
  bankHistory,
  bankRequests,
  depositHistory,
  depositsTaken,
  depositsWaiting,
  each,
  transferHistory,
  transfersTaken,
  transfersWaiting,
  walletHistory,
  walletRequests,
} from './desks';
import {CallCard, TakersHead} from './heads';

/** One side of the desk: what asks or waits, what is under way, and what has ended. */
export const desk = (...[Request, Processing, History]: (() => ReactElement)[]) => {
  const tabs = {
    Request: {title: 'Request', draw: Request},
    Processing: {title: 'Processing', draw: Processing},
    History: {title: 'History', draw: History},
  };
  // `desk` is called as the module loads, not while drawing. React tells components apart by
  // identity, so a Desk made anew at each render would lose its state.
  return function Desk() {
    return <RouteTabs backToFirst tabs={tabs} />;
  };
};

export const UserWithdrawTab = desk(
  () => <BankForm />,
  () => <DeskList barred list={bankRequests} />,
  () => <DeskList barred list={bankHistory} />,
);
export const AgentDepositTab = desk(
  () => <DeskList list={depositsWaiting} head={<CallCard />} />,
  () => <DeskList list={depositsTaken} />,
  () => <DeskList list={depositHistory} />,
);
/**
 * One definition serves both wallets; the result has a screen under each wallet's name, renamed
 * here to the route's.
 */
export const {bKash: BkashAgentRequest, Nagad: NagadAgentRequest} = each(wallet =>
  desk(
    () => <WalletForm wallet={wallet} />,
    () => <DeskList list={walletRequests[wallet]} head={<CallCard />} />,
    () => <DeskList list={walletHistory[wallet]} />,
  ),
);
export const UserDashboardTab = desk(
  () => (
    <>
      <DeskList list={transfersWaiting} head={<TakersHead />} />
      <TutorialCommonScreen data="bkashNagadUserTutorials" />
    </>
  ),
  () => <DeskList list={transfersTaken} />,
  () => <DeskList list={transferHistory} />,
);
