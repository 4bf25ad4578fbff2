/*
 * Walks an owner through the outlet's pages: entering a purchase for a customer, the sticker,
 * products, notices, voucher points and the sales report. Camera, gallery and file attachment are
 * replaced by mocks, while the servers are played by the sandbox. The tests change its state or
 * make single requests fail, then compare the screen with what was stored and with what was asked.
 * Some switch to the customer to see that the other side finds the same.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {FileDownload} from '../core/device/saveFile';
import {goBack} from '../core/routes/openRoute';

/**
 * The camera mock hands this object to the page, and tests set `data` before they open the
 * scanner. Nothing resets it between tests, so one that scans has to set what it needs. The name
 * must begin with "mock", or Jest won't let the hoisted factory below refer to it.
 */
const mockScan = {data: '', after: 0};
jest.mock('expo-camera', () => ({
  useCameraPermissions: () => [{granted: true}, async () => ({granted: true})],
  CameraView: ({onBarcodeScanned}: {onBarcodeScanned: (read: {data: string}) => void}) => {
    // Jest lifts the factory above the imports and forbids it outside variables, so React is
    // fetched in here.
    const {useEffect} = jest.requireActual<typeof import('react')>('react');
    // Reads a code by itself, `after` milliseconds once the camera is drawn. The `void` matters:
    // without it the effect would return the timer's id, which React would take for a cleanup
    // function.
    useEffect(() => void setTimeout(() => onBarcodeScanned(mockScan), mockScan.after), [onBarcodeScanned]);
    return null;
  },
}));
// Every visit to the gallery yields the same PNG, and no picture is left over from an earlier
// visit.
jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: jest.fn(async () => null),
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///picture.png', mimeType: 'image/png'}]})),
}));
// Attaches a few bytes instead of a file from the device, but under the photo's own name and type,
// so the upload's form keeps its shape.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const [CUSTOMER, ASSOCIATE, OWNER] = [1001, 1002, 1003];
const ID = 'কাস্টমার আইডি',
  AMOUNT = 'অর্ডারের পরিমাণ',
  ORDER = 'অর্ডার সাবমিট করুন',
  ADD = 'প্রোডাক্ট যুক্ত করুন',
  SUBMIT = 'সাবমিট করুন';
/**
 * The ID a customer shows is the member's id plus 112233, so 1001 becomes 113234.
 */
const idOf = (uid: number) => String(uid + 112233);
/**
 * More than one field with the same label may be mounted; the last one is taken.
 */
const valueOf = (label: string) => screen.getAllByLabelText(label).at(-1)!.props.value;
/**
 * Gives the number as it is at the call, so a value kept from before doesn't move along with the
 * sandbox.
 */
const points = (uid: number) => sandbox.state.members.find(({user}) => user.id === uid)!.points.balancePayout;
/**
 * The purchase is confirmed by a long press, not a tap. `fireEvent` doesn't wait for the request
 * behind it, hence the `settle`.
 */
const hold = async () => {
  fireEvent(screen.getByText('অর্ডার করতে চেপে ধরুন'), 'longPress');
  await settle();
};

