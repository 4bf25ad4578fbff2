/*
 * Shows the signed-in vendor's albums as a grid of tiles. AlbumGrid loads them and draws a Tile
 * for each, while the caller decides what opening and removing do. With growing set, the list also
 * has a tile whose id is NEW, and onOpen has to tell it from a real album before using the id.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {rowsOf, type Row} from '../core/servers/lists';
import {askShop} from '../core/shop/askShop';
import {fixedPicture} from '../core/shop/ProductCard';
import {Image} from '../core/ui/Image';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {colors, font, radius, space} from '../core/ui/tokens';

/** The id of the tile behind which a new album begins. */
export const NEW = 0;
export type Album = Row & {name: string};

type Props = {
  /** With the tile for a new one. */
  growing?: boolean;
  onOpen: (album: Album) => unknown;
  onRemove?: (album: Album) => unknown;
};

/** The vendor's albums, three side by side. */
export function AlbumGrid({growing, onOpen, onRemove}: Props) {
  // Needs a signed-in member: without one, reading the id throws.
  const uid = useUser()!.id;
  // growing belongs in the key because the two lists differ by a tile and must not share a cache
  // entry.
  const list = usePagedList<Album>({
    key: ['vendor', uid, 'albums', growing],
    // It takes no last row, so a second call would bring the same albums again; the infinite limit
    // below goes with that.
    async page() {
      // The number runs against the flag: 0 asks for the list with the extra tile, 1 for the one
      // without.
      const {albums, success} = await askShop<{albums?: Album[]}>({vendoralbums: growing ? 0 : 1});
      return rowsOf(albums, {success}) as Album[];
    },
    rowsToGoOn: Infinity,
  });
  useReturn(list.renew);
  return (
    <PagedList
      list={list}
      numColumns={3}
      row={album => <Tile album={album} onOpen={onOpen} onRemove={Number(album.id) === NEW ? undefined : onRemove} />}
      empty="No Products Available"
    />
  );
}

/**
 * The remove button lies over the tile's corner as its sibling, not inside it, so pressing it
 * doesn't open the album as well.
 */
const Tile = ({album, onOpen, onRemove}: Pick<Props, 'onOpen' | 'onRemove'> & {album: Album}) => (
  <View style={styles.cell}>
    <Pressable role="button" onPress={() => void onOpen(album)} style={({pressed}) => [styles.tile, pressed && styles.pressed]}>
      <Image source={fixedPicture(Number(album.id) === NEW ? 'plusgray' : 'album1')} style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {album.name}
      </Text>
    </Pressable>
    {onRemove ? (
      <Pressable
        role="button"
        aria-label={`${album.name ?? ''}: রিমুভ করুন`}
        hitSlop={space.s}
        onPress={() => void onRemove(album)}
        style={styles.remove}>
        <Ionicons name="close-circle" size={24} color={colors.danger} />
      </Pressable>
    ) : null}
  </View>
);

/**
 * Three cells of 33.3% make 99.9%, which just fits one row.
 */
const styles = StyleSheet.create({
  cell: {width: '33.3%', padding: space.xs},
  tile: {alignItems: 'center', gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: colors.white},
  pressed: {opacity: 0.6},
  picture: {width: 55, height: 55, borderRadius: radius.s},
  name: {fontSize: font.small, color: colors.text},
  remove: {position: 'absolute', top: 0, right: 0},
});
