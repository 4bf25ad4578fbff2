/*
 * Plays the forms for a new, an existing and an old product against the sandbox. fill() brings a
 * new product to the point of sending, and each test then spoils, delays or corrects something.
 * What counts is the stored record, the uploaded files and the route on which the vendor ends up,
 * so the checks read the sandbox's state and its list of requests beside the screen.
 */
import {fireEvent} from '@testing-library/react-native';
import {productOf, shelf} from '../../sandbox/shopProducts';
import {MADE} from '../../sandbox/shopGoods';
import {shelfOf} from '../../sandbox/vendorRecords';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///goods.png', width: 800, height: 800, mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// Nothing lies at the picked address, so a blob stands for the file's content while name and type
// come from the photo.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/**
 * The id that the sandbox gives to the first product made in a test. A second sending would show
 * up as NEW + 1.
 */
const NEW = MADE + 1;
/**
 * Looks the record up at each call, so a check sees the state of that moment.
 */
const made = (id = NEW) => productOf(sandbox.state, id);
/**
 * Cuts the 22 changing digits out of a file's name. The pattern has to end at .jpg, so the digit
 * before them, the picture's number, stays: pimage3 and its digits become pimage3….jpg.
 */
const uploads = () => Object.keys(sandbox.state.files).map(name => name.replace(/\d{22}\.jpg/, '….jpg'));
/**
 * Each choice belongs to the level at its own position: choose('Kids', 'Toys') presses the
 * category's label, Kids, the subcategory's label and then Toys.
 */
const choose = (...choices: string[]) =>
  press(...choices.flatMap((choice, level) => [['ক্যাটাগরি', 'সাব ক্যাটেগরি', 'কো ক্যাটেগরি'][level], choice]));
const prices = {'ভেন্ডর এর বিক্রয় মূল্য': '200', 'রিসেলার এর সর্বোচ্চ বিক্রয় মূল্য': '250'};

/**
 * Leaves a complete form that hasn't been sent. The stock is written with a Bengali digit, and a
 * delivery charge of 0 has to count as entered. The second picture is left out on purpose of the
 * checks on numbering.
 */
const fill = async () => {
  await openApp('staff', 'KivoShopAddProduct');
  await type({
    'প্রোডাক্ট এর নাম': 'কাঁচের চুড়ি',
    ...prices,
    'সেলস কমিশন(%)': '10',
    মজুদ: '৪',
    'ডেলিভারি চার্জ: আপনার জেলায়': '60',
    'ডেলিভারি চার্জ: আপনার জেলার বাহিরে': '0',
  });
  await choose("Women's Fashion", 'Jewelry', 'Jewelry');
  await press('ডেলিভারির সময়সীমা', '৩ দিন', 'প্রোডাক্ট এর ছবি ১', 'প্রোডাক্ট এর ছবি ৩');
};

test('a new product goes up with its pictures and is in the shop once it’s approved', async () => {
  await fill();
  const send = () => press('প্রোডাক্ট সাবমিট করুন');
  // Another category leaves nothing below it that belongs to the former one.
  await choose('Kids');
  await send();
  expect([shown('Please enter all field data!'), asked('upload')]).toEqual([true, []]);
  await choose('Kids', 'Toys', 'Toys');
  // Equal to the vendor's own price of 200, which isn't enough: the reseller's price has to be
  // greater.
  await type({'রিসেলার এর সর্বোচ্চ বিক্রয় মূল্য': '200'});
  await send();
  expect(shown('ভেন্ডর মূল্য থেকে রিসেলার মূল্য বড় হতে হবে')).toBe(true);
  await type(prices);
  fireEvent(screen.getByLabelText('পাইকারি মূল্য (ঐচ্ছিক)'), 'valueChange', true);
  await settle();
  // Equality is refused here as well: a wholesale price has to lie below the vendor's 200.
  await type({'পাইকারি মূল্য': '200'});
  await send();
  expect(shown(/পাইকারি মূল্য ছোট হতে হবে/)).toBe(true);
  // What's switched off no longer counts.
  fireEvent(screen.getByLabelText('পাইকারি মূল্য (ঐচ্ছিক)'), 'valueChange', false);
  fireEvent(screen.getByLabelText('সাইজ (প্রযোজ্য হলে)'), 'valueChange', true);
  fireEvent(screen.getByLabelText('কালার  (প্রযোজ্য হলে) '), 'valueChange', true);
  await settle();
  await type({'সাইজ লিখুন': 'M', 'কালার লিখুন': 'লাল'});
  // A blank entry must add nothing, so the sizes end as 'M,XL' with no empty one between them.
  await type({'সাইজ লিখুন': ' '});
  // On a phone the button is pressed with the field still open.
  fireEvent.changeText(screen.getByLabelText('সাইজ লিখুন'), 'XL');
  await send();

  expect([here(), shown('Product Successfully Submitted!')]).toEqual(['KivoShopVendorDashboard', true]);
  expect(uploads()).toEqual(['shop/pimage1….jpg', 'shop/pimage3….jpg']);
  expect(made()).toMatchObject({
    productname: 'কাঁচের চুড়ি',
    category: 40,
    cocategory: 1133,
    stock: 4,
    delivery_charge_o: 0,
    delivery_duration: 3,
    wholesale_price: '',
    size: 'M,XL',
    color: '',
    img1: expect.stringMatching(/^pimage1/),
    img2: '',
    linktype: 'image',
    status: 0,
  });
  // Asks the shelf anew each time, since the approval below is what puts the product on it.
  const inShop = () => shelf(sandbox.state, 'vendor', 1003).some(({id}) => id === NEW);
  expect(inShop()).toBe(false);
  await sandbox.play('approve', {product: NEW});
  expect(inShop()).toBe(true);
});