test('a mistyped customer ID is put right by a scan, and the purchase goes to whoever stands at the counter', async () => {
  await openApp('staff', 'OutletDashboard');
  await type({[AMOUNT]: '110'});
  await press(ORDER);
  expect(shown('Customer Id not found')).toBe(true);
  // What won't do is told as soon as the field is left or the code is read, and makes room for another ID.
  for (const [id, says] of [
    ['112233', 'Customer ID is not valid!'],
    ['999999', 'Customer ID is not valid!'],
    [idOf(OWNER), 'Why try to your Bussiness ID?'],
  ]) {
    // Counted back by 112233, the first ID would be member 0 and the second member 887766; the
    // third is the owner's own. Each time the ID is emptied and the amount of 110 is kept.
    await type({[ID]: id});
    expect([id, shown(says), valueOf(ID), valueOf(AMOUNT)]).toEqual([id, true, '', '110']);
    await press('CLOSE');
    expect([id, shown(says)]).toEqual([id, true]);
  }
  await type({[ID]: idOf(ASSOCIATE), [AMOUNT]: '0'});
  await press(ORDER);
  // The name shows that the ID was found, so only the amount of 0 holds the order back. Four IDs
  // were typed by now but three looked up, so one was turned down without asking the server.
  expect([shown('Amount is not valid!'), shown('DEMO ASSOCIATE'), asked('getUser/').length]).toEqual([true, true, 3]);
  await type({[AMOUNT]: '110'});
  // This is the number on the outlet's own sticker, not a customer's ID. The failed scan must also
  // drop the associate found before, or the purchase could go to the wrong person.
  mockScan.data = '50001';
  await press('কাস্টমারের QR কোড স্ক্যান করুন');
  expect([shown('Customer ID is not valid!'), valueOf(ID), shown('DEMO ASSOCIATE')]).toEqual([true, '', false]);
  mockScan.data = idOf(CUSTOMER);
  await press('কাস্টমারের QR কোড স্ক্যান করুন', ORDER);
  // The page to confirm names the scanned customer, the outlet's number and the cashback, 2 % of
  // 110, which is 2.20. Nothing has been sent until the long press.
  expect([shown('Demo Customer'), shown('Demo Associate'), shown('50001'), shown('৳ 2.20'), asked('outletRequestVendor')]).toEqual([
    true,
    false,
    true,
    true,
    [],
  ]);
  await hold();
  expect([shown('কাস্টমারের অর্ডার সফল হয়েছে'), valueOf(ID), valueOf(AMOUNT)]).toEqual([true, '', '']);
  expect(sandbox.state.outletOrders.at(-1)).toMatchObject({uid: CUSTOMER, vuid: OWNER, outlet: 1, amount: '110', status: 0});
  // The badge counts the new order.
  expect(shown('4')).toBe(true);
});

test('an ID that the server refuses to look up is a wrong one, but not when the server fails', async () => {
  await openApp('staff', 'OutletDashboard');
  const {fetch} = globalThis;
  let status = 500;
  // Only the lookup of a customer is answered here. `status` is read at each request, so the loop
  // below, which assigns this same variable, decides the answer.
  globalThis.fetch = async (input, init) => (String(input).includes('getUser/') ? new Response('', {status}) : fetch(input, init));
  const said = [];
  for (status of [500, 404, 406]) {
    // Each status makes an ID of its own, 112733, 112637 and 112639, so no earlier answer can
    // serve for a later one.
    await type({[ID]: idOf(status)});
    said.push([shown('Customer ID is not valid!'), valueOf(ID)]);
  }
  // A 500 says nothing about the ID, which stays in its field without a verdict. With 404 and 406
  // it is called wrong and removed.
  expect(said).toEqual([
    [false, idOf(500)],
    [true, ''],
    [true, ''],
  ]);
});

test('a scanned ID stands, though the one that was typed before turns out wrong meanwhile', async () => {
  await openApp('staff', 'OutletDashboard');
  // The answer about the typed ID is held back by 50 and the scan comes after 200, so the bad news
  // arrives while the scanner is open. It must not empty the field that the scan fills next. The
  // wait of 400 outlasts both.
  sandbox.trouble({late: 50}, 'getUser/', 1);
  await type({[ID]: '999999'});
  Object.assign(mockScan, {data: idOf(CUSTOMER), after: 200});
  await press('কাস্টমারের QR কোড স্ক্যান করুন');
  await settle(400);
  expect([valueOf(ID), shown('DEMO CUSTOMER')]).toEqual([idOf(CUSTOMER), true]);
});

test('a customer without a name, an outlet without one, and a balance that can’t be had hold up no purchase', async () => {
  const {members, outlets} = sandbox.state;
  // The types don't allow a missing name, hence the cast; the page has to cope with one all the
  // same.
  members[0].user = {...members[0].user, userName: null as never};
  outlets[0].shopName = null as never;
  sandbox.trouble('no answer', 'myBalance');
  await openApp('staff', 'OutletDashboard');
  // The amount is typed in Bengali digits and has to reach the server as '110'.
  await type({[ID]: idOf(CUSTOMER), [AMOUNT]: '১১০'});
  await press(ORDER);
  await hold();
  expect(sandbox.state.outletOrders.at(-1)).toMatchObject({uid: CUSTOMER, amount: '110'});
});

