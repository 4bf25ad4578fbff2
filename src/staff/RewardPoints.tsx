/*
 * Lists the requests for reward points and lets staff grant or refuse each. Both ways go through
 * `decide`, which asks, sends, and then brings the list up to date. A card keeps its own entered
 * points, while the list lives in the query cache under `key`.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {IN_DIGITS, readAmount, showAmount} from '../core/money/amounts';
import {EndpointTable} from '../core/servers/endpoints';
import {queryClient} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Field} from '../core/ui/Field';
import {Image} from '../core/ui/Image';
import {changeRows, PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useKeptForm} from '../core/ui/useKeptForm';
import {askRewards, decideReward, type RewardRequest} from './requests';

/**
 * Loading, removing a row and starting afresh must all use this one key, or a decided request
 * would stay on the page.
 */
const key = ['rewards'];
const TITLE = 'Reward Point';

/** Rewards that leaders gave to their teams, for which they get points. */
export function RewardPoints() {
  const list = usePagedList<RewardRequest>({key, page: askRewards});
  return (
    <Page still title={TITLE}>
      <PagedList list={list} row={row} empty="দুঃখিত! আপনার ট্রানজেকশন হিস্ট্রি পাওয়া যায়নি।" />
    </Page>
  );
}

/**
 * Stands outside the page so that the list gets the same function at each render. It returns a
 * component because a card uses a hook of its own.
 */
const row = (reward: RewardRequest) => <Reward reward={reward} />;

function Reward({reward}: {reward: RewardRequest}) {
  const {id, username, number, ausername, anumber, amount, filename} = reward;
  // The id keeps one card's points apart from another's. `useKeptForm` and `askAndSend` must get
  // the same name, since it tells the latter which form was sent.
  const formName = `reward points ${id}`;
  const {values, set} = useKeptForm(formName, {points: ''});
  // Encoding keeps a file name within one part of the address: 'a b.jpg' becomes 'a%20b.jpg'.
  // Without a file name the address ends at `course/`.
  const photo = EndpointTable.imageurl + `course/${encodeURIComponent(filename ?? '')}`;
  const people = `পাঠিয়েছেন: ${username} (${number})\nপেয়েছেন: ${ausername} (${anumber})`;
  const decide = async (yes: string, text: string, decision: Parameters<typeof decideReward>[0]) => {
    // Tells a "no" to the question from a sending that went wrong: `send` sets it just before the
    // request leaves. While it is false nothing has changed, and the list is left alone.
    let sent = false;
    const send = () => {
      sent = true;
      return decideReward(decision);
    };
    const ending = await askAndSend({title: TITLE, text: `${text}\n\n${people}`, yes, no: 'না', formName, send});
    // Returning null drops this request's row and the others are handed back as they are, so the
    // list needn't be loaded again.
    if (ending === 'done') {
      changeRows<RewardRequest>(key, other => (other.id === id ? null : other));
      // Another of the staff may have been first, or nobody knows.
    } else if (sent) void queryClient.resetQueries({queryKey: key});
  };
  const accept = () => {
    const point = readAmount(values.points);
    // The field's `rule` makes the same test with `readAmount`, so the hint and this warning agree
    // on what is an amount. Nothing is asked or sent before it passes.
    if (point === null) return toast.warn(IN_DIGITS);
    void decide('সাবমিট', `${username} ${point} পয়েন্টস পাবেন।`, {acceptRequest: id, point});
  };
  return (
    <Card>
      <Person did="পাঠিয়েছেন" name={username} number={number} />
      <Person did="পেয়েছেন" name={ausername} number={anumber} />
      <View style={styles.gift}>
        <Text style={type.money}>{showAmount(amount)}</Text>
        <Pressable role="button" aria-label="ছবি বড় করুন" onPress={() => showPictures([photo])}>
          <Image source={{uri: photo}} style={styles.photo} />
        </Pressable>
      </View>
      <Field
        kind="amount"
        label="পয়েন্ট দিন"
        value={values.points}
        onChange={points => set({points})}
        rule={text => readAmount(text) !== null}
        hint={IN_DIGITS}
      />
      <Buttons
        row={[
          {
            caption: 'বাতিল',
            color: colors.danger,
            // Refusing doesn't read the field, so it works with no points entered or with wrong
            // ones.
            onPress: () => void decide('বাতিল', 'এই রিওয়ার্ডের জন্য কোনো পয়েন্টস দেওয়া হবে না।', {cancelRequest: id}),
          },
          {caption: 'সাবমিট', onPress: accept},
        ]}
      />
    </Card>
  );
}

const Person = ({did, name, number}: Record<'did' | 'name' | 'number', string>) => (
  <View style={styles.person}>
    <Text style={type.quiet}>{did}</Text>
    <Text style={type.title}>{name}</Text>
    <Text selectable style={type.body}>
      {number}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  person: {padding: space.s, borderRadius: radius.s, backgroundColor: colors.line},
  gift: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  photo: {width: 100, height: 100, borderRadius: radius.s, backgroundColor: colors.blank},
});
