/*
 * Draws what stands around the request lists: a card that calls for help, a card with a balance,
 * and a head that joins such a card to a banner. The phone number and the balance are loaded
 * through hooks, and both cards hand their `reload` to `useReturn`, so that neither keeps an
 * outdated value. `DeskBalance` leaves its buttons to the caller.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {dial} from '../core/device/links';
import {showAmount} from '../core/money/amounts';
import {GetDynamicCommision} from '../core/money/askLimits';
import {usePoints, type Pocket} from '../core/money/points';
import {useLoad} from '../core/servers/queries';
import {openRoute} from '../core/routes/openRoute';
import {Banner} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {useReturn} from '../core/ui/inView';
import {colors, type} from '../core/ui/tokens';
import {settings} from '../settings';

/**
 * The bundler resolves this path while building, so it must stay a literal string.
 */
export const banner: number = require('../../assets/banner/bn-agent.jpg');

/** Whom members can call when the money doesn't come. */
export function CallCard() {
  // Until a usable number is loaded, the one from the settings stands in: nothing yet, or "0",
  // gives that one.
  const {data, reload} = useLoad(['setting', 'bn_mobile'], () => GetDynamicCommision.ask('bn_mobile'));
  useReturn(reload);
  // "0" is no number; one with blanks or dashes is.
  const number = /[1-9]/.test(String(data ?? '')) ? String(data) : settings.contact.phone;
  // The text shown is also what is dialled, blanks and dashes included.
  return (
    <Pressable role="button" onPress={() => void dial(number)}>
      <Card style={styles.card}>
        <Ionicons name="call" size={24} color={colors.accent} />
        <View>
          <Text style={type.quiet}>জরুরী প্রয়োজনে কল করুন</Text>
          <Text style={type.title}>{number}</Text>
        </View>
      </Card>
    </Pressable>
  );
}

/** What the member can cash out at the desk, and the ways on from there. */
export function DeskBalance({pocket = 'balanceSecondary', label, children}: {pocket?: Pocket; label: string; children: ReactNode}) {
  // The pocket decides which balance is loaded; callers that name none get `balanceSecondary`.
  const {data, reload} = usePoints(pocket);
  useReturn(reload);
  return (
    <Card>
      <View>
        <Text style={type.quiet}>{label}</Text>
        <Text style={type.money}>{showAmount(data)}</Text>
      </View>
      {children}
    </Card>
  );
}

/** Above the wallet requests that anybody may pay. */
export const TakersHead = () => (
  <>
    <Banner picture={banner} height={170} label="পারসোনাল বিকাশ/নগদ থেকে টাকা ক্যাশ করুন" />
    <DeskBalance label="উত্তোলনযোগ্য ব্যালেন্স">
      <Button caption="ক্যাশ করুন" onPress={() => openRoute('UserWithdrawTab')} />
    </DeskBalance>
  </>
);

const styles = StyleSheet.create({card: {flexDirection: 'row', alignItems: 'center'}});