test('without an answer nobody says how an entry ended, and the orders tell', async () => {
  await openApp('staff', 'OutletDashboard');
  await type({[ID]: idOf(CUSTOMER), [AMOUNT]: '333'});
  // The order is stored but its answer is lost. The page may then claim neither success nor
  // failure, and keeps the amount of 333 in its field.
  sandbox.trouble('lost answer', 'outletRequestVendor', 1);
  await press(ORDER);
  await hold();
  expect([shown('ফলাফল জানা যায়নি'), shown('কাস্টমারের অর্ডার সফল হয়েছে'), valueOf(AMOUNT)]).toEqual([true, false, '333']);
  await press('তালিকা দেখুন');
  expect([here(), shown('৳ 333')]).toEqual(['VendorOutletOrderHistory', true]);
  await go('OutletDashboard');
  // The owner's points don't cover the cashback.
  sandbox.state.members[2].points.balancePayout = 0;
  // The same entry a second time could be a second purchase, so a warning has to be answered with
  // YES before the page to confirm comes.
  await press(ORDER);
  expect(shown(/দুইবার হতে পারে/)).toBe(true);
  await press('YES');
  await hold();
  // Here the server did answer, with a refusal: 2 % of 333 is 6.66, and the owner has 0. The ID
  // stays for another try.
  expect([shown('অপর্যাপ্ত ব্যালান্স'), valueOf(ID)]).toEqual([true, idOf(CUSTOMER)]);
});

test('only who has no open outlet is led back from its pages', async () => {
  await openApp('customer');
  await go('OutletDashboard');
  expect([here(), shown('Your are not Outlet Registred.!')]).toEqual(['Home', true]);
  // Neither fault proves that the member has no outlet, so the page stays where it is and offers
  // to try again instead of leading Home. Each strikes one request only, so the second try gets
  // through.
  for (const fault of ['no answer', 'empty record'] as const) {
    await hand('staff', 'Home');
    sandbox.trouble(fault, 'getOutletShopInfo', 1);
    await go('OutletAddProduct');
    expect([here(), shown(SUBMIT)]).toEqual(['OutletAddProduct', false]);
    await press('আবার চেষ্টা করুন');
    expect(shown(SUBMIT)).toBe(true);
  }
});

test('the sticker goes into the album, with the number that customers scan', async () => {
  await openApp('staff', 'OutletDashboard');
  await press('স্টিকার ডাউনলোড করুন');
  // `getByLabelText` throws if there is no such code, so `expect.anything()` is enough for the one
  // it finds.
  expect([shown('ডেমো স্টোর'), screen.getByLabelText('QR: 50001')]).toEqual([true, expect.anything()]);
  await press('ডাউনলোড করুন');
  expect(FileDownload).toHaveBeenLastCalledWith('file:///captured.png', 'স্টিকার ডাউনলোড হয়েছে');
});

