/*
 * Plays an agent's work with packs through the whole app against a sandbox server: moving them
 * between shelves, selecting, searching, publishing and editing. The tests here start from
 * threePacks, which resets the sandbox's first three packs, and then open a screen, press captions
 * as a user would, and compare what is shown with what the sandbox or the phone's store holds.
 * Some make the sandbox lose an answer or change a pack behind the app's back.
 */
import {fireEvent} from '@testing-library/react-native';
import {plain} from '../core/device/store';
import {signOut} from '../core/member/session';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';

/** Leaves the agent with two packs that can be ordered, and one that is blocked. */
function threePacks() {
  // slice copies the list but not the packs in it, so the changes below reach the sandbox's own
  // objects, and a test can later alter a pack through the returned list.
  const packs = sandbox.state.packs.packs.slice(0, 3);
  packs.forEach((pack, place) => Object.assign(pack, {details: `Pack ${place}`, status: place < 2 ? 1 : 0, gone: undefined}));
  return (sandbox.state.packs.packs = packs);
}
const onOffer = () => sandbox.state.packs.packs.filter(({status}) => status).map(({details}) => details);
const shelf = (active = true) => openApp('staff', 'SpecialPackSellerDashboard', {tab: 'packs', shelf: active ? 'active' : 'inactive'});
/** Presses a button of the pack that stands last: the oldest one. */
const flip = async (details: string) => {
  fireEvent(screen.getByLabelText(`সিলেক্ট করুন: ${details}`), 'valueChange', true);
  await settle();
};

