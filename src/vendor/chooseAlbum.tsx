/*
 * Shows the vendor's albums in a sheet and puts the product into the one that is pressed, closing
 * the sheet once the change is accepted.
 */
import {StyleSheet, View} from 'react-native';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {useAction} from '../core/ui/useAction';
import {AlbumGrid, type Album} from './AlbumGrid';
import {change} from './change';

/** Asks for the album into which a product goes, and puts it there. */
export const chooseAlbum = (product: number) => present<void>(close => <AlbumChoice product={product} close={close} />);

function AlbumChoice({product, close}: {product: number; close: () => void}) {
  const [put, busy] = useAction(async ({id}: Album) => {
    // A refusal rejects here, so neither the closing nor the message below follows and the sheet
    // stays open for another choice.
    const {message} = await change({addfolderid: id, addfolderproduct: product});
    close();
    toast.done(message, {title: 'Success'});
  });
  return (
    <Sheet open title="অ্যালবাম সিলেক্ট করুন" stays={busy} onClose={close}>
      <View style={[styles.albums, busy && styles.busy]}>
        <AlbumGrid onOpen={put} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  albums: {height: 300},
  busy: {opacity: 0.5},
});
