import {postSigned} from '../core/member/asMember';
import {main} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {isoDay} from '../core/ui/days';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';
import type {Slot} from './records';

/** Moves a time that a doctor offers. It begins with what it is now. */
export const askChange = ({id, slid, schedule_date, schedule_time, sepertetime: [from, to] = []}: Slot) =>
  askAndSend({
    title: 'Edit Profile',
    text: `Are you sure want to edit Schedule Time?\n${schedule_date}, ${schedule_time}`,
    fields: [
      {name: 'date', label: 'তারিখ', kind: 'date', value: schedule_date},
      {name: 'from', label: 'শুরু', kind: 'time', value: from, required: 'সময় নির্বাচন করুন'},
      {name: 'to', label: 'শেষ', kind: 'time', value: to, required: 'সময় নির্বাচন করুন'},
    ],
    yes: 'Update',
    no: 'Cancel',
    async send({date, from: fromtime1, to: totime1}) {
      const change = {schedule_date: isoDay(date), fromtime1, totime1, itemid: id, serialid: slid};
      const {message} = accepted(await postSigned('doctor', {DoctorScheduleUpdate: 'edit'}, change));
      toast.done(message, {title: 'Successful', hideAfter: 4000});
    },
  });

export const askDeletion = ({id: sid, slid, schedule_date, schedule_time}: Slot) =>
  askAndSend({
    title: 'Delete Schedule',
    text: `Are you sure want to delete Schedule Time?\n${schedule_date}, ${schedule_time}`,
    yes: 'YES',
    no: 'NO',
    async send() {
      accepted(await main('doctor', {getDeleteScheduleTime: 1, sid, slid}));
      toast.done('Schedule Time Deleted Successfully!.', {title: 'Deleted successfully'});
    },
  });
