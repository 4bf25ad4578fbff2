import {keepUser, useUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {main, unusable} from '../core/servers/servers';
import {ask} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {toast} from '../core/ui/toast';
import {useAction} from '../core/ui/useAction';

const question = {
  title: 'রিচার্জ পয়েন্ট বন্ধ করুন',
  text: 'আপনি কি আপনার রিচার্জ পয়েন্টটি বন্ধ করে এখন থেকে ভাউচার থেকে রেগুলার রিচার্জ করতে চান?',
  yes: 'হ্যা',
  no: 'না',
};

/** Ends the mode in which an account recharges from its recharge points. It's there while the mode is on. */
export function CloseRechargeMode() {
  const user = useUser();
  const [close, busy] = useAction(async () => {
    if (!user || !(await ask(question))) return;
    try {
      const {rechargepointstatus} = await main<{rechargepointstatus?: string}>('recharge?recargePointStatusChange=1', {uid: user.id});
      if (rechargepointstatus === 'active') toast.done('এখন থেকে ভাউচার থেকে রেগুলার রিচার্জ করতে পারবেন।');
      // It was closed before, perhaps on another phone.
      else if (rechargepointstatus === 'inactive')
        toast.warn('অলরেডি ভাউচার পয়েন্টে আপডেট হয়েছে। দয়া করে লগআউট করে আবার লগইন করুন।', {hideAfter: 4000});
      else throw unusable('No status');
      await keepUser({...user, tRent: 0});
    } finally {
      // Without an answer it may be closed all the same.
      void refreshUser();
    }
  });
  return Number(user?.tRent) === 1 ? <Button small caption="বন্ধ করুন" busy={busy} onPress={close} /> : null;
}
