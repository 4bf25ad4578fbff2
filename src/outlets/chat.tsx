/*
 * Draws a chat list and a chat page from two fixed samples. The two pages lead to each other by
 * route and pass nothing along, so the chat page can't tell which row was tapped. The text in the
 * input is the sole state, and nothing reads it but the field itself.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Card} from '../core/ui/Card';
import {Field} from '../core/ui/Field';
import {ItemRow} from '../core/ui/ItemRow';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';

/** How a chat of the outlets' own may look one day: these pages show the same to everybody, and send nothing. Customers write to owners in the members' chat. */
const samples = [
  {title: 'Mobile', details: 'Phone 5 Lite', message: 'Hi Bro!'},
  {title: 'Laptop', details: 'Notebook 14', message: 'Hello Mr.'},
];
/**
 * The chat page shows the second sample whichever row was tapped.
 */
const shown = samples[1];

/**
 * One element serves all rows, as it depends on nothing in them.
 */
const sign = <Ionicons name="storefront" size={32} color={colors.accent} />;

/**
 * The titles serve as keys, so they must differ among the samples. The time in a row is that of
 * the drawing, not of a message, and changes with each render.
 */
export const OutletChatList = () => (
  <Page title="My Chat List">
    {samples.map(({title, details, message}) => (
      <ItemRow
        key={title}
        sign={sign}
        name={title}
        lines={[details, message, new Date().toLocaleTimeString()]}
        onPress={() => openRoute('OutletChatScreen')}
      />
    ))}
  </Page>
);

/**
 * What is typed lives in this component alone and is gone once the page is unmounted.
 */
export function OutletChatScreen() {
  const [text, setText] = useState('');
  return (
    <Page title="Live Chat With....">
      <ItemRow
        sign={<Ionicons name="laptop-outline" size={56} color={colors.quiet} />}
        name={shown.title}
        lines={[shown.details, '৳ 500']}
        onPress={() => openRoute('OutletChatList')}
      />
      <Card>
        <View style={styles.line}>
          <Ionicons name="information-circle" size={24} color={colors.accent} />
          <Text style={type.title}> Additional Info</Text>
        </View>
        {Array.from({length: 5}, (_, line) => (
          <Text key={line} style={type.body}>
            • Additional Info
          </Text>
        ))}
      </Card>
      <View style={styles.line}>
        <View style={styles.fill}>
          <Field kind="long" label="Write a comments..." value={text} onChange={setText} />
        </View>
        <Ionicons name="send" size={28} color={colors.accent} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.s},
});
