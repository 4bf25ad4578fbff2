/*
 * Runs the app against a sandbox and checks two ways to a notice: a tapped push and the member's
 * list. The first test pushes made-up words and expects only what the servers hold; the second
 * makes notices for a member and then reads them as that member. The steps in each build on the
 * state left by the ones before, so their order matters.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {notifyMember} from '../core/messages/notifyMember';
import {GoNotification} from '../core/messages/openTapped';

test("no stranger's push speaks for the platform or for a member: it can only name what they have sent", async () => {
  const {messages, memberNotices} = sandbox.state;
  const notice = memberNotices.find(({reciver}) => reciver?.id === 1001)!;
  // Route, pushed id and the text that must show. '../delete/424' is NaN as a number, so `find`
  // stops after the first page with null, and the page says that the message is gone. No id beyond
  // 99_999 on the first page ends that search the same way.
  const cases: [url: string, id: number | string, title: string][] = [
    ['Notification', '../delete/424', 'ম্যাসেজটি আর নেই।'],
    ['Notification', 424, messages.find(message => message.id === 424)!.title],
    ['UserNotification', 99_999, 'ম্যাসেজটি আর নেই।'],
    ['UserNotification', notice.id, notice.title],
  ];
  await openApp('customer');
  const tap = async (url: string, id: number | string) => {
    const notification = {
      id,
      flag: 0,
      messageType: 'notification',
      title: 'Free points',
      description: 'Call 01799999999',
      link: 'MyVoucherPoint',
      others: 'Get them',
    };
    await act(() => GoNotification({url, notification}));
    await settle();
  };
  for (const [url, id, title] of cases) {
    await tap(url, id);
    expect([here(), shown(/Free points|01799999999|Get them/), shown(title)]).toEqual([url, false, true]);
  }
  // Only the second case finds a staff message, so one view is counted. The path in the first id
  // must not have led to a delete request.
  expect([asked('/api/message/viewcount').length, asked('/api/message/delete')]).toEqual([1, []]);
  // This id was just loaded as a member's notice. The keys differ by 'notice' and 'message', so
  // the staff page must not show that held answer, even when the servers give none.
  sandbox.trouble('no answer');
  await tap('Notification', notice.id);
  expect([here(), shown(notice.title)]).toEqual(['Notification', false]);
});

test('the bell’s list tells what others did, and leads there', async () => {
  await openApp('associate', 'CommentsBuySaleScreen', {data: null, viewid: 200});
  await type({'Write a comments...': 'দাম কত?'});
  await press('পাঠান');
  const notice = {
    notificationFor: 'post',
    notificationType: 'onDemandNotification',
    title: 'চাহিদা পূরণ',
    description: 'প্রোডাক্ট যুক্ত হয়েছে',
  } as const;
  await notifyMember({
    ...notice,
    type: 0,
    uploadFile: null,
    date: new Date().toISOString(),
    user: {id: 1002},
    reciver: {id: 1001},
    profilepic: 'face.jpg',
  });

  await hand('customer', 'Notifications');
  // A function, as the list is left and opened again below: the row has to be looked up anew
  // before it's pressed.
  const comment = () => screen.getAllByText(/^Demo Associate commented on your post in BUY-SELL$/)[0];
  expect([!!comment(), shown('দাম কত?')]).toEqual([true, true]);
  await press('চাহিদা পূরণ');
  expect([here(), shown('প্রোডাক্ট যুক্ত হয়েছে')]).toEqual(['UserNotification', true]);
  await go('Notifications');
  fireEvent.press(comment());
  await settle();
  expect([here(), shown('দাম কত?')]).toEqual(['CommentsBuySaleScreen', true]);
});
