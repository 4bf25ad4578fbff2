/*
 * Drives the vendor's product screens through the running app against the sandbox, and checks both
 * what the screen shows and what the sandbox's state then holds. Tests open a screen as a certain
 * member, press buttons by their captions, and call `settle` after events they fire themselves.
 * `first` finds the product that the top row's buttons belong to, and `now` and `balance` look
 * into the state again at each call, so they tell what a press has changed. The sandbox can also
 * lose an answer, to show that a change counts without it.
 */
import {fireEvent} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {productOf} from '../../sandbox/shopProducts';
import {inShop, type ShopProduct} from '../../sandbox/shopGoods';
import {shelfOf} from '../../sandbox/vendorRecords';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';

/** The demo vendor's newest product in a list, which stands on top. */
const first = (list: string) => shelfOf(sandbox.state, 1003, list).at(-1)!;
/**
 * Gives undefined once the product is deleted, which the test of deletions relies on.
 */
const now = ({id}: ShopProduct) => productOf(sandbox.state, id);
const row = ({code}: ShopProduct) => shown(`Product ID: ${code}`);
const balance = () => sandbox.state.members[2].points.balancePayout;
const openTab = async (title: string) => {
  await openApp('staff', 'KivoShopVendorManageProduct');
  await press(title);
};

test('old products: one press deletes nothing, and more rows come behind the last one', async () => {
  await openTab('পূর্বের প্রোডাক্ট সমূহ');
  const old = first('vendoroldproducts');
  // Nothing scrolls in a test, so the list is told by hand that its end was reached.
  fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
  await settle();
  // The first page is asked for with 0, the next with a number above 0 but below the top product's
  // id, as the rows run from new to old.
  const [start, next] = asked('vendoroldproducts').map(({query}) => Number(query.vendoroldproducts));
  expect([here(), start, next > 0 && next < old.id]).toEqual(['KivoShopOldProducts', 0, true]);

  await press('ডিলিট করুন');
  await press('না');
  expect([here(), now(old)]).toEqual(['KivoShopOldProducts', old]);
});

test('an old product that is deleted leaves the list, also when the answer gets lost', async () => {
  await openApp('staff', 'KivoShopOldProducts');
  // In the second round the sandbox deletes the product but its answer gets lost. The row must go
  // in both rounds; only the success message is missing in the second.
  for (const fault of [false, true]) {
    const old = first('vendoroldproducts');
    if (fault) sandbox.trouble('lost answer', 'removeOldProduct', 1);
    fireEvent.press(screen.getAllByText('ডিলিট করুন')[0]);
    await settle();
    await press('হ্যা');
    expect([now(old), row(old), shown('Successfull')]).toEqual([undefined, false, !fault]);
  }
});

test('a paused product leaves the shop and can be brought back; "no" leads to the dashboard, the cross to the list', async () => {
  await openTab('একটিভ');
  const product = first('vendorActiveProducts');
  fireEvent.press(screen.getAllByText('সাময়িক ব্লক')[0]);
  await settle();
  await press('বন্ধ');
  expect(here()).toBe('KivoShopVendorManageProduct');
  fireEvent.press(screen.getAllByText('সাময়িক ব্লক')[0]);
  await settle();
  await press('হ্যা');
  // The record is still found after the pause: the product is kept and only leaves the shop.
  expect([inShop(now(product)!), shown('Product Poused')]).toEqual([false, true]);

  await press('ব্লকড');
  fireEvent.press(screen.getAllByText('আনব্লক করুন')[0]);
  await settle();
  // Somebody else was quicker.
  sandbox.state.shop.products[product.id].paused = 0;
  await press('হ্যা');
  // The product isn't paused any more, so bringing it back is refused. The question stays open
  // with the message, which is why "না" can still be pressed.
  expect(screen.getByText(/এটি এখন আর করা যাবে না/)).toBeTruthy();
  await press('না');
  expect(here()).toBe('KivoShopVendorDashboard');
});