test('a product whose answer gets lost isn’t sent twice: its list tells', async () => {
  await fill();
  // The sandbox stores the product but its answer doesn't arrive. Sending again would make a
  // second one, so the app leads to the vendor's list, where the product can be seen.
  sandbox.trouble('lost answer', 'uploadproduct?', 1);
  await press('প্রোডাক্ট সাবমিট করুন');
  expect([here(), shown('কাঁচের চুড়ি'), made(NEW + 1)]).toEqual(['KivoShopVendorManageProduct', true, undefined]);
});

test.each([false, true])(
  'a product can only be read while it’s on its way; it’s there to be corrected then if it was refused (%s)',
  async refused => {
    await fill();
    // Holds the picture's upload back for 500 ms, long enough to leave the form and return while
    // the product is on its way. The settle(600) further down outlasts it.
    sandbox.trouble({late: 500}, 'uploadproductimage', 1);
    if (refused) await type({'সেলস কমিশন(%)': '100'});
    await press('প্রোডাক্ট সাবমিট করুন', 'ফিরে যান');
    await go('KivoShopAddProduct');
    const name = () => screen.getByLabelText('প্রোডাক্ট এর নাম');
    expect(name()).toBeDisabled();
    expect(name().props.value).toBe('কাঁচের চুড়ি');
    await settle(600);
    expect(shown(refused ? 'সঠিক কমিশন এবং ডিসকাউন্ট লিখুন' : 'Product Successfully Submitted!')).toBe(true);
    expect(name()).toBeEnabled();
    // An emptied field may have no value at all, hence the fallback to an empty text.
    expect(name().props.value || '').toBe(refused ? 'কাঁচের চুড়ি' : '');
  },
);

test('editing changes what was touched alone, and a new picture that’s dropped leaves the stored one', async () => {
  const before = made(8)!;
  await openApp('staff', 'KivoShopEditProduct', {productid: 8});
  expect([shown('XL'), shown('Pant'), screen.queryByLabelText('ডিসকাউন্ট %')]).toEqual([true, true, null]);
  await type({'প্রোডাক্ট এর নাম': 'নতুন নাম'});
  // The second picture is chosen and dropped again before the sending, so just the third is
  // uploaded and the stored img2 has to remain.
  await press('প্রোডাক্ট এর ছবি ২', 'প্রোডাক্ট এর ছবি ৩', 'প্রোডাক্ট এর ছবি ২: ছবিটি বাদ দিন', 'আপডেট করুন');
  expect(uploads()).toEqual(['shop/pimage3….jpg']);
  // Compares the whole record, so a field that the form altered along the way fails the test too.
  expect(made(8)).toEqual({...before, productname: 'নতুন নাম', img3: expect.stringMatching(/^pimage3/)});
});

test('what a record came without it goes back without, and an amount with a comma isn’t read as its first digit', async () => {
  const {fetch} = sandbox;
  // Cuts two fields out of the raw text of the product's answer, as if the record had come without
  // them. The body can be read once only, so a new Response has to carry the altered text.
  sandbox.fetch = async request => {
    const answer = await fetch(request);
    if (!request.url.includes('productinfo')) return answer;
    return new Response((await answer.text()).replace(/"(linktype|wholesale_price)":".*?",/g, ''));
  };
  await openApp('staff', 'KivoShopEditProduct', {productid: 8});
  // Number parsing that stops at the comma would make this a price of 9, so the form has to refuse
  // it and send nothing.
  await type({'রিসেলার এর সর্বোচ্চ বিক্রয় মূল্য': '9,000'});
  await press('আপডেট করুন');
  expect([shown(/কমা ছাড়া/), asked('uploadproduct')]).toEqual([true, []]);
  await type({'রিসেলার এর সর্বোচ্চ বিক্রয় মূল্য': '9000'});
  await press('আপডেট করুন');
  const {linktype, wholesale_price, stock, vendor_sale_price} = asked('uploadproduct')[0].body;
  // toEqual passes over properties that are undefined, so this holds only if the two fields
  // weren't sent; an empty text in their place would fail.
  expect({linktype, wholesale_price, stock, vendor_sale_price}).toEqual({stock: made(8)!.stock, vendor_sale_price: '9000'});
});

test('no blank form stands in a product’s place, and an old one waits for approval after its renewal', async () => {
  await openApp('staff');
  const old = shelfOf(sandbox.state, 1003, 'vendoroldproducts')[0];
  // The product can't be loaded at first. Without the button for updating, no empty form can be
  // sent over the stored record.
  sandbox.trouble('no answer', 'productinfoOld', 1);
  await go('KivoShopEditOldProduct', {productid: old.id});
  expect(shown('আপডেট করুন')).toBe(false);
  await press('আবার চেষ্টা করুন');
  await type({মজুদ: '12'});
  await press('আপডেট করুন');
  // Status 0 is that of a product waiting for approval, the same that a new one gets.
  expect([made(old.id)!.status, made(old.id)!.stock, here()]).toEqual([0, 12, 'KivoShopVendorDashboard']);
});
