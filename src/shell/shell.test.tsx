import {openApp, sandbox, screen} from '../../test/app';

test('a guest gets the tabs', async () => {
  await openApp();
  expect(await screen.findByText('হোম')).toBeTruthy();
  expect(screen.getByText('লাইভ চ্যাট')).toBeTruthy();
  expect(sandbox.seen).toEqual([]);
});

test('a member gets them once the videos are watched', async () => {
  await openApp('staff');
  expect(await screen.findByText('এডমিন')).toBeTruthy();
});