test('customers nearby find what an owner has photographed, and later its new price', async () => {
  await openApp('staff', 'OutletDashboard');
  // An empty form names its faults together, and no picture is uploaded before they are mended.
  await press(ADD, SUBMIT);
  expect([shown('Product name invalid!'), shown('Product price invalid!'), shown('Product image invalid!'), asked('upload')]).toEqual([
    true,
    true,
    true,
    [],
  ]);
  await type({'প্রোডাক্টের নাম': 'Rose Water', 'প্রোডাক্টের বিবরণ': 'খাঁটি', মূল্য: '90', 'স্টকের পরিমান': '12'});
  await press('ক্যাটাগরি', 'Electronics', 'ডেলিভারি মেথড', 'হোম ডেলিভারি দেওয়া যাবে', 'প্রোডাক্টের ছবি', 'গ্যালারি');
  // The picture goes up before the product is saved. When the upload fails, nothing may be saved
  // and what was typed has to stay, so that a second press is enough.
  sandbox.trouble('no answer', 'uploadMultipleFiles', 1);
  await press(SUBMIT);
  expect([valueOf('প্রোডাক্টের নাম'), asked('outletProducts/save')]).toEqual(['Rose Water', []]);
  await press(SUBMIT);
  expect([shown('Product added Successfully!'), valueOf('প্রোডাক্টের নাম')]).toEqual([true, '']);
  // Kept to show further down that the edit changes this same product and leaves its picture
  // alone.
  const {id, image} = sandbox.state.outletProducts.at(-1)!;
  expect(sandbox.state.outletProducts.at(-1)).toMatchObject({
    uid: OWNER,
    outlet: 1,
    price: 90,
    stock: 12,
    shopCat: {id: 37},
    deliveryMethod: 'Home Delivery Availabe',
  });

  await go('VendorProductList');
  await press('ROSE WATER');
  await type({মূল্য: '85'});
  await press(SUBMIT);
  // No new photo was chosen, so none is uploaded.
  expect([here(), shown('৳ 85'), asked('uploadFile')]).toEqual(['VendorProductList', true, []]);
  expect(sandbox.state.outletProducts.at(-1)).toMatchObject({id, image, price: 85, stock: 12});
  await hand('customer', 'LocalOutletShop');
  await press('নিকটস্থ পণ্য');
  expect([shown('ROSE WATER'), shown('৳ 85')]).toEqual([true, true]);
});

test('a product that never had a category or a photo takes a new price, and keeps all else as it came', async () => {
  const item = {...sandbox.state.outletProducts[0], shopCat: null, image: null};
  await openApp('staff', 'OutletEditProduct', {item});
  await type({মূল্য: '85'});
  await press(SUBMIT);
  // Compares the whole body, so a field that the form dropped or altered would show. Only the
  // price differs, as the text that was typed; category and photo stay null.
  expect(asked('outletProducts/save').map(({body}) => body)).toEqual([{...item, price: '85'}]);
});

test('an outlet offers no more than 20 products, counted as they are now', async () => {
  const {outletProducts} = sandbox.state;
  const [first] = outletProducts;
  // With these 17 copies, numbered 900 to 916, the outlet reaches the limit of 20.
  outletProducts.push(...Array.from({length: 17}, (_, place) => ({...first, id: 900 + place})));
  await openApp('staff', 'OutletDashboard');
  await press(ADD);
  expect([here(), shown('Your 20 Products Upload Limit Acceed!')]).toEqual(['OutletDashboard', true]);
  await go('VendorProductList');
  // Taken away behind the app's back. The dashboard has to count afresh when it is shown again, or
  // it would still refuse the next product.
  outletProducts.pop();
  await go('OutletDashboard');
  await press(ADD);
  expect(here()).toBe('OutletAddProduct');
});

test('customers near an outlet hear of its notice; the third of a day is refused, and its text stays', async () => {
  await openApp('staff', 'LocalOutletPushNotification');
  const send = async (texts: Record<string, string>) => {
    await type(texts);
    await press('Send');
  };
  await press('Send');
  expect(shown('Write Title..')).toBe(true);
  await send({'Type Title here': 'নতুন চাল'});
  expect(shown('Details or Photo select.')).toBe(true);
  // A photo is enough in place of details, so the message field stays empty here.
  await press('ছবি', 'গ্যালারি', 'Send', 'YES');
  expect([shown('Send successfull.'), sandbox.state.pushes.length, valueOf('Type Title here')]).toEqual([true, 2, '']);
  expect(sandbox.state.pushes[0]).toMatchObject({
    to: 'relay-1001',
    title: 'নতুন চাল',
    data: {url: 'UserNotification', tag: 'UserNotification', notification: {profilepic: 'owner-1.jpg'}},
  });
  // The first round sends the day's second notice, the next one tries a third. Each notice that
  // goes out makes two pushes, so the count ends at 4, and the refused texts are still in their
  // fields.
  for (const says of ['Send successfull.', 'You have limit 2 notification for every day']) {
    await send({'Type Title here': 'মধু', 'Type Message here....': 'আজ এসেছে'});
    await press('YES');
    expect(shown(says)).toBe(true);
  }
  expect([sandbox.state.pushes.length, valueOf('Type Title here'), valueOf('Type Message here....')]).toEqual([4, 'মধু', 'আজ এসেছে']);
});

