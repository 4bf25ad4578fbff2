/*
 * Loads the TV channels and shows them in a two-column grid, where a press opens the channel's
 * link in the player route. Until there is data, the rows are undefined and MediaGrid goes by the
 * load state.
 */
import {StyleSheet} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {getTV, type Row} from '../core/servers/lists';
import {queryClient, useLoad} from '../core/servers/queries';
import {Image} from '../core/ui/Image';
import {settings} from '../settings';
import {MediaGrid} from './MediaGrid';

/**
 * The query and the fallback in channels must share this key, or an empty answer would find no
 * earlier rows.
 */
const KEY = ['tv'];
const channels = async () => {
  const rows = await getTV.ask();
  // An empty list is no news: the channels that were there stay.
  return rows.length ? rows : (queryClient.getQueryData<Row[]>(KEY) ?? []);
};

export function TVScreen() {
  const {data, ...load} = useLoad(KEY, channels);
  const rows = data?.map(({name, logo, link}) => ({
    name: String(name ?? ''),
    picture: (
      <Image source={{uri: `${settings.web}/images/tv/${encodeURIComponent(logo ?? '')}`}} resizeMode="contain" style={styles.logo} />
    ),
    open: () => openRoute('MyTVView', {link}),
  }));
  return <MediaGrid title="লাইভ টিভি চ্যানেল" banner="tv-outline" columns={2} rows={rows} load={load} />;
}

const styles = StyleSheet.create({logo: {width: 130, height: 60}});
