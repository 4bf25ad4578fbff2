import {fireEvent} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {asked, openApp, press, sandbox, screen, settle, shown} from '../../test/app';

const scrollDown = async () => {
  fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
  await settle();
};

test('a buyer reads how each order ended, page by page, and sees one in full', async () => {
  const [cancelled, done] = sandbox.state.packs.orders.filter(({uid, status}) => uid === 1001 && status < 4 && status > 1).slice(-2);
  Object.assign(cancelled, {status: 2, msg: 'নাম্বারটি সঠিক নয়', id: 901});
  Object.assign(done, {status: 3, id: 900, oldBl: 0, newBl: undefined});
  await openApp('customer', 'SpecialPackHistoryScreen');
  expect([shown(/কারণ, নাম্বারটি সঠিক নয় । তাই/), shown('রিফান্ড হয়েছে')]).toEqual([true, true]);
  await scrollDown();
  const [first, next] = asked('getSpecialPackHistory').map(({body}) => body);
  expect([first, next]).toEqual([
    {fetchId: 0, fetchFor: '', uid: 1001, types: [2, 3, 5, 6]},
    {fetchId: expect.any(Number), fetchFor: 'after', uid: 1001, types: [2, 3, 5, 6]},
  ]);
  fireEvent.press(screen.getAllByText('বিস্তারিত')[1]);
  await settle();
  expect([shown('0 TK'), shown('Old Balance'), shown('New Balance')]).toEqual([true, true, false]);
  await press('Close');
  expect(shown('Old Balance')).toBe(false);
});
