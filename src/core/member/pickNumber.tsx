/*
 * Lets a person take a mobile number from the phone's contacts or from the favourites kept on it.
 * `pickNumber` opens a sheet with both lists as tabs and hands its `close` down as `onPick`, so
 * that a tap on a row closes the sheet and becomes the result in one step. Closing the sheet
 * otherwise gives null. A contact brings just its number, a favourite also its operator and type.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useCallback, useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {readContacts, type PhoneEntry} from '../device/contacts';
import {ask} from '../ui/ask';
import {Field} from '../ui/Field';
import {PagedList, usePagedList} from '../ui/List';
import {MenuRow} from '../ui/MenuRow';
import {mobileNumber, plainNumber} from '../ui/mobileNumber';
import {once, present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {Tabs} from '../ui/Tabs';
import {colors, space} from '../ui/tokens';
import {readFavourites, removeFavourite, type Favourite} from './favourites';

/** A mobile number as the servers know it; a favourite brings its operator and the kind of its card. */
export type Picked = {number: string; operator?: string; type?: string};
type Props = {onPick: (picked: Picked) => void};

/** Digits, however they are parted, find numbers; anything else finds names. */
function finder(text: string) {
  // Stays false when the text holds anything but digits, plus signs, hyphens and spaces; the
  // search then goes by name.
  const digits = /^[+\d\s-]+$/.test(plainNumber(text)) && mobileNumber(text);
  // The saved number loses its separators first, so 01711 finds "017-11 22". Contacts without a
  // number drop out of a search by digits, and an empty field lets everyone through.
  return ({name, number}: PhoneEntry) => (digits ? !!number?.replace(/\D/g, '').includes(digits) : !text || !!name?.includes(text));
}

export function RechargePhoneBookScreen({onPick}: Props) {
  const book = usePagedList<PhoneEntry>({key: ['phoneBook'], page: readContacts, rowsToGoOn: Infinity});
  const [text, setText] = useState('');
  // Kept between renders, so typing in the search field doesn't make a new row function as long as
  // `onPick` stays the same. A contact without a number is listed but can't be pressed.
  const row = useCallback(
    ({name, number}: PhoneEntry) => (
      <MenuRow
        icon="call-outline"
        title={name || 'No Save Name'}
        note={number ?? 'NO Number'}
        end={number ? undefined : <></>}
        onPress={number ? () => onPick({number: mobileNumber(number)}) : undefined}
      />
    ),
    [onPick],
  );
  return (
    <View style={styles.page}>
      <View style={styles.search}>
        <Field label="নাম্বার সার্চ করুন" quietLabel icon="search-outline" value={text} onChange={setText} />
      </View>
      <PagedList list={{...book, rows: book.rows?.filter(finder(text))}} row={row} empty="কোনো নাম্বার পাওয়া যায়নি।" />
    </View>
  );
}

export function RechargeSaveNumberScreen({onPick}: Props) {
  // `reload` is taken out for `remove` and put back when the list is drawn.
  const {reload, ...list} = usePagedList<Favourite>({key: ['favourites'], page: readFavourites, rowsToGoOn: Infinity});
  const remove = async (number: string) => {
    if (!(await ask({title: 'Remove Number', text: 'Are you sure want to Remove favourite number?', yes: 'YES', no: 'NO'}))) return;
    // Has to finish before the reload, which reads the same store again and would still find the
    // number.
    await removeFavourite(number);
    await reload();
  };
  const row = ({mobile, value: {fevname, operator, operatortype}}: Favourite) => {
    const end = (
      <Pressable role="button" aria-label={`Remove Number ${mobile}`} hitSlop={space.m} onPress={() => remove(mobile)}>
        <Ionicons name="trash-outline" size={22} color={colors.danger} />
      </Pressable>
    );
    return (
      <MenuRow
        icon="call-outline"
        title={fevname}
        note={mobile}
        end={end}
        onPress={() => onPick({number: mobile, operator, type: operatortype})}
      />
    );
  };
  return <PagedList list={{...list, reload}} row={row} empty="এখনো কোনো প্রিয় নাম্বার নেই।" />;
}

/** The phone book, and beside it the favourite numbers. */
export const NumberPicker = ({onPick, favourites}: Props & {favourites?: boolean}) => {
  // The places in `tabs` below: 1 is the favourites, 0 the phone book. It only sets the first tab;
  // a later change of `favourites` doesn't move it.
  const [open, setOpen] = useState(favourites ? 1 : 0);
  const tabs = [
    {title: 'Phone Book', draw: () => <RechargePhoneBookScreen onPick={onPick} />},
    {title: 'Favourite Number', draw: () => <RechargeSaveNumberScreen onPick={onPick} />},
  ];
  return <Tabs swipes tabs={tabs} open={open} onOpen={setOpen} />;
};

/** Asks for a number out of the phone; nothing when the person closes it. `favourites` shows those first. */
export const pickNumber = once((favourites?: boolean) =>
  present<Picked | null>(close => (
    <Sheet open title="মোবাইল নাম্বার" onClose={() => close(null)}>
      <View style={styles.panel}>
        <NumberPicker onPick={close} favourites={favourites} />
      </View>
    </Sheet>
  )),
);

const styles = StyleSheet.create({
  page: {flex: 1},
  search: {padding: space.m, paddingBottom: 0},
  // A list takes what room it's given; without a height of its own the sheet would give it none.
  panel: {height: 560, flexShrink: 1},
});