test('stock: nothing goes out untyped, and what was typed stays with its product until it counts', async () => {
  await openTab('একটিভ');
  const product = first('vendorActiveProducts');
  const label = 'স্টক এর পরিমান লিখুন';
  // The rows' buttons share a caption, so `place` picks the row: 0 is `product`, 1 the one below
  // it.
  const openAt = async (place: number) => {
    fireEvent.press(screen.getAllByText('স্টক আপডেট')[place]);
    await settle();
  };
  await openAt(0);
  await press('আপডেট করুন');
  // The box is still empty, so the press mustn't lead to a request.
  expect(asked('stockupdate')).toEqual([]);
  await type({[label]: '-4'});
  await press('আপডেট করুন');
  expect(screen.getByText('স্টক এর সঠিক পরিমাণ লিখুন')).toBeTruthy();
  await press('বন্ধ');
  await openAt(1);
  // The "-4" belongs to the first product, so the second one's box has to be empty.
  expect(screen.getByLabelText(label).props.value).toBe('');
  await press('বন্ধ');
  await openAt(0);
  expect(screen.getByLabelText(label).props.value).toBe('-4');
  // A Bengali digit must be saved as the number 7, just as a Latin one would be.
  await type({[label]: '৭'});
  await press('আপডেট করুন');
  expect([now(product)!.stock, shown('স্টক সফলভৱে আপডেট হয়েছে'), shown('Stock : 7')]).toEqual([7, true, true]);
});

test('a search brings the whole list back once its box is empty, and reads pages from another field', async () => {
  await openApp('staff', 'KivoShopVendorManageProduct');
  // The two come from opposite ends of the shelf: `inactive` stands on top of the full list,
  // `wanted` is the last one in it.
  const [inactive, wanted] = [first('vendorInactiveProducts'), shelfOf(sandbox.state, 1003, 'vendorInactiveProducts')[0]];
  const search = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('প্রোডাক্ট সার্চ...'), text);
    // The wait lets each text lead to its own request before the next is typed; the five queries
    // expected at the end depend on that.
    await settle(500);
  };
  await search(wanted.code);
  expect([row(wanted), row(inactive)]).toEqual([true, false]);
  // Digits alone look like a page's last row to the server.
  await search(wanted.code.replace(/\D/g, ''));
  expect(row(wanted)).toBe(true);
  await search('no such thing');
  expect(shown('No Products Available')).toBe(true);
  await search('');
  expect(row(inactive)).toBe(true);
  // Opening the list and emptying the box both ask with '0', the start of the whole list, and not
  // with an empty text.
  expect(asked('vendorInactiveProducts').map(({query}) => query.vendorInactiveProducts)).toEqual([
    '0',
    wanted.code,
    wanted.code.replace(/\D/g, ''),
    'no such thing',
    '0',
  ]);
});

test('albums: made, filled from the list, and removed after a question', async () => {
  await openTab('এলবাম');
  await press('নতুন এলবাম', 'তৈরি করুন');
  expect(shown('এলবাম এর নাম দিন')).toBe(true);
  // The ampersand, quotes and hash would cut or change a query if they went out unencoded, so the
  // name must arrive in the state exactly as typed.
  await type({'এলবাম এর নাম লিখুন': 'শীত & "বর্ষা" #1'});
  await press('তৈরি করুন', 'একটিভ');
  const product = first('vendorActiveProducts');
  fireEvent.press(screen.getAllByText('অ্যালবামে দিন')[0]);
  await settle();
  await press('শীত & "বর্ষা" #1');
  // A product holds its album's id, not the name, so the name is looked up through it.
  expect(sandbox.state.shop.albums.find(({id}) => id === now(product)!.album)?.name).toBe('শীত & "বর্ষা" #1');
  await press('OK', 'এলবাম', 'শীত & "বর্ষা" #1');
  expect([here(), shown(product.productname.toUpperCase())]).toEqual(['KivoShopAlbumProducts', true]);
  await press(`${product.productname}: বাদ দিন`, 'হ্যা');
  // An `album` of 0 means that the product is in none.
  expect([now(product)!.album, shown('No Products Available')]).toEqual([0, true]);
  await go('KivoShopVendorManageProduct');
  await press('শীত & "বর্ষা" #1: রিমুভ করুন', 'হ্যা');
  expect(sandbox.state.shop.albums).toHaveLength(4);
});

