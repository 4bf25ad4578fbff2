/*
 * Lets a dealer pick goods from two lists and type how many of each are wanted. The chosen goods
 * belong to the form around it: they come in as the value, and each change hands back a new array.
 * The same row serves the sheet with the catalogue and the summary on the page, so a quantity
 * typed in one shows in the other. The only state kept here is which list is open.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../../core/member/session';
import {useLoad} from '../../core/servers/queries';
import {Button, Buttons} from '../../core/ui/Button';
import {Field} from '../../core/ui/Field';
import type {OwnField} from '../../core/ui/Form';
import {List} from '../../core/ui/List';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {Sheet} from '../../core/ui/Sheet';
import {catchStrayTap} from '../../core/ui/StrayTaps';
import {colors, space, type} from '../../core/ui/tokens';
import {askCatalogue, isFor, type Good, type Kind, type Wanted} from './stock';

const lists = {product: 'প্রোডাক্ট লিস্ট', package: 'প্যাকেজ লিস্ট'};

/**
 * Whether wanted is there decides how the row looks: without it the whole row is a button that
 * chooses, with it there are a cross and a field for the quantity.
 */
type LineProps = {name: string; wanted?: Wanted; onQuantity: (quantity: string) => void; onRemove: () => void; disabled?: boolean};

/**
 * One of the goods: to be chosen with a tap, and then with how many of it are wanted. The cross stands where nobody taps
 * to choose: the second tap of a double one would take it out again.
 */
const Line = ({name, wanted, onQuantity, onRemove, disabled}: LineProps) => (
  <View style={styles.line}>
    <View style={styles.cross}>
      {wanted ? (
        <Pressable role="button" aria-label={`বাদ দিন: ${name}`} hitSlop={space.s} disabled={disabled} onPress={onRemove}>
          <Ionicons name="close-circle" size={28} color={colors.danger} />
        </Pressable>
      ) : null}
    </View>
    {wanted ? (
      <>
        <Text style={[type.body, styles.name]}>{name}</Text>
        <View style={styles.quantity}>
          <Field
            quietLabel
            kind="digits"
            label={`পরিমাণ: ${name}`}
            placeholder="0"
            value={wanted.quantity}
            onChange={onQuantity}
            disabled={disabled}
            maxLength={6}
          />
        </View>
      </>
    ) : (
      <Pressable role="button" onPress={() => onQuantity('')} style={[styles.line, styles.name]}>
        <Text style={[type.body, styles.name]}>{name}</Text>
        <Ionicons name="add-circle" size={24} color={colors.accent} />
      </Pressable>
    )}
  </View>
);

/** The goods that a dealer point asks for, chosen from the company's two lists. */
export function StockField({value: all, onChange, disabled}: OwnField<Wanted[]>) {
  const {data, busy, failed, reload} = useLoad(['dealer', useUser()!.id, 'catalogue'], askCatalogue);
  // Both whether the sheet is open and which list it shows. While it's undefined the list gets no
  // data, so no row is drawn that would need a kind.
  const [open, setOpen] = useState<Kind>();
  const close = () => setOpen(undefined);
  const line = (kind: Kind, good: Good) => {
    const isIt = isFor(kind, good);
    const wanted = all.find(isIt);
    // The first tap calls this with an empty text and appends the good; typing then replaces that
    // one entry in its place. Choosing Green Tea adds it with the quantity '', and typing 5 makes
    // a copy of it with '5'.
    const want = (quantity: string) =>
      onChange(wanted ? all.map(one => (one === wanted ? {...one, quantity} : one)) : [...all, {...good, type: kind, quantity}]);
    // In the sheet the row turns back into a button that chooses, so a second quick tap could put
    // the good in again. That's why stray taps are caught before the change.
    const remove = () => {
      catchStrayTap();
      onChange(all.filter(one => !isIt(one)));
    };
    // A product and a package may have the same id and stand together in the summary, so the kind
    // is part of the key: product1 and package1.
    return <Line key={kind + good.id} name={good.name} wanted={wanted} onQuantity={want} onRemove={remove} disabled={disabled} />;
  };
  return (
    <View style={styles.field}>
      <Buttons
        row={(['product', 'package'] as const).map(kind => ({
          caption: lists[kind],
          color: colors.action,
          disabled,
          onPress: () => setOpen(kind),
        }))}
      />
      {all.length ? (
        <View>
          <View style={styles.line}>
            <View style={styles.cross} />
            <Text style={[type.title, styles.name]}>নাম</Text>
            <Text style={type.title}>পরিমাণ</Text>
          </View>
          {all.map(wanted => line(wanted.type, wanted))}
        </View>
      ) : null}
      <Sheet open={!!open} title={open && lists[open]} onClose={close}>
        <List
          data={(open && data?.[open]) ?? []}
          keyExtractor={({id}) => String(id)}
          renderItem={({item}) => line(open!, item)}
          ListEmptyComponent={
            failed && !busy ? (
              <Message text="তালিকাটি দেখানো যাচ্ছে না।" retry={reload} />
            ) : busy ? (
              <Loader width={300} height={160} />
            ) : (
              <Message text="No Products Available" />
            )
          }
        />
        <Button caption="OK" onPress={close} />
      </Sheet>
    </View>
  );
}

/**
 * The cross column is as wide as its icon, 28, and keeps that width when empty. Names therefore
 * don't move when a good is chosen, and the heading stays in line with the rows.
 */
const styles = StyleSheet.create({
  field: {gap: space.m},
  line: {minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: space.m},
  cross: {width: 28},
  name: {flex: 1},
  quantity: {width: 90},
});
