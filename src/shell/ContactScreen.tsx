/*
 * Shows the ways to reach the company, taken from `settings.contact`, as a column of cards that
 * slides in sideways, with a message form below them. Some cards act on a tap through the device's
 * link helpers, the others only hold text or links of their own. The form keeps its values in
 * `useForm`, checks them against a single field list and, once they pass, hands the text to a mail
 * program.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {dial, openLink, writeMail} from '../core/device/links';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import type {IconName} from '../core/ui/Field';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {Image} from '../core/ui/Image';
import {isMobile} from '../core/ui/mobileNumber';
import {Motion} from '../core/ui/Motion';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, font, radius, screenWidth, space, type} from '../core/ui/tokens';
import {settings} from '../settings';

const {contact} = settings;
/**
 * Start values and shape of the form at once: `fields` is typed by it and `send` reads its keys,
 * so another input needs a key here as well as an entry there.
 */
const empty = {name: '', mobile: '', email: '', subject: '', message: ''};

/**
 * The same list draws the inputs in `Form` and is checked by `complete` before sending, so what is
 * shown and what is demanded can't drift apart.
 */
const fields: FormField<typeof empty>[] = [
  {name: 'name', label: 'Name', quietLabel: true, required: 'Please enter name'},
  {name: 'mobile', label: 'Mobile', quietLabel: true, required: 'Please enter mobile', rule: isMobile, kind: 'phone'},
  {
    name: 'email',
    label: 'Email',
    quietLabel: true,
    required: 'Please enter Email',
    rule: text => /^\S+@\S+\.\S+$/.test(text.trim()),
    kind: 'email',
  },
  {name: 'subject', label: 'Subject', quietLabel: true, required: 'Please enter subject'},
  {name: 'message', label: 'Message', quietLabel: true, required: 'Please enter message', kind: 'long'},
];

/**
 * The caption is also the React key of its row, so no two entries may share one.
 */
const links: {caption: string; icon: IconName; color: string; address: string}[] = [
  {caption: 'Family page link', icon: 'people-circle', color: colors.accent, address: contact.familyPage},
  {caption: 'Officially Page link', icon: 'people-circle', color: colors.accent, address: contact.officialPage},
  {caption: 'Official Channel link', icon: 'play-circle', color: colors.primary, address: contact.videoChannel},
];

/**
 * The phone number is regrouped only for reading, and only if it is exactly eleven digits:
 * 12345678901 shows as "12345 678 901". Anything else shows unchanged, and `dial` gets the number
 * as it stands in the settings.
 */
export const ContactScreen = () => (
  <Page>
    <Motion from={{x: screenWidth}} duration={500} style={styles.content}>
      <Way title="Head Office" icon="home">
        <Text style={[type.body, styles.address]}>{contact.office}</Text>
      </Way>
      <Way title="Support" icon="headset" onPress={() => dial(contact.phone)}>
        <Text style={styles.link}>{contact.phone.replace(/^(\d{5})(\d{3})(\d{3})$/, '$1 $2 $3')}</Text>
      </Way>
      <Way title="Live Chat" icon="headset" onPress={() => openLink(contact.liveChat)}>
        <Image source={require('../../assets/support.png')} style={styles.picture} />
      </Way>
      <Way title="Our Email" icon="mail-outline">
        <Text selectable style={type.body}>
          {contact.email}
        </Text>
      </Way>
      <Way title="Our Social Link:">
        {links.map(({caption, icon, color, address}) => (
          <Pressable key={caption} role="link" onPress={() => openLink(address)} style={[styles.social, {backgroundColor: color}]}>
            <Ionicons name={icon} size={24} color={colors.white} />
            <Text style={styles.caption}>{caption}</Text>
          </Pressable>
        ))}
      </Way>
      <MessageForm />
    </Motion>
  </Page>
);

const Way = ({title, icon, onPress, children}: {title: string; icon?: IconName; onPress?: () => void; children: ReactNode}) => {
  const card = (
    <Card style={styles.card}>
      <View style={styles.head}>
        {icon ? <Ionicons name={icon} size={24} color={colors.accent} /> : null}
        <Text style={styles.title}>{title}</Text>
      </View>
      {children}
    </Card>
  );
  // Without `onPress` the bare card is returned. The email text stays selectable and the social
  // links take their own taps, with no outer pressable around them.
  return onPress ? (
    <Pressable role="link" aria-label={title} onPress={onPress}>
      {card}
    </Pressable>
  ) : (
    card
  );
};

/** Hands the message to the phone's mail program. What was typed stays: nobody knows whether it's sent from there. */
function MessageForm() {
  const {values, set, tries, complete} = useForm(empty);
  const send = async () => {
    if (!complete(fields)) return;
    const {name, mobile, email, subject, message} = values;
    // The trimmed message comes first, then a blank line, then name, mobile and email on a line
    // each, so the reader can answer even if the mail comes from another account.
    const opened = await writeMail(contact.email, subject.trim(), `${message.trim()}\n\n${name.trim()}\n${mobile}\n${email.trim()}`);
    // The values aren't cleared on either outcome, and the warning names the address so that the
    // person can still write by hand.
    if (!opened) toast.warn(`মেইল অ্যাপ খোলা যায়নি। আপনার লেখা মুছে যায়নি; ${contact.email} ঠিকানায় মেইল করতে পারেন।`);
  };
  return (
    <>
      <Form fields={fields} values={values} set={set} tries={tries} />
      <Button caption="Send message" color={colors.action} onPress={send} />
    </>
  );
}

const styles = StyleSheet.create({
  content: {gap: space.m},
  card: {alignItems: 'center', borderRadius: radius.s},
  head: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  title: {fontSize: font.title, fontWeight: 'bold', color: colors.text},
  address: {textAlign: 'justify'},
  link: {fontSize: font.header, color: colors.accent},
  picture: {width: 50, height: 50, borderWidth: 2, borderRadius: 25, borderColor: colors.accent},
  social: {
    width: '70%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
  },
  caption: {fontSize: font.title, color: colors.white},
});
