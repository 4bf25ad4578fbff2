import {usePagedList} from '../core/ui/List';
import type {Doctor} from './records';
import {askRows} from './requests';

/**
 * The doctors of one kind, who come whole, and the given one as they have them: the fee may have changed since the person came
 * here. Whoever asks `later` does so by `renew` alone.
 */
export function useColleagues(item: Doctor, {later = false} = {}) {
  const {catid} = item;
  const list = usePagedList<Doctor>({
    key: ['doctorsOf', String(catid)],
    page: () => askRows({getDoctorFullInfoByCategory: 1, catid}, 'getDoctorFullInfoByCategoryId') as Promise<Doctor[]>,
    rowsToGoOn: Infinity,
    enabled: !later,
  });
  return {list, doctor: list.rows?.find(({uid}) => String(uid) === String(item.uid)) ?? item};
}
