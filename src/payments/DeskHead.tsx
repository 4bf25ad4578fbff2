/*
 * Shows the head of a seller's desk: the voucher balance on a card and a row of tiles below it. A
 * tile opens another route, runs the settings action, or sets the local sending flag, which brings
 * up the sheet for sending points over the same screen.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {MoneySheet} from '../core/money/MoneyForm';
import {PointCard} from '../core/money/PointCard';
import {usePoints} from '../core/money/points';
import {openRoute} from '../core/routes/openRoute';
import type {IconName} from '../core/ui/Field';
import {balanceStyles} from '../core/ui/SharedStyles/wallet';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {sendPoints, toHistory} from './sellerDesk';
import {openSettings} from './SellerSettings';

/** What a seller holds, and what else there is to do at the desk. */
export function DeskHead() {
  const {data} = usePoints('balancePayout');
  // Decides whether MoneySheet gets a way to send: sendPoints while true, undefined otherwise.
  // Closing the sheet must set it back to false, or the next press on S.Balance would change
  // nothing.
  const [sending, setSending] = useState(false);
  // The user is read at the press, not at render, and must be signed in by then. While the action
  // runs, loading disables the whole row of tiles, so no other one can be opened in between.
  const [settings, loading] = useAction(() => openSettings(currentUser()!.id));
  // The title doubles as the React key, so two tiles must not share one. Whatever a press returns,
  // a promise included, is dropped by the tile.
  const tiles: [title: string, icon: IconName, press: () => unknown][] = [
    ['Settings', 'settings-outline', settings],
    ['S.Balance', 'send-outline', () => setSending(true)],
    ['Voucher', 'card-outline', () => openRoute('BankVoucher', {userparm: 3})],
    ['Withdraw', 'cash-outline', () => openRoute('PayoutWithdraw')],
    ['History', 'time-outline', toHistory],
  ];
  return (
    <>
      <PointCard look={2} title="Voucher Balance" badge={showAmount(data)} />
      <View style={balanceStyles.wizardDetails}>
        {tiles.map(([title, icon, press]) => (
          <Pressable key={title} role="button" disabled={loading} onPress={() => void press()} style={styles.tile}>
            <View style={[balanceStyles.VoucherIcon, styles.disc]}>
              <Ionicons name={icon} size={24} color={colors.accent} />
            </View>
            <Text style={type.quiet}>{title}</Text>
          </Pressable>
        ))}
      </View>
      <MoneySheet way={sending ? sendPoints : undefined} onClose={() => setSending(false)} />
    </>
  );
}

/**
 * disc comes after the shared VoucherIcon style in the array, so its white background wins over
 * one set there.
 */
const styles = StyleSheet.create({
  tile: {alignItems: 'center', gap: space.xs, paddingVertical: space.s},
  disc: {backgroundColor: colors.white},
});
