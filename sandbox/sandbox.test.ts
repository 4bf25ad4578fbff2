/*
 * Drives the app's own request and payment functions against the in-memory sandbox, then compares
 * their answers with what `sandbox.state` holds. The tests work on that one shared state, so
 * within a test the order of calls matters. Requests that the sandbox can't answer gather in
 * `sandbox.unknown`, and the tests that cause them empty it with `splice(0)`.
 */
import {getWayRequest, setNagadGetway} from '../src/core/money/gateways';
import {outcomeOf, redirectValues} from '../src/core/money/payments';
import {balanceLoad} from '../src/core/money/points';
import {main, mainPost, sendFiles, type MainApiAnswer} from '../src/core/servers/servers';
import {settings} from '../src/settings';
import {beMember, payAt, sandbox} from '../test/app';

test('whoever asks the main server has to show the token that the action wants', async () => {
  await beMember('customer');
  // Both calls have to end before the cases start: after them 'rt-1001-1' is still taken, but
  // 'rt-1001-0' no longer is.
  for (let spent = 0; spent < 2; spent++) await balanceLoad(1001);
  const [customer, associate] = sandbox.state.members;
  const {string: device} = await mainPost<{string: string}>('otherpost', {});
  const vendor = (query: object) => main('url/vendorinfo', {...query});
  const faq = (query: object) => main('other?FaqData', {...query});
  const move = (query: object) => mainPost('qelmapi/earningToQelmBalance', {earningToPayout: 10}, {...query});
  // The three actions want different tokens: `vendor` the member's own, `faq` none or a member's,
  // `move` the device's or none.
  const cases: [ask: (query: object) => Promise<MainApiAnswer>, query: object, taken: boolean][] = [
    [vendor, {uid: 1001, token: customer.token}, true],
    [vendor, {uid: 1001, token: 'rt-1001-1'}, true],
    [vendor, {uid: 1001, token: 'rt-1001-0'}, false],
    [vendor, {uid: 1001, token: associate.token}, false],
    [vendor, {uid: 1001, token: device}, false],
    [vendor, {uid: 1002, token: ''}, false],
    [vendor, {uid: 1002}, false],
    [faq, {token: null}, true],
    [faq, {token: customer.token}, true],
    [faq, {token: 'guess'}, false],
    [move, {uid: 1001, token: device}, true],
    [move, {uid: 1001, token: null}, true],
    [move, {uid: 1001, token: customer.token}, false],
  ];
  // Only the demand to log in again counts as not taken, so a request refused for another reason
  // passes as taken. `Promise.all` keeps the order of the cases, which the comparison needs.
  const taken = await Promise.all(cases.map(async ([ask, query]) => (await ask(query)).message !== 'আবার লগইন করুন'));
  expect(taken).toEqual(cases.map(([, , wanted]) => wanted));
});

test('a token that no answer looks at is an answer still to be written', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  await main('other/getSupportCustomNotice', {token: 'any'});
  // The message goes on with the names of the query's parameters, so only a part of it is
  // compared.
  expect(sandbox.unknown.splice(0)).toEqual([expect.stringContaining('check the token: GET /public/others/getSupportCustomNotice')]);
  log.mockRestore();
});

