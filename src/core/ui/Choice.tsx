/*
 * Offers a form field that opens a sheet of options, for one value or for several. Both public
 * components are thin wrappers around `Chooser`, which keeps just whether the sheet is open. The
 * chosen values belong to the caller: a tap goes out through `onPick` to `onChange`, and the field
 * changes once new props come back.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {Button} from './Button';
import {FieldFrame, type IconName} from './Field';
import {List} from './List';
import {Message} from './Message';
import {Sheet} from './Sheet';
import {colors, font, space, type} from './tokens';

export type Option<Value = string> = {value: Value; label: string};

type Common<Value> = {
  label: string;
  options: readonly Option<Value>[];
  icon?: IconName;
  placeholder?: string;
  hint?: string;
  disabled?: boolean;
};

/** One of several, chosen from a sheet. */
export function Choice<Value extends string | number>({
  value,
  onChange,
  ...props
}: Common<Value> & {value: Value | ''; onChange: (value: Value) => void}) {
  // The empty string stands for no choice, so 0 counts as a real value. The sheet closes right
  // after the caller has been told.
  return <Chooser {...props} chosen={value === '' ? [] : [value]} onPick={(picked, close) => (onChange(picked), close())} />;
}

/** Any number of several. */
export function Choices<Value extends string | number>({
  value,
  onChange,
  ...props
}: Common<Value> & {value: Value[]; onChange: (value: Value[]) => void}) {
  // Hands over a new array and leaves the caller's untouched. With [3, 5] chosen, a tap on 5 gives
  // [3] and a tap on 8 gives [3, 5, 8]. Each tap takes effect at once, so closing the sheet
  // cancels nothing.
  const toggle = (picked: Value) => onChange(value.includes(picked) ? value.filter(other => other !== picked) : [...value, picked]);
  return <Chooser {...props} chosen={value} onPick={toggle} many />;
}

/**
 * `onPick` receives `close` so that the wrapper decides whether a tap ends the choosing: a single
 * choice calls it, a multiple one ignores it.
 */
type ChooserProps<Value> = Common<Value> & {chosen: Value[]; onPick: (value: Value, close: () => void) => void; many?: boolean};

function Chooser<Value extends string | number>({
  label,
  options,
  icon,
  placeholder = 'নির্বাচন করুন',
  hint,
  disabled,
  chosen,
  onPick,
  many,
}: ChooserProps<Value>) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Labels follow the order of `options`, not that of the taps. A chosen value without an option
  // adds nothing, and if no label is left the placeholder shows.
  const text = options
    .filter(option => chosen.includes(option.value))
    .map(option => option.label)
    .join(', ');
  return (
    <FieldFrame label={label} icon={icon} hint={hint}>
      <Pressable
        role="combobox"
        aria-label={label}
        aria-expanded={open}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles.shown}>
        <Text numberOfLines={many ? 3 : 1} style={[styles.text, !text && styles.empty]}>
          {text || placeholder}
        </Text>
        <Ionicons name="chevron-down" size={18} color={colors.quiet} />
      </Pressable>
      <Sheet open={open} onClose={close} title={label}>
        <List
          data={options}
          keyExtractor={option => String(option.value)}
          contentContainerStyle={null}
          // Where the field stands in a list, a browser would leave the scrolling to that.
          renderScrollComponent={props => <ScrollView {...props} />}
          ListEmptyComponent={<Message text="এখনো কিছু নেই।" />}
          renderItem={({item}) => {
            // `includes` compares strictly: a chosen '3' doesn't tick an option whose value is 3,
            // so callers must keep both of one type.
            const on = chosen.includes(item.value);
            return (
              <Pressable
                role={many ? 'checkbox' : 'option'}
                aria-checked={on}
                onPress={() => onPick(item.value, close)}
                style={styles.option}>
                <Text style={[type.body, styles.label]}>{item.label}</Text>
                {on ? <Ionicons name="checkmark" size={20} color={colors.accent} /> : null}
              </Pressable>
            );
          }}
        />
        {many ? <Button caption="ঠিক আছে" onPress={close} /> : null}
      </Sheet>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  shown: {flex: 1, minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: space.s},
  text: {flex: 1, fontSize: font.title, color: colors.text},
  empty: {color: colors.quiet},
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  label: {flex: 1},
});
