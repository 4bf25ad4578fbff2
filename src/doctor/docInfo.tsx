/*
 * Loads the signed-in doctor's record, again whenever the screen is returned to, and draws the
 * head of the profile from it.
 */
import {useUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {useLoad} from '../core/servers/queries';
import {useReturn} from '../core/ui/inView';
import {ProfileHead} from '../core/ui/ProfileHead';
import {askDocInfo, doctorPicture} from './requests';

/** The signed-in doctor's record; null for who is none. */
export function useDocInfo() {
  const load = useLoad(['docInfo', useUser()!.id], askDocInfo);
  const {busy, reload} = load;
  useReturn(reload);
  const refresh = async () => {
    await refreshUser();
    await reload();
  };
  // The first load doesn't count as a refresh. A null record does count as loaded, since only
  // undefined means that nothing has come.
  return {...load, refresh: {busy: busy && load.data !== undefined, reload: refresh}};
}

type Props = {info: ReturnType<typeof useDocInfo>; busy?: boolean; onCamera?: () => void};

export const DoctorHead = ({info: {data, busy: loading}, busy, onCamera}: Props) => (
  <ProfileHead
    picture={data?.photo ? doctorPicture(data.photo) : undefined}
    name={data?.name as string}
    busy={busy || loading}
    onCamera={onCamera}
  />
);