test('an owner becomes a cash point and sends points to a customer, and both sides agree on it', async () => {
  const {outlets} = sandbox.state;
  // Without this entry the outlet has not applied yet, and the voucher button leads to the
  // application form.
  delete outlets[0].cashPoint;
  await openApp('staff', 'OutletDashboard');
  await press('ভাউচার পয়েন্ট');
  expect(here()).toBe('OutletCashPointApplicationForm');
  await type({
    'আউটলেট নাম': 'ডেমো স্টোর',
    'মোবাইল নাম্বার': 'abcdefghijk',
    'আপনার কোন কোন ব্যাংকে একাউন্ট আছে?': 'সিটি ব্যাংক',
    'দোকানের ঠিকানা লিখুন': 'মহাখালী',
  });
  for (const photo of ['আপনার একটি স্পষ্ট ছবি দিন', 'আপনার দোকানের ছবি দিন', 'জাতীয় পরিচয় পত্রের ছবি দিন']) await press(photo, 'গ্যালারি');
  await press('আবেদন করুন');
  // The letters are 11 characters, as many as in a real mobile number, so length alone must not
  // pass. The missing consent is told at the same time, and nothing is sent.
  expect([shown('Mobile number is Invalid!'), shown('শর্তাবলীতে সম্মতি দিন'), asked('OutletCashPoint')]).toEqual([true, true, []]);
  await type({'মোবাইল নাম্বার': '01733333333'});
  await press('শর্তাবলী এবং নীতিমালা', 'আবেদন করুন');
  expect([here(), shown('Application Successfully Submitted!'), outlets[0].cashPoint]).toEqual(['OutletDashboard', true, 'pending']);
  // The same button now answers by the state of the application: while it is pending, it only
  // tells so and opens nothing.
  await press('ভাউচার পয়েন্ট');
  expect([here(), shown('আপনার আবেদনটি প্রক্রিয়াধীন রয়েছে।')]).toEqual(['OutletDashboard', true]);

  await sandbox.play('approve', {cashpoint: OWNER});
  await press('ভাউচার পয়েন্ট', 'গ্রাহককে ভাউচার পয়েন্টস সেন্ড করুন');
  // Read after the approval, so that only the transfer lies between the two readings.
  const before = [points(OWNER), points(CUSTOMER)];
  // The country code and the dash must not matter: this is the customer 01711111111. The 50 points
  // leave the owner and arrive in full.
  await type({'গ্রাহকের একাউন্ট নাম্বার': '+8801711-111111', 'টাকার পরিমাণ': '50'});
  await press(SUBMIT);
  expect([points(OWNER), points(CUSTOMER)]).toEqual([before[0] - 50, before[1] + 50]);
  expect(shown(`৳ ${(before[0] - 50).toLocaleString('en')}`)).toBe(true);
  await press('ভাউচার পয়েন্টস ট্রানজেকশন হিস্ট্রি');
  expect([here(), shown('ভাউচার পয়েন্টস সেন্ড'), shown('−৳ 50')]).toEqual(['CashPointSendHistory', true, true]);
  await press('View');
  expect(here()).toBe('History Details');
});

test('the sales report adds up what was sold, and back leads to where the owner came from', async () => {
  await openApp('staff', 'MoreButtonScreen');
  await press('লোকাল আউটলেট', 'সেলস রিপোর্ট');
  // Only accepted orders count as sold. Amounts are kept as text, so they are turned into numbers
  // before adding; otherwise they would be strung together.
  const sold = sandbox.state.outletOrders.filter(({vuid, status}) => vuid === OWNER && status === 1);
  expect([shown(`${sold.length} টি`), shown(`${sold.reduce((sum, {amount}) => sum + Number(amount), 0)} টাকা`)]).toEqual([true, true]);
  // The report was opened by way of the dashboard, so going back passes through it before the page
  // where the owner began.
  for (const name of ['OutletDashboard', 'MoreButtonScreen']) {
    await act(async () => goBack());
    expect(here()).toBe(name);
  }
});
