/*
 * Shows a recharge's amount with two ways to pay, of which the balance opens a preview and the
 * other only says that it is coming. The preview lists the details with the flat cashback, and its
 * button writes the number, the operator and the kind of card to the phone's store. No request for
 * a recharge goes out from here.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {plain} from '../core/device/store';
import {useUser} from '../core/member/session';
import {operators, type OperatorCode} from '../core/money/gateways';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {Sheet} from '../core/ui/Sheet';
import {tell} from '../core/ui/ask';
import {type} from '../core/ui/tokens';
import {flatCashback} from './cashback';
import {nameOf} from './requests';

/**
 * The amount may be a text, as when a route brings '50'; `flatCashback` makes a number of it, and
 * 50 gives 0.625. An operator code that `operators` doesn't have leaves its row in the preview
 * blank instead of breaking the page.
 */
type Props = {recharge: number | string; operator: OperatorCode; operatortype: string; number: string};

/** A recharge's summary, from which the phone keeps the number's details. Nothing is paid here. */
export function RechargeSummary({recharge, operator, operatortype, number}: Props) {
  const user = useUser();
  const [open, setOpen] = useState(false);
  // The amount isn't among what is kept. Both endings are told, a failure by its own message, and
  // the preview stays open after either.
  const keep = () =>
    plain.keep('numberInfo', JSON.stringify({number, operator, operatortype})).then(
      () => tell({title: 'Data Save Successfullay-:)'}),
      (failure: Error) => tell({title: failure.message}),
    );
  return (
    <Page title="RECHARGE AMOUNT">
      <Card>
        <Text style={[type.money, styles.amount]}>{`( ${recharge} TK )`}</Text>
      </Card>
      <Text role="heading" style={type.title}>
        SELECT PAYMENT METHOD
      </Text>
      <MenuRow icon="wallet-outline" title="KIVO Balance" onPress={() => setOpen(true)} />
      <MenuRow icon="card-outline" title="Nagad Getway" onPress={() => void tell({title: 'Coming Soon'})} />
      <Sheet scrolls open={open} title="Mobile Recharge Preview" onClose={() => setOpen(false)}>
        <View>
          <Text style={type.title}>{user?.userName}</Text>
          <Text selectable style={type.body}>
            {number}
          </Text>
        </View>
        <DetailRows
          rows={[
            ['Recharge Amount', `${recharge} TK.`],
            ['', '+ No Charge'],
            ['Cash Back', `${flatCashback(recharge)} TK`],
            ['Type', operatortype],
            ['Mobile Operator', Object.hasOwn(operators, operator) ? nameOf(operators[operator]) : ''],
          ]}
        />
        <Button caption="Long Press to Recharge" onPress={keep} />
      </Sheet>
    </Page>
  );
}

const styles = StyleSheet.create({amount: {textAlign: 'center'}});
