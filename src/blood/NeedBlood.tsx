/*
 * Lists donors page by page below a search panel that opens and closes. What the fields hold and
 * what was last submitted are kept apart; only the latter is part of the list's key, so picking a
 * group or district loads nothing until the button is pressed. Closing the panel clears both and
 * goes back to an unrestricted search.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Banner} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Choice} from '../core/ui/Choice';
import {PagedList, usePagedList} from '../core/ui/List';
import {colors, space, type} from '../core/ui/tokens';
import {DistrictChoice} from './DistrictChoice';
import {donorRow} from './donorRow';
import {BLOOD, groups, moreDonors, searchBlood, type Donor, type Wish} from './requests';

const all: Wish = {blood: '0', district: '0'};
/**
 * Here the value is the button's text, not the code as in the profile, since the request looks up
 * the sign by it. "0" matches no group, so its sign becomes 0.
 */
const choices = [...groups.map(({button}) => ({value: button as string, label: button as string})), {value: all.blood, label: 'All'}];

/** Donors, narrowed down by group and district. */
export function NeedBlood() {
  const [open, setOpen] = useState(false);
  const [wish, setWish] = useState(all);
  // Before the first search the server offers donors by itself.
  const [asked, setAsked] = useState<Wish | null>(null);
  // Only the first page of a submitted wish comes from the search. For A+ in district 1, later
  // pages ask moreDonors with that same wish and the last donor's id; before any search it gets
  // the wish for all and no id.
  const page = (last?: Donor) => (asked && !last ? searchBlood(asked) : moreDonors(asked ?? all, last));
  const list = usePagedList<Donor>({key: [BLOOD, 'donors', asked], page});

  const search = (next: Wish) => {
    setWish(next);
    setAsked(next);
    // Submitting untouched fields again passes the very same object. The key then stays the same
    // and nothing would load by itself, so the list is reloaded explicitly.
    if (next === asked) void list.reload();
  };
  const toggle = () => {
    setOpen(!open);
    // The variable still has its value from before the press, so this runs on closing, not on
    // opening.
    if (open) search(all);
  };
  const head = (
    <View style={styles.head}>
      {/* On a small phone nothing of what is found would be in view below it. */}
      {open ? null : <Banner label="ব্লাড ব্যাংক" height={190} picture={require('../../assets/home/blood.webp')} />}
      <Pressable role="button" aria-expanded={open} onPress={toggle} style={styles.bar}>
        <Ionicons name="search" size={20} color={colors.quiet} />
        <Text style={type.quiet}>ব্লাড সার্চ করুন</Text>
      </Pressable>
      {open ? (
        <Card>
          <DistrictChoice
            label="লোকেশন"
            all=" জেলা নির্বাচন করুন "
            value={wish.district}
            onChange={({id}) => setWish({...wish, district: id})}
          />
          <Choice
            label="ব্লাড গ্রুপ"
            icon="water"
            placeholder="ব্লাড গ্রুপ নির্বাচন করুন"
            options={choices}
            value={wish.blood === all.blood ? '' : wish.blood}
            onChange={blood => setWish({...wish, blood})}
          />
          <Button caption="সাবমিট" onPress={() => search(wish)} />
        </Card>
      ) : null}
    </View>
  );
  return <PagedList list={list} row={donorRow} empty="আপনার কাঙ্কিত  লোকেশনে কোন ডোনার পাওয়া যাইনি" ListHeaderComponent={head} />;
}

const styles = StyleSheet.create({
  head: {gap: space.s},
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: 24,
    backgroundColor: colors.white,
  },
});
