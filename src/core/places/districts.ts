import {useLoad} from '../servers/queries';
import {main, unusable} from '../servers/servers';

type District = {id: number | string; name: string};

async function askDistricts() {
  const {districts} = await main<{districts?: District[]}>('url', {getdistricts: 1});
  if (!districts?.length) throw unusable('No districts');
  return districts;
}

/** The districts as the main server knows them, where a parcel goes or a donor lives. They're asked for once. */
export const useDistricts = () => useLoad(['districts'], askDistricts, {once: true});
