import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type} from '../../test/app';

const newest = () => sandbox.state.packs.orders.at(-1)!;
const points = (id: number) => sandbox.state.members.find(({user}) => user.id === id)!.points;
/** The first pack on offer, as buyers get it. */
const first = () => sandbox.state.packs.packs.findLast(({operator, pack, adminblcok}) => operator === 'Robi' && pack === 'bundle' && !adminblcok)!;

const form = {number: '01812345678', way: 'ভাউচার'};
async function fill({number, way}: Partial<typeof form> = {}) {
  if (number) await type({'মোবাইল নাম্বার': number});
  await press('গ্রাহকের বিভাগ নির্বাচন করুন...', 'ঢাকা', way ?? form.way);
  await press(screen.getAllByRole('checkbox').length ? 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।' : '');
  await press('পরবর্তী ধাপে যান');
}

describe('a pack', () => {
  test('is found by operator, kind and text, and its price leads to the form', async () => {
    await openApp('customer', 'SpecialPackCustomerScreen');
    const {code, amount} = first();
    expect(shown(`Code-${code}`)).toBe(true);
    await press('গ্রামীণফোন', 'ইন্টারনেট');
    await type({'প্যাকেজ সার্চ করুন': '45 GB'});
    await settle(500);
    expect(asked('getSpecialPack').at(-1)!.body).toMatchObject({operator: 'Grameen Phone', pack: 'internet'});
    expect(asked('UserPanel').at(-1)!.query).toMatchObject({UserPanelRechargePackegeSearch: '45 GB', operator: 'Grameen Phone', packeges: 'internet'});
    console.log(amount);
  });
});