test('a payment is booked once, when its page ends well', async () => {
  const points = () => sandbox.state.members[0].points.balancePayout;
  const nagad = (await setNagadGetway(1001, 500, 1)) as {geturl: string};
  const uddokta = (await getWayRequest(1001, 100, 1)) as {payment_url: string};
  const page = (path: string) => `${settings.web}${path}`;
  // The order counts: the first visit to the `nagad` page adds 500, the second finds it booked and
  // adds 0.
  const cases: [page: string, gain: number][] = [
    [nagad.geturl, 500],
    [nagad.geturl, 0],
    [uddokta.payment_url, 100],
    [page('/shop/pages/bkash_voucher.php?invoice=S250S1001S67S1'), 250],
    [page('/shop/pages/bkash_voucher.php?invoice=S250S1001S67S1'), 250],
    [page('/shop/pages/bkash_voucher.php?invoice=S250S1001S67S2'), 0],
    [page('/java/aamarpay/aamarpay_shop.php?invoice=77'), 0],
  ];
  for (const [page, gain] of cases) {
    const before = points();
    // Where points are due, the page first ends badly twice. That must neither add points nor use
    // up the payment, which still succeeds afterwards. Cases with a gain of 0 skip this.
    for (const outcome of gain ? (['Failed', 'Aborted'] as const) : []) {
      expect(redirectValues(await payAt(page, outcome), ['status'])).toEqual([{key: 'status', value: outcome}]);
      expect(points()).toBe(before);
    }
    // A page that books nothing, such as the repeated `nagad` one, still has to report a paid
    // outcome.
    expect(outcomeOf(redirectValues(await payAt(page), ['status'])[0].value)).toBe('paid');
    expect(points()).toBe(before + gain);
  }
  expect(sandbox.state.members[0].points.preRegBalance).toBe(1250);
  await expect(payAt(page('/shop/pages/bkash_voucher.php?invoice=S-5S1001S67S1'))).rejects.toThrow();
});

test('an uploaded file is kept once the area that knows its type has taken it', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const upload = async (uploadType: string, userId: number) => {
    const form = new FormData();
    form.append('file', new File(['photo'], 'me.jpg', {type: 'image/jpeg'}));
    Object.entries({uploadType, userId}).forEach(([field, value]) => form.append(field, String(value)));
    return (await sendFiles<object>('/api/uploadFile', form)).data;
  };
  // Member 7 doesn't exist. The refusal comes as an ordinary answer with code 400, and no file may
  // stay behind.
  expect(await upload('profile', 7)).toMatchObject({success: 0, code: 400});
  expect(sandbox.state.files).toEqual({});
  expect(await upload('profile', 1001)).toMatchObject({success: 1, code: 200, user: {pic: 'me.jpg'}});
  expect(Object.keys(sandbox.state.files)).toEqual(['profile/me.jpg']);
  // No area takes this type, so the request falls through to the sandbox's 404. `sendFiles`
  // rejects on that, and one entry is left in `unknown`.
  await expect(upload('nonsense', 1001)).rejects.toThrow('404');
  expect(sandbox.unknown.splice(0)).toHaveLength(1);
  log.mockRestore();
});

test('the platform can be played, and its push messages be read', async () => {
  await sandbox.play('suspend', {id: 1002});
  expect(sandbox.state.members.map(({user}) => user.status)).toEqual([0, 2, 1]);
  // `play` throws the message of an unsuccessful answer, here for an unknown id and next for an
  // unknown parameter.
  await expect(sandbox.play('suspend', {id: 7})).rejects.toThrow('No such member');
  await expect(sandbox.play('suspend', {product: 7})).rejects.toThrow('Known: /suspend?id=ID');

  const data = {url: 'PostView', tag: 'BusinessFeed', data: {id: 7}};
  // The `origin` header matters: `fetch` keeps it as `state.browser`, and the link checked below
  // starts with it.
  await sandbox.fetch(
    new Request(`${settings.pushRelay}/--/api/v2/push/send`, {
      method: 'POST',
      body: JSON.stringify({to: 'relay-1001', title: '<b>New</b>', data}),
      headers: {origin: 'http://localhost:8081'},
    }),
  );
  const page = await (await sandbox.fetch(new Request(`${settings.web}/pushes`))).text();
  expect(page).toContain('Demo Customer, 01711111111');
  expect(page).toContain('&#60;b&#62;New');
  // The address is escaped inside the attribute, so its ampersands must be restored before it can
  // be parsed.
  const link = new URL(page.match(/href="([^"]+)"/)![1].replaceAll('&#38;', '&'));
  expect([link.origin, link.pathname, JSON.parse(link.searchParams.get('data')!)]).toEqual(['http://localhost:8081', '/PostView', {id: 7}]);
});
