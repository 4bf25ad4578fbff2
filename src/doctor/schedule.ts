import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {isoDay, minutesInDhaka, minutesOf} from '../core/ui/days';
import type {Day, Slot, Value} from './records';
import {askRows} from './requests';

/** A doctor's days with their times, for both sides. */
export const useSchedule = (doctor: Value) =>
  useLoad(['doctorSchedule', useUser()?.id, String(doctor)], async () =>
    (await askRows({getDocScheduleInfo: 1, uid: doctor}, 'DocScheduleInfo')).map(
      day => ({...day, schedule_array: day.schedule_array ?? []}) as unknown as Day,
    ),
  );

/** A doctor may have offered times on one day twice: each schedule then has a day of its own. */
export const dayKey = ({schedule_date, schedule_array: [first]}: Day) => `${schedule_date} ${first?.id}`;

/** A time that the doctor has moved is another one, though it keeps its ids. */
export const slotKey = ({id, slid, schedule_time}: Slot) => `${id} ${slid} ${schedule_time}`;

/** Whether a day is over. Doctors and patients meet by Dhaka's calendar and clock, wherever the phone is. */
export const isPast = ({schedule_date}: Pick<Day, 'schedule_date'>, now = new Date()) => schedule_date < isoDay(now);

export type Standing = 'free' | 'taken' | 'over';
export function standingOf(
  {schedule_date, booked, sepertetime}: Pick<Slot, 'schedule_date' | 'booked' | 'sepertetime'>,
  now = new Date(),
): Standing {
  // A start that can't be read may have passed, and nobody should pay for that.
  const begun = schedule_date === isoDay(now) && !(minutesOf(sepertetime?.[0]) > minutesInDhaka(now));
  if (begun || isPast({schedule_date}, now)) return 'over';
  return String(booked) === '0' ? 'free' : 'taken';
}
