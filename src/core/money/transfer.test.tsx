/*
 * Drives a transfer through its rendered form to show that the pressed choice decides which pocket
 * is displayed, checked and spent.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {QueryClientProvider} from '@tanstack/react-query';
import {render} from '@testing-library/react-native';
import {beMember, press, sandbox, settle, shown, type} from '../../../test/app';
import {queryClient} from '../servers/queries';
import {ToastHost} from '../ui/toast';
import {moneyScreen} from './MoneyForm';
import {transfer} from './transfer';

test('a form may spend other points for another choice, and goes by what those hold', async () => {
  const send = jest.fn(async () => ({done: true}) as const);
  const way = transfer({
    title: 'Withdraw',
    // Before a choice is pressed there is no pocket, and `run` would then ask for `balance`
    // instead.
    from: ({points}) => (points === 'drive' ? 'driveOffer' : points === 'cash' ? 'balanceShopping' : undefined),
    fields: [
      {name: 'points', label: 'Points', kind: 'buttons', options: ['cash', 'drive'].map(value => ({value, label: value}))},
      {name: 'amount', label: 'Amount'},
    ],
    checks: (_, {amount, balance}) => [[amount <= balance, `There are ${balance}`]],
    send,
    done: () => {},
  });
  await beMember('associate');
  // The typed 80 lies between the two pockets: above the 70 of cash, so refused, and below the 90
  // of drive, so sent. The 5 would give away a fallback to `balance`.
  Object.assign(sandbox.state.members[1].points, {balance: 5, balanceShopping: 70, drive: 90});
  const {Navigator, Screen} = createNativeStackNavigator();
  render(
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <Navigator>
          <Screen name="Form" component={moneyScreen(way)} />
        </Navigator>
        <ToastHost />
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await settle();
  await type({Amount: '80'});
  await press('cash', 'সাবমিট করুন');
  expect([shown('৳ 70'), shown('There are 70'), send.mock.calls.length]).toEqual([true, true, 0]);
  await press('drive');
  expect(shown('৳ 90')).toBe(true);
  await press('সাবমিট করুন');
  // The refused attempt was finished, so it doesn't hold up this one, and the single call comes
  // from the second press.
  expect(send).toHaveBeenCalledTimes(1);
});
