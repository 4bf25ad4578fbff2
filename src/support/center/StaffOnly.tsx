import type {ReactElement} from 'react';
import {Granted} from '../../core/member/Granted';
import {askPerson, isSupporter, type SupportUser} from '../../core/messages/support';

/** For whom the support server knows as one of its staff. */
export const StaffOnly = ({children}: {children: (me: SupportUser) => ReactElement}) => (
  <Granted title="সাপোর্ট সেন্টার" of="supporter" ask={({number}) => askPerson(number)} judge={isSupporter}>
    {me => children(me!)}
  </Granted>
);
export const isSupervisor = ({type}: SupportUser) => Number(type) === 1;