describe('an agent', () => {
  // Columns: the test's name, whether it starts on the active shelf, the captions to press, the
  // packs on offer afterwards, and the one that must have left the list. Where several packs show
  // the same button, the last one is hit, which is Pack 0 on the active shelf.
  test.each([
    ['blocks a pack', true, ['ব্লক করুন', 'হ্যা'], ['Pack 1'], 'Pack 0'],
    ['opens a pack again', false, ['আনব্লক করুন', 'হ্যা'], ['Pack 0', 'Pack 1', 'Pack 2'], 'Pack 2'],
    ['deletes a pack', true, ['ডিলেট করুন', 'হ্যা'], ['Pack 1'], 'Pack 0'],
    ['blocks all packs', true, ['সব ব্লক করুন', 'হ্যা'], [], 'Pack 1'],
    ['opens all packs', false, ['সব আনব্লক করুন', 'হ্যা'], ['Pack 0', 'Pack 1', 'Pack 2'], 'Pack 2'],
  ])('%s, which leaves the list', async (_, active, captions, then, gone) => {
    threePacks();
    await shelf(active);
    // Without this the later check for absence would also pass if the pack had never been listed.
    expect(shown(gone)).toBe(true);
    await press(...captions);
    expect([onOffer(), shown(gone)]).toEqual([then, false]);
  });

  test('blocks those that are selected, which the phone keeps until the sign-out', async () => {
    threePacks();
    await shelf();
    await flip('Pack 1');
    await flip('Pack 0');
    // Pack 1 has id 2 and Pack 0 has id 1; the ids stand in the order in which they were selected.
    expect(await plain.get('specialpackidsActived')).toBe('[{"pid":2},{"pid":1}]');
    // The first request gets no answer. Both packs stay on offer and selected, so the same caption
    // with (2) can be pressed again.
    sandbox.trouble('no answer', 'InActiveted', 1);
    await press('সিলেকটেড গুলো ইন-একটিভ করুন (2)', 'হ্যা');
    expect(onOffer()).toHaveLength(2);
    await press('সিলেকটেড গুলো ইন-একটিভ করুন (2)', 'হ্যা');
    // An empty selection is removed from the store, hence null and not '[]'.
    expect([onOffer(), shown('সিলেকটেড গুলো ইন-একটিভ করুন (0)'), await plain.get('specialpackidsActived')]).toEqual([[], true, null]);
    // The other shelf keeps its selection under a key of its own, which the sign-out has to clear
    // as well.
    await press('ইন-একটিভ অফার');
    await flip('Pack 2');
    signOut();
    await settle();
    expect(await plain.get('specialpackids')).toBeNull();
  });

  test('has nothing selected that is gone, nor is asked twice', async () => {
    threePacks();
    await shelf();
    await flip('Pack 1');
    await flip('Pack 0');
    // This deletes Pack 0, one of the two selected, so the count on the button has to fall from 2
    // to 1.
    await press('ডিলেট করুন', 'হ্যা');
    // The element is held so that both presses come before the screen settles. One yes must then
    // be enough: a second question would leave its 'হ্যা' on screen.
    const button = screen.getByText('সিলেকটেড গুলো ইন-একটিভ করুন (1)');
    fireEvent.press(button);
    fireEvent.press(button);
    await settle();
    await press('হ্যা');
    expect([onOffer(), shown('হ্যা'), await plain.get('specialpackidsActived')]).toEqual([[], false, null]);
  });

  test('finds a pack from the first letter on', async () => {
    threePacks();
    await shelf();
    await type({'প্যাকেজ সার্চ করুন': '1'});
    await settle(500);
    expect([shown('Pack 1'), shown('Pack 0')]).toEqual([true, false]);
  });

  const filled = {'Pack (Ex. 5GB, 100Min, 50SMS, 30Days)': '1 GB', Price: '99'};
  test('publishes a pack once, at a fair price, and buyers find it', async () => {
    threePacks();
    await openApp('staff', 'SpecialPackVendorAddForm');
    await press('SUBMIT');
    expect(shown('All Fields Required!')).toBe(true);
    await type({Price: ''});
    expect(shown('Amount Field Note Empty!')).toBe(true);
    // Everything required but the package gets chosen, so the next refusal can only be about the
    // kind.
    await press('Operator', 'Robi', 'Customer Location', 'Dhaka');
    await type({...filled, 'Cash Back': ''});
    // Without a kind no buyer would find it.
    await press('SUBMIT');
    expect([shown('All Fields Required!'), asked('specialPack/save')]).toEqual([true, []]);
    await press('Package', 'Bundle');
    // Price, cash back and the message on submit: 8 is below 9, 1001 above 1000, and a cash back
    // of 0 below 1. '1e3' can't be read as an amount: on leaving the field it counts as 0 and gets
    // the minimum message, on submit a different one.
    const wrong = [
      ['8', '', /Minimum 9/],
      ['1001', '', /Maximum 1000/],
      ['99', '0', /Minimum 1 /],
      ['1e3', '', /সঠিক পরিমাণ/],
    ] as const;
    for (const [Price, cashback, text] of wrong) {
      await type({...filled, Price, 'Cash Back': cashback});
      // Leaving the field is enough to hear of it, and nobody gets past it.
      expect(shown(/Amount Minimum|Amont Maximum/)).toBe(true);
      await press('SUBMIT');
      expect(shown(text)).toBe(true);
    }
    await type({...filled, 'Cash Back': ''});
    // The server saves the pack but its answer is lost, so the form has to say that the outcome is
    // unknown. The list then shows the pack after exactly one request.
    sandbox.trouble('lost answer', 'specialPack/save', 1);
    await press('SUBMIT');
    expect(shown('ফলাফল জানা যায়নি')).toBe(true);
    await press('তালিকা দেখুন');
    expect([asked('specialPack/save').length, here(), shown('1 GB')]).toEqual([1, 'SpecialPackSellerDashboard', true]);
    await go('SpecialPackCustomerScreen');
    expect(shown('1 GB')).toBe(true);
  });

  test('changes a pack, and its list shows it so', async () => {
    threePacks();
    await shelf(false);
    await press('এডিট করুন');
    await type({Price: '', 'Cash Back': ''});
    await press('UPDATE');
    expect(shown('Please enter all field value')).toBe(true);
    // Cash back stays empty, which an edit accepts, and 5 would be too low for a new pack.
    await type({Price: '5'});
    await press('UPDATE');
    expect([here(), shown('৳ 5'), sandbox.state.packs.packs[2].amount]).toEqual(['SpecialPackSellerDashboard', true, 5]);
  });

  test('is led to the shelf on which a changed pack lies by then', async () => {
    const packs = threePacks();
    await shelf(false);
    await press('এডিট করুন');
    // The form was opened while the pack was blocked and still holds status 0. The server's answer
    // brings 1, and that has to decide the shelf.
    packs[2].status = 1;
    await press('UPDATE');
    expect([screen.queryAllByRole('radio', {name: 'একটিভ অফার', checked: true}).length, shown('Pack 2'), shown('Pack 1')]).toEqual([
      1,
      true,
      true,
    ]);
  });
});
