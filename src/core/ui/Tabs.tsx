import {useState, type ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {colors, font, space} from './tokens';

type Tab = {title: string; draw: () => ReactElement};

/** Pages side by side under a row of titles; only the one in view is drawn. */
export function Tabs({tabs}: {tabs: readonly Tab[]}) {
  const [open, setOpen] = useState(0);
  return (
    <View style={styles.page}>
      <View role="tablist" style={styles.bar}>
        {tabs.map(({title}, place) => (
          <Pressable key={title} role="tab" aria-selected={place === open} onPress={() => setOpen(place)} style={[styles.tab, place === open && styles.open]}>
            <Text style={[styles.title, place === open && styles.chosen]}>{title}</Text>
          </Pressable>
        ))}
      </View>
      <View key={open} style={styles.page}>{tabs[open].draw()}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1},
  bar: {flexDirection: 'row', backgroundColor: colors.white},
  tab: {flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.s, borderBottomWidth: 3, borderBottomColor: colors.line},
  open: {borderBottomColor: colors.accent},
  title: {textAlign: 'center', fontSize: font.body, fontWeight: 'bold', color: colors.text},
  chosen: {color: colors.accent},
});
