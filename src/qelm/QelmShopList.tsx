/*
 * Finds dealer points by a typed id or by their distance from a place, and shows both in one list.
 * `asked` decides between the two: a text means the search by id, undefined the one by place. Each
 * search starts with `ask`, which is also given to useNear; called without an id, it leads back to
 * the place.
 */
import {useRef, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {NearBar, NearList} from '../core/places/NearList';
import {useNear} from '../core/places/useNear';
import {openRoute} from '../core/routes/openRoute';
import {fixedPicture} from '../core/shop/ProductCard';
import {Field} from '../core/ui/Field';
import {usePagedList} from '../core/ui/List';
import {plainNumber} from '../core/ui/mobileNumber';
import {Page} from '../core/ui/Page';
import {PictureCell} from '../core/ui/PictureCell';
import {toast} from '../core/ui/toast';
import {space, type} from '../core/ui/tokens';
import {askDealersNear, findDealer, qelmPicture, type Dealer} from './requests';

/** The dealer points near the member or a place on the map, or the one whose id was typed. */
export function QelmShopList() {
  const [id, setId] = useState('');
  // What the list is showing, apart from `id`, which is still being typed, so the list changes at
  // a search and not at each key.
  const [asked, setAsked] = useState<string>();
  // A running request still sees the `asked` it began with; only a ref can tell it what is wanted
  // by now. If 12 was asked for and then 15, the warning about 12 finds '15' here and stays
  // silent.
  const latest = useRef<string>(undefined);
  /** What was said of the search before is no word on this one, nor is what comes late of it. */
  const ask = (wanted?: string) => {
    toast.hide();
    latest.current = wanted;
    setAsked(wanted);
  };
  const near = useNear({waits: !useUser(), onAsk: ask});
  const {place} = near;
  // Compared with undefined, so an empty text would count as a search by id, too.
  const byId = asked !== undefined;
  const list = usePagedList<Dealer>({
    key: ['dealers', asked ?? place ?? null],
    // `place!` holds because the list is enabled only with an id or a place.
    page: () => (byId ? findDealer(asked, why => latest.current === asked && toast.warn(why)) : askDealersNear(place!)),
    rowsToGoOn: Infinity,
    enabled: byId || !!place,
  });
  const search = () => {
    const wanted = plainNumber(id);
    // The same id leaves the key as it was, so nothing new would be loaded by itself. `ask` still
    // follows, to take away the old message.
    if (asked === wanted) void list.reload();
    ask(wanted);
  };
  return (
    <Page still>
      <NearList
        near={near}
        list={list}
        row={cell}
        empty={byId ? 'এই আইডির কোনো ডিলার পয়েন্ট পাওয়া যায়নি।' : 'দুঃখিত! আপনার নিকটস্থ কোনো ডিলার পয়েন্ট পাওয়া যায়নি'}
        ListHeaderComponent={
          <View style={styles.head}>
            <Field
              quietLabel
              label="ডিলার পয়েন্ট আইডি দিয়ে সার্চ করুন"
              value={id}
              onChange={setId}
              onSubmit={search}
              end={{icon: 'search', label: 'সার্চ করুন', onPress: search}}
            />
            <NearBar near={near} prompt="লোকেশন অনুযায়ী ডিলার পয়েন্ট সার্চ করুন" />
            <Text role="heading" style={type.title}>
              {byId ? `ডিলার পয়েন্ট আইডি : ${asked}` : 'আপনার নিকটস্থ ডিলার পয়েন্ট সমূহ'}
            </Text>
          </View>
        }
      />
    </Page>
  );
}

/**
 * Only null leads to the storefront picture. A missing name becomes an empty text, so toUpperCase
 * has something to work on.
 */
const cell = ({uid, shop_name, shop_number, bannar_pic}: Dealer) => (
  <PictureCell
    picture={bannar_pic === null ? fixedPicture('storefront') : qelmPicture(bannar_pic)}
    name={String(shop_name ?? '').toUpperCase()}
    onPress={() => openRoute('QelmVendorsProduct', {vendorid: uid})}>
    <Text style={type.quiet}>ডিলার পয়েন্ট আইডি : {shop_number}</Text>
  </PictureCell>
);

const styles = StyleSheet.create({head: {gap: space.m}});