test('whoever opens an album can take nothing out of somebody else’s', async () => {
  await openApp('guest', 'KivoShopAlbumProducts', {albumid: 1});
  // The guest sees the album by its name, but finds no button with the label that takes a product
  // out.
  expect([shown('ঈদ কালেকশন'), screen.queryAllByLabelText(/বাদ দিন/)]).toEqual([true, []]);
});

describe('places in the shop', () => {
  test('a flash sale is judged by the server, and lasts until it’s taken off', async () => {
    await openApp('staff', 'KivoShopVendorFlash');
    const product = first('vendorFlashProducts');
    fireEvent.press(screen.getAllByText('ফ্ল্যাশ এ যুক্ত করুন')[0]);
    await settle();
    await press('ফ্ল্যাশ এ যুক্ত করুন');
    // The empty form does go out, with null for both values, and the message comes back as the
    // answer.
    expect([asked('AddFlashSale')[0].body, shown('সঠিক ডিসকাউন্ট লিখুন')]).toEqual([{flashdiscount: null, flashstock: null}, true]);
    await type({'কত % ডিসকাউন্ট দিতে চান': '20', 'প্রোডাক্ট এর মজুদ কি পরিমাণ': '5'});
    await press('ফ্ল্যাশ এ যুক্ত করুন');
    // `flash` holds the discount itself, here 20, which is why `placement` takes anything but 0 as
    // being there.
    expect([now(product)!.flash, here(), shown('Product Successfully Added On Flash Sale')]).toEqual([20, 'KivoShopVendorDashboard', true]);
    await go('KivoShopVendorFlash');
    fireEvent.press(screen.getAllByText('সরিয়ে নিন')[0]);
    await settle();
    await press('হ্যা');
    expect([now(product)!.flash, here()]).toEqual([0, 'KivoShopVendorDashboard']);
  });

  test('the trending list takes a product at once, and says why it doesn’t', async () => {
    await openApp('staff', 'KivoShopVendorTranding');
    const product = first('vendorTrandingProducts');
    // Changed behind the screen's back: the loaded list still offers the button, though the
    // product is already in the place.
    sandbox.state.shop.products[product.id] = {...product, tranding: 1};
    fireEvent.press(screen.getAllByText('ট্রেন্ডিং এ যুক্ত করুন')[0]);
    await settle();
    // After the refusal the vendor stays on the list, and the row now shows the note of a product
    // that is there.
    expect([here(), shown(/এটি এখন আর করা যাবে না/), shown('ট্রেন্ডিং এ আছে')]).toEqual(['KivoShopVendorTranding', true, true]);
  });

  test('a promotion needs a package, and is paid once though its answer gets lost', async () => {
    await openApp('staff', 'KivoShopVendorPromotion');
    const [product, before] = [first('vendorPromotedProducts'), balance()];
    fireEvent.press(screen.getAllByText('প্রমোট করুন')[0]);
    await settle();
    await press('প্রমোট করুন');
    // Without a chosen package `needed` stops the promotion before a request is made.
    expect(asked('AddPromoted')).toEqual([]);
    fireEvent.press(screen.getByRole('combobox'));
    await settle();
    await press('7');
    expect(screen.getByText('এই প্রোডাক্ট টি 7 দিনের জন্য প্রমোট করুন মাত্র 150 টাকায়')).toBeTruthy();
    // The promotion goes through but its answer is lost, the case in which a second try could cost
    // another 150.
    sandbox.trouble('lost answer', 'AddPromoted', 1);
    await press('প্রমোট করুন');
    // One payment of 150 and 7 days: a repeated one would make the difference 300. The list's own
    // note tells the vendor that it worked.
    expect([now(product)!.promoted, before - balance(), shown('প্রমোশন এ আছে')]).toEqual([7, 150, true]);
  });
});

test('a vendor sees who likes a product, and chats with those who have a chat', async () => {
  await openApp('staff', 'KivoShopVendorFevorite');
  await press('গ্রাহক দেখুন');
  expect(here()).toBe('KivoShopVendorFevoriteCustomer');
  await press('চ্যাট করুন');
  await settle(100);
  // Reaching the chat isn't enough: the notice about this customer's chat option mustn't appear
  // either.
  expect([here(), shown(/এই গ্রাহকের এর চ্যাট অপশন/)]).toEqual(['chat', false]);
});
