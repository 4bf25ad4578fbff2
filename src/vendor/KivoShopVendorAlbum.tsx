/*
 * Lets a vendor create, open and remove albums from one grid. A tile with the id NEW asks for a
 * name and creates an album; any other opens its products.
 */
import {openRoute} from '../core/routes/openRoute';
import {Page} from '../core/ui/Page';
import {AlbumGrid, NEW, type Album} from './AlbumGrid';
import {askToChange, change, needed} from './change';

const create = () =>
  askToChange({
    title: 'নতুন এলবাম তৈরি করুন',
    yes: 'তৈরি করুন',
    no: '',
    formName: 'album',
    done: true,
    fields: [{name: 'name', label: 'এলবাম এর নাম লিখুন'}],
    // Being async, send turns whatever needed may throw into a rejected promise.
    send: async ({name}) => change({createalbum: needed(name, 'এলবাম এর নাম দিন')}),
  });

const remove = ({id, name}: Album) =>
  askToChange({
    title: name,
    text: 'এই অ্যালবামটি রিমুভ করতে চান ?',
    yes: 'হ্যা',
    no: 'না',
    stays: true,
    done: true,
    send: () => change({removealbum: id}),
  });

/** The albums in which customers see the vendor's products. */
export const KivoShopVendorAlbum = () => (
  <Page still>
    <AlbumGrid
      growing
      onOpen={album => (Number(album.id) === NEW ? create() : openRoute('KivoShopAlbumProducts', {albumid: album.id}))}
      onRemove={remove}
    />
  </Page>
);
