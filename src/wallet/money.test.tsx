import {fireEvent} from '@testing-library/react-native';
import {go, openApp, sandbox, screen, settle} from '../../test/app';

const press = async (caption: string | RegExp) => {
  fireEvent.press(screen.getAllByText(caption).at(-1)!);
  await settle();
};
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const ledger = () => sandbox.state.movements.map(({kind, amount}) => `${kind} ${amount}`);
const sent = (part: string) => sandbox.seen.filter(({action}) => action.includes(part));

const VOUCHER = 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান';

/** The customer's move of earning points to voucher points, up to the last question. */
async function fill(amount: string) {
  await openApp('customer', 'Balance');
  await press(VOUCHER);
  type('পরিমাণ', amount);
  await press('সাবমিট করুন');
}

describe('earning points to voucher points', () => {
  test('moves once, and shows what the server holds then', async () => {
    await fill('500');
    await press('YES');
    expect(ledger()).toEqual(['earningToPayout 500']);
    expect(screen.getByText('Fund Transfer Successfully!..')).toBeTruthy();
    expect(screen.getByText('৳ 4,500')).toBeTruthy();
    expect(screen.queryByLabelText('পরিমাণ')).toBeNull();
  });
});
void go;
void sent;
