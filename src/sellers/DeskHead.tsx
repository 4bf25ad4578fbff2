/*
 * Draws the top of the seller's desk: the voucher balance, a row of tiles and the sheet for
 * sending balance. Most tiles lead elsewhere, while "S.Balance" sets `sending`, the state that
 * opens the sheet.
 */
import {useState} from 'react';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {MoneySheet} from '../core/money/MoneyForm';
import {PointCard} from '../core/money/PointCard';
import {usePoints} from '../core/money/points';
import {openRoute} from '../core/routes/openRoute';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {useAction} from '../core/ui/useAction';
import {sendByHand, toHistory} from './sellerDesk';
import {openSettings} from './SellerSettings';

/** What a seller holds, and what else there is to do at the desk. */
export function DeskHead() {
  const {data} = usePoints('balancePayout');
  const [sending, setSending] = useState(false);
  // The user is read when the action runs, and the `!` relies on somebody being signed in by then.
  const [settings] = useAction(() => openSettings(currentUser()!.id));
  const tiles: Tile[] = [
    {title: 'Settings', icon: 'settings', look: 'blue', press: settings},
    {title: 'S.Balance', icon: 'send', look: 'rose', press: () => setSending(true)},
    {title: 'Voucher', icon: 'card', look: 'amber', press: () => openRoute('BankVoucher', {userparm: 3})},
    {title: 'Withdraw', icon: 'cash', look: 'magenta', press: () => openRoute('PayoutWithdraw')},
    {title: 'History', icon: 'time', look: 'violet', press: toHistory},
  ];
  // The sheet stays rendered and counts as closed while `way` is undefined. `onClose` has to reset
  // `sending`, or the tile couldn't open it again.
  return (
    <>
      <PointCard look={2} title="Voucher Balance" badge={showAmount(data)} />
      <Tiles tiles={tiles} />
      <MoneySheet way={sending ? sendByHand : undefined} onClose={() => setSending(false)} />
    </>
  );
}
