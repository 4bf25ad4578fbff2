import {useEffect, useState} from 'react';
import {useAction} from '../ui/useAction';

/** How long a message may take before another one can be asked for. */
export const PATIENCE = 60_000;

/** The digits of a one-time password, and another message with one; `wait` is the time until it can be sent, as "0:59". */
export function useOtp(send: () => Promise<boolean>) {
  const [digits, setDigits] = useState('');
  const [sent, setSent] = useState(Date.now);
  const [now, setNow] = useState(sent);
  const left = Math.ceil((sent + PATIENCE - now) / 1000);
  const waiting = left > 0;
  useEffect(() => {
    const timer = waiting ? setInterval(() => setNow(Date.now()), 1000) : undefined;
    return () => clearInterval(timer);
  }, [waiting]);

  const [again, sending] = useAction(async () => {
    if (!(await send())) return;
    setSent(Date.now());
    setNow(Date.now());
    // The old digits count no more. Those of the new message may be there before the server's answer.
    setDigits(typed => (typed === digits ? '' : typed));
  });
  return {digits, setDigits, again, sending, wait: waiting ? `${Math.floor(left / 60)}:${String(left % 60).padStart(2, '0')}` : ''};
}
